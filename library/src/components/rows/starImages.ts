import full from '../../../assets/images/starIcon/stars-full.png';
import empty from '../../../assets/images/starIcon/stars-outline.png';
import { replaceable } from '../../replaceable';

/** Five stars each, of the same size. */
export const starImages = replaceable({ full, empty });
