import pointLogo from '../../../assets/images/pudo-image/aramex-squre-map/aramex-squre-map.png';
import storeLogo from '../../../assets/images/pudo-image/brands-map-squre/brands-map-squre.png';
import { replaceable } from '../../replaceable';

export const storeLogos = replaceable({ store: storeLogo, collectionPoint: pointLogo });

/** The partner's logo for collection points, the shop's own for stores. */
export const storeLogoOf = ({ pudo_service }: { pudo_service?: number }) =>
  pudo_service ? storeLogos.collectionPoint : storeLogos.store;
