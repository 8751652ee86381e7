import { StyleSheet } from 'react-native';
import shareIcon from '../../../assets/images/ShareIcon/share.png';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_14B } from '../../theme/text';
import { Icon } from '../../components/Icon';

interface Props {
  onPress: () => void;
  ShareIconSource?: number;
  testID?: string;
}

export function KorShareButton({ onPress, ShareIconSource = shareIcon, testID }: Props) {
  return (
    <Pressable role="button" testID={testID} onPress={onPress} style={styles.button}>
      <Icon source={ShareIconSource} style={styles.icon} />
      <BodyText_14B style={styles.text}>{t('share')}</BodyText_14B>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: ofWidth(3),
    padding: 12,
  },
  icon: { width: ofWidth(5), height: ofWidth(5) },
  text: { color: theme.primary },
});
