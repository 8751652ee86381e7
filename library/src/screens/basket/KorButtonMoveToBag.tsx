import { t } from '../../i18n';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';

const bag: number = require('../../../assets/images/bagIcon/bagIconDark.png');

interface Props {
  buttonTitle?: string;
  onPressMoveToBag: () => void;
}

/** Leads into the bag, or from an empty one to what can fill it. */
export const KorButtonMoveToBag = ({ buttonTitle = t('move_to_bag'), onPressMoveToBag }: Props) => (
  <PrimaryButton
    isActive
    icon={bag}
    text={buttonTitle}
    onPress={onPressMoveToBag}
    testID="brsd_korbuttonmovetobag_text"
  />
);
