import { resourceArrowRightBlueLight, resourceClose } from './images';
import { isDarkScheme } from './platform/colourScheme';

/** The icons keep to the colour scheme that the phone has when they are first asked for. */
const isDark = isDarkScheme();
const icon = (light: number, dark = light) => (isDark ? dark : light);

const close = icon(resourceClose, require('../assets/images/close/close-dark.png'));

/** The icons of product lists and of their filters. */
export const listIcons = {
  searchIcon: icon(require('../assets/images/search/search-light.png')),
  filterIcon: icon(
    require('../assets/images/sort/filter.png'),
    require('../assets/images/sort/filterDark.png'),
  ),
  categoryIcon: icon(
    require('../assets/images/chevronDown/chevronDown.png'),
    require('../assets/images/chevronDown/chevronDown-dark.png'),
  ),
  singleActive: icon(
    require('../assets/images/listViewActive/listActive.png'),
    require('../assets/images/listViewActive/singleActiveDark.png'),
  ),
  singleInActive: icon(
    require('../assets/images/list-view-color/list-view.png'),
    require('../assets/images/list-view-color/listInactiveDark.png'),
  ),
  gridActive: icon(
    require('../assets/images/gridview/gridView.png'),
    require('../assets/images/gridview/gridViewActiveDark.png'),
  ),
  gridInActive: icon(
    require('../assets/images/inActiveGridView/gridView.png'),
    require('../assets/images/inActiveGridView/gridInActiveDark.png'),
  ),
  closeIcon: close,
  closeSmall: close,
  rightSmallArrow: resourceArrowRightBlueLight,
  checkboxActive: icon(require('../assets/images/checkboxactive/checkbox-active.png')),
  checkboxInActive: icon(require('../assets/images/checbox_unchecked/checbox.png')),
};
