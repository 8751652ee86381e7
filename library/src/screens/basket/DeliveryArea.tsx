import chevronDownIcon from '../../../assets/images/chevronDown/chevronDown.png';
import { Icon } from '../../components/Icon';
import { useDeliveryArea } from '../../components/useDeliveryArea';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { Pressable } from '../../platform/Pressable';
import { setDeliveryArea } from '../../state/basket/cart';
import { useAppDispatch } from '../../state/hooks';
import { atMostLines } from '../../theme/sizes';
import { BodyText_14, BodyText_14B } from '../../theme/text';
import { styles } from './styles';

/** Shows the delivery area and opens the page that changes it. */
export function DeliveryArea() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const area = useDeliveryArea();
  const onComplete = (chosen: typeof area) => void dispatch(setDeliveryArea(chosen));
  return (
    <Pressable
      role="link"
      onPress={() => navigation.navigate('CheckAreaAvailabilityPage', { onComplete })}
      style={styles.area}
    >
      <BodyText_14 style={styles.text}>{t('deliver_to')}: </BodyText_14>
      <BodyText_14B numberOfLines={atMostLines(1)} style={styles.areaName}>
        {area?.label || t('select_delivery_area')}
      </BodyText_14B>
      <Icon source={chevronDownIcon} style={styles.arrow} />
    </Pressable>
  );
}
