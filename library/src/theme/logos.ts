import darkLogo from '../../assets/images/logo/mirel-dark.png';
import logo from '../../assets/images/logo/mirel.png';
import { replaceable } from '../replaceable';

/** The brand's logos, for light and for dark backgrounds. */
export const logos = replaceable({ light: logo, dark: darkLogo });
