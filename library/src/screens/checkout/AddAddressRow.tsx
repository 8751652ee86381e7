import { Icon } from '../../components/Icon';
import { t } from '../../i18n';
import { resourceArrowRightBlueLight } from '../../images';
import { isRTL } from '../../platform/direction';
import { Pressable } from '../../platform/Pressable';
import { BodyText_13 } from '../../theme/text';
import { styles } from './styles';

/** Stands for an address that is missing. */
export const AddAddressRow = ({ onPress }: { onPress: () => void }) => (
  <Pressable role="button" onPress={onPress} style={styles.row}>
    <BodyText_13 style={styles.rowText}>{t('add_you_adress')}</BodyText_13>
    <Icon source={resourceArrowRightBlueLight} isMirrored={isRTL} style={styles.arrow} />
  </Pressable>
);
