import arrowRightIcon from '../../../assets/images/arrow-right/arrow-right-blue.png';
import { Icon } from '../../components/Icon';
import { t, type TextKey } from '../../i18n';
import { isRTL } from '../../platform/direction';
import { Pressable } from '../../platform/Pressable';
import { BodyText_13 } from '../../theme/text';
import { styles } from './styles';

/** The row that adds a missing address or store. */
export const AddRow = ({ text, onPress }: { text: TextKey; onPress: () => void }) => (
  <Pressable role="button" onPress={onPress} style={styles.row}>
    <BodyText_13 testID={`brsd_singlepagecheckout_rowtext_${text}`} style={styles.rowText}>
      {t(text)}
    </BodyText_13>
    <Icon source={arrowRightIcon} isMirrored={isRTL} style={styles.arrow} />
  </Pressable>
);
