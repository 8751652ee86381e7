import { attributeOf, type CustomerAddress } from '../../domain/account/customer';
import type { Place } from '../../domain/addresses/places';
import { t } from '../../i18n';
import type { Moves } from '../../navigation';
import { showAlert } from '../../platform/dialogs';
import { isRTL } from '../../platform/direction';
import { getSavedAddresses } from '../../state/account';
import { getPlaces } from '../../state/addresses';
import { getDeliveryArea, setDeliveryArea } from '../../state/basket/cart';
import { updatingChanged, whenCheckoutIdle } from '../../state/checkout';
import { store } from '../../state/store';
import { makeDefault } from '../addresses/book';
import { refusalOf, showRefusal } from './refusals';
import { syncIfDeliverable } from './sync';

/** The id of an address's place; addresses in Bahrain have it in another attribute. */
export const placeIdOf = (address: CustomerAddress) =>
  attributeOf(address, address.country_id === 'BH' ? 'address_city_segment' : 'area');
const placeOf = (address: CustomerAddress): Place | undefined => getPlaces()?.byId[placeIdOf(address)];

/** Makes the place of this address the delivery area that products and the bag show. */
export function takeDeliveryArea(address: CustomerAddress) {
  const place = placeOf(address);
  if (place) store.dispatch(setDeliveryArea(place));
}

/** Chooses another saved address. The checkout is busy until then, so that no order goes to the former one. */
async function deliverTo(id: number) {
  await whenCheckoutIdle(() => store.dispatch(updatingChanged(true)));
  const refusal = await makeDefault(id, 'checkout-shipping').then(() => undefined, refusalOf);
  store.dispatch(updatingChanged(false));
  await (refusal ? showRefusal(refusal) : syncIfDeliverable());
}

/** When the delivery area is not that of the address, asks the shopper which of the two is right. */
export function askAboutDeliveryArea(address: CustomerAddress, { navigate }: Moves) {
  const seen = getDeliveryArea();
  const place = placeOf(address);
  if (!seen || !place || `${seen.location_id}` === place.location_id) return;
  const { label = '' } = getPlaces()?.byId[seen.location_id] ?? seen;
  const change = () => {
    const there = getSavedAddresses().find((other) => placeOf(other)?.location_id === `${seen.location_id}`);
    if (!there?.id) return navigate('AddAddress', { isFromEditAddress: true, isFromCheckout: true });
    void deliverTo(there.id);
  };
  showAlert(
    t('change_delivery_area_title'),
    `${t('change_delivery_area_description')} ${place.label} ${t('to')} ${label}${isRTL ? '؟' : '?'}`,
    [
      { text: t('no'), style: 'cancel', onPress: () => takeDeliveryArea(address) },
      { text: t('yes'), onPress: change },
    ],
  );
}
