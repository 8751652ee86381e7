import { useForm } from '../../components/forms/useForm';
import { customerAddress } from '../../domain/account/customer';
import { referralOf } from '../../domain/addresses/book';
import { faultsIn } from '../../domain/addresses/faults';
import {
  addressFrom,
  placeFieldsOf,
  valuesAt,
  changedValuesOf,
  valuesOf,
  type AddressFormValues,
  type PlaceField,
} from '../../domain/addresses/form';
import type { Place, Places } from '../../domain/addresses/places';
import type { MarketConfig } from '../../domain/markets';
import { t } from '../../i18n';
import { useNavigation, useParams } from '../../navigation';
import { saveAddress } from '../../services/addresses/book';
import { getCustomer, initCustomerData } from '../../state/account';
import { getDeliveryArea } from '../../state/basket/cart';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { isGuestUser } from '../../state/login';
import { getMarketConfig } from '../../state/market';
import { PICKER_ROUTES, type PickerParams } from './pickers';
import { useAddressMap } from './useAddressMap';

export function useAddressPurpose() {
  const params = useParams<'AddAddress'>();
  const isGuest = useAppSelector(isGuestUser);
  return referralOf(params, isGuest, useAppSelector(getMarketConfig)?.code.alpha2);
}

/** The places that are filled in at first: the delivery area, or the only city of a market. */
function firstPlaces(places: Places, alpha2: string, wantsDeliveryArea: boolean) {
  const area = wantsDeliveryArea && places.byId[getDeliveryArea()?.location_id ?? ''];
  if (area) return valuesAt(area, alpha2);
  const { top } = placeFieldsOf(alpha2);
  return top && places.tops.length === 1 ? { [top]: places.tops[0].location_id } : {};
}

export function useAddressForm(places: Places, market: MarketConfig) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const params = useParams<'AddAddress'>();
  const isGuest = useAppSelector(isGuestUser);
  const customer = useAppSelector(getCustomer);
  const referral = useAddressPurpose();
  const { alpha2 } = market.code;
  const edited = referral.action === 'edit' ? customerAddress(params.address?.address) : undefined;
  const check = (values: AddressFormValues) => faultsIn(values, { market, places, isGuest });

  function close() {
    // Closes the list of addresses, too.
    if (params.fromChangeAddress) navigation.pop(2);
    else navigation.goBack();
    params.onGoBack?.(referral.action);
  }

  const stored = valuesOf(market, isGuest ? {} : customer, edited);
  const { full_name, email, mobile_number } = stored;
  const form = useForm<AddressFormValues>({
    storedValues: isGuest ? undefined : { full_name, email, mobile_number },
    start: {
      ...stored,
      ...(!edited && firstPlaces(places, alpha2, isGuest || params.isFromEditAddress === true)),
    },
    check,
    async send(values) {
      if (isGuest) {
        dispatch(initCustomerData({ postData: values, isBilling: referral.referer === 'checkout-billing' }));
        return close();
      }
      await saveAddress(addressFrom(values, market, places), referral, params.id);
      close();
    },
  });

  const map = useAddressMap({ market, places, values: form.values, set: form.set });

  function choose(field: PlaceField, place: Place) {
    const isSame = form.values[field] === place.location_id;
    if (isSame) return;
    const changes = changedValuesOf(field, place, alpha2, referral.action === 'add');
    form.set(changes);
    map.follow({ ...form.values, ...changes });
  }

  const faults = check(form.values);

  return {
    form,
    map,
    isGuest,
    referral,
    cancel: () => navigation.goBack(),
    /** The props of the field for a city, district or area. */
    placeField(field: PlaceField) {
      const { last, top } = placeFieldsOf(alpha2);
      const chosen = form.values[field];
      const parentId = field === last && top ? form.values[top] : '';
      const fault = faults[field];
      return {
        ref: form.field(field).ref,
        // Errors in values from the map are shown at once.
        error: form.errorOf(field) ?? (chosen && fault ? t(fault) : undefined),
        value: fault ? undefined : places.byId[chosen]?.label,
        disabled: form.isSending || (field === last && !!top && !parentId),
        onPress: () => {
          const picker: PickerParams = { chosen, parentId, onComplete: (place) => choose(field, place) };
          navigation.navigate(PICKER_ROUTES[field], { ...picker });
        },
      };
    },
  };
}
