import full from '../../../assets/images/starIcon/stars-full.png';
import empty from '../../../assets/images/starIcon/stars-outline.png';
import { replaceable } from '../../replaceable';

/** Each picture shows five stars. Both need the same size, because one lies over the other. */
export const starImages = replaceable({ full, empty });
