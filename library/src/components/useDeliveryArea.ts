import { i18n } from '../i18n';
import { getDeliveryArea } from '../state/basket/cart';
import { useAppSelector } from '../state/hooks';
import { usePlaces } from './usePlaces';

/** The selected delivery area, with its label in the current language. */
export function useDeliveryArea() {
  const area = useAppSelector(getDeliveryArea);
  const isTranslated = !area || area.language === i18n.locale;
  const { content: places } = usePlaces(!isTranslated);
  return isTranslated ? area : { ...area, ...places?.byId[area.location_id] };
}
