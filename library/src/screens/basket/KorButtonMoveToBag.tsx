import bagIcon from '../../../assets/images/bagIcon/bagIconDark.png';
import { t } from '../../i18n';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';

interface Props {
  buttonTitle?: string;
  onPressMoveToBag: () => void;
}

/** The button of an empty basket. */
export const KorButtonMoveToBag = ({ buttonTitle = t('move_to_bag'), onPressMoveToBag }: Props) => (
  <PrimaryButton
    isActive
    icon={bagIcon}
    text={buttonTitle}
    onPress={onPressMoveToBag}
    testID="brsd_korbuttonmovetobag_text"
  />
);
