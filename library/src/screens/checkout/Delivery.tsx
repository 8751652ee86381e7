import { useRef } from 'react';
import { View } from 'react-native';
import { OptionalPressable } from '../../components/OptionalPressable';
import { RadioMark } from '../../components/RadioMark';
import { KorLoader } from '../../components/notices/KorLoader';
import { KorDeliveryInfo } from '../../components/orders/KorDeliveryInfo';
import { fullNameOf, type CustomerAddress } from '../../domain/account/customer';
import type { DeliveryMethod } from '../../domain/checkout/shipping';
import { t } from '../../i18n';
import { useFocusEffect, useNavigation } from '../../navigation';
import { askAboutDeliveryArea, placeIdOf, takeDeliveryArea } from '../../services/checkout/deliveryArea';
import { priceText } from '../../services/money';
import { getDeliveryArea } from '../../state/basket/cart';
import { BodyText_12, BodyText_13 } from '../../theme/text';
import { AddRow } from './AddRow';
import { styles } from './styles';

const costOf = ({ amount }: DeliveryMethod) => (amount > 0 ? priceText(amount) : t('free'));

interface MethodProps {
  method: DeliveryMethod;
  /** Only used with `onPress`: a single method needs no choice. */
  isChosen?: boolean;
  onPress?: () => void;
}

function Method({ method, isChosen, onPress }: MethodProps) {
  const isOpen = method.available;
  const faded = !isOpen && styles.closed;
  return (
    <OptionalPressable
      role={onPress && 'radio'}
      aria-checked={onPress && isChosen}
      disabled={!isOpen}
      onPress={onPress}
      style={styles.deliveryMethod}
    >
      {onPress && <RadioMark isSelected={isChosen && isOpen} style={[styles.radio, faded]} />}
      <View style={styles.methodTexts}>
        <BodyText_13 style={[styles.methodTitle, faded]}>{method.carrier_title}</BodyText_13>
        <BodyText_12 style={[styles.methodNote, faded]}>{method.method_title}</BodyText_12>
        {!isOpen && <BodyText_12 style={styles.methodRefusal}>{method.error_message}</BodyText_12>}
      </View>
      <BodyText_13 testID="brsd_kordeliveryinfo_preffertext" style={[styles.methodNote, faded]}>
        {costOf(method)}
      </BodyText_13>
    </OptionalPressable>
  );
}

interface Props {
  address?: CustomerAddress;
  methods: DeliveryMethod[];
  chosen?: string;
  /** The delivery methods are loading, and none are known yet. */
  isAwaited: boolean;
  onAdd: () => void;
  onChange: () => void;
  onChooseMethod: (code: string) => void;
}

/** Keeps the delivery area the same as in a customer's address. Products show their delivery methods for this area. */
function useDeliveryAreaSync(address?: CustomerAddress) {
  const navigation = useNavigation();
  const place = address?.id && placeIdOf(address);
  const known = useRef({ place, area: undefined as ReturnType<typeof getDeliveryArea> });
  useFocusEffect(() => {
    if (!address || !place) return;
    // A new or changed address sets the delivery area. If the shopper has chosen a different area on another page, an
    // alert asks which of the two is right.
    if (place !== known.current.place) takeDeliveryArea(address);
    else if (getDeliveryArea() !== known.current.area) askAboutDeliveryArea(address, navigation);
    known.current = { place, area: getDeliveryArea() };
  }, place);
}

/** The delivery address and the delivery methods. */
export function Delivery({ address, methods, chosen, isAwaited, onAdd, onChange, onChooseMethod }: Props) {
  useDeliveryAreaSync(address);
  if (!address) return <AddRow text="add_you_adress" onPress={onAdd} />;
  return (
    <KorDeliveryInfo name={fullNameOf(address)} address={address} onChange={onChange}>
      {isAwaited && (
        <View style={[styles.deliveryMethods, styles.awaitedMethods]}>
          <KorLoader loading />
        </View>
      )}
      {methods.length > 0 && (
        <View role={methods.length > 1 ? 'radiogroup' : undefined} style={styles.deliveryMethods}>
          {methods.map((method) => (
            <Method
              key={method.method_code}
              method={method}
              isChosen={method.method_code === chosen}
              onPress={methods.length > 1 ? () => onChooseMethod(method.method_code) : undefined}
            />
          ))}
        </View>
      )}
    </KorDeliveryInfo>
  );
}
