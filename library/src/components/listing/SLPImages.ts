import arrowRightIcon from '../../../assets/images/arrow-right/arrow-right-blue.png';
import emptyBox from '../../../assets/images/checbox_unchecked/checbox.png';
import tickedBox from '../../../assets/images/checkboxactive/checkbox-active.png';
import chevronDownIcon from '../../../assets/images/chevronDown/chevronDown.png';
import closeIcon from '../../../assets/images/close/close.png';
import gridIcon from '../../../assets/images/inActiveGridView/gridView.png';
import listIcon from '../../../assets/images/listViewActive/listActive.png';
import emptyRadio from '../../../assets/images/radio-buttonInActive/radiobutton.png';
import selectedRadio from '../../../assets/images/radio_button_Active/radiobutton-active.png';
import searchIcon from '../../../assets/images/search/search-light.png';
import filterIcon from '../../../assets/images/sort/filter.png';
import { replaceable } from '../../replaceable';

/** The pictures of lists and their filter pages. */
export const SLPImages = replaceable({
  searchIcon,
  filterIcon,
  /** On the button that opens the departments or categories. */
  categoryIcon: chevronDownIcon,
  singleActive: listIcon,
  singleInActive: listIcon,
  gridActive: gridIcon,
  gridInActive: gridIcon,
  /** In the header of filter pages. */
  closeIcon,
  /** On the tags of the selected filters. */
  closeSmall: closeIcon,
  rightSmallArrow: arrowRightIcon,
  /** On a row that opens a list below it. */
  downArrow: chevronDownIcon,
  checkboxActive: tickedBox,
  checkboxInActive: emptyBox,
  radioBtnActive: selectedRadio,
  radioBtnInActive: emptyRadio,
});

export const radioImage = (isSelected: boolean) =>
  isSelected ? SLPImages.radioBtnActive : SLPImages.radioBtnInActive;
