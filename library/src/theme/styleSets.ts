import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';
import { replaceable } from '../replaceable';

/** The sets of styles that a brand can change, with their entries. */
interface StyleSets {
  AddAddressStyle: 'code' | 'buttons' | 'button';
  AddReviewStyles: 'heading' | 'product' | 'texts' | 'title' | 'description' | 'note';
  FilterOptionStyle: 'icon' | 'swatch' | 'count';
  FindStoreStyles: 'card' | 'details';
  ForceUpdateStyle: 'page' | 'logo' | 'text' | 'message' | 'update' | 'updateText';
  KorBagFlatListStyle: 'block' | 'title' | 'row' | 'cell';
  KorBvCommentViewStyle: 'comment' | 'head' | 'text';
  KorBvListShowReviewStyle: 'list' | 'outdated' | 'header' | 'count' | 'footer' | 'empty';
  KorBvNoReviewPDPComponentStyle: 'block' | 'heading' | 'text';
  KorBvReviewItemStyle: 'card' | 'title' | 'text' | 'answer' | 'quiet' | 'link' | 'row' | 'icon' | 'verified';
  KorBvShowReviewStyle: 'place' | 'link' | 'done';
  KorBvViewReviewComponentStyle: 'review' | 'title' | 'text';
  KorBvWriteCommentStyle: 'review' | 'heading' | 'text' | 'quiet';
  KorDeliveryInfoStyle: 'block' | 'change' | 'link' | 'text' | 'besideLink';
  KorDepartmentSmartListStyle: 'departmentView' | 'selectedView' | 'departmentName' | 'selectedName';
  KorDropDownStyles: 'box' | 'quiet' | 'text' | 'disabled' | 'arrow' | 'option' | 'optionText' | 'current';
  KorLineItemStyles:
    | 'row'
    | 'faded'
    | 'cancelled'
    | 'details'
    | 'heading'
    | 'name'
    | 'text'
    | 'cross'
    | 'promotion'
    | 'linked'
    | 'detail';
  KorLocationStyles: 'whole' | 'title' | 'box' | 'button' | 'active' | 'pin';
  KorOrderSummaryStyle: 'block' | 'row' | 'name' | 'total' | 'sum' | 'note';
  KorPaymentCardStyle: 'card' | 'header' | 'kind' | 'link' | 'body' | 'line' | 'label' | 'value';
  KorProductInfoStyle:
    'block' | 'logo' | 'name' | 'text' | 'promotion' | 'code' | 'delivery' | 'icon' | 'deliveryText';
  KorProductItemStyle:
    | 'tile'
    | 'product'
    | 'heart'
    | 'rating'
    | 'title'
    | 'price'
    | 'note'
    | 'link'
    | 'express'
    | 'caption'
    | 'twoLines'
    | 'action'
    | 'closed'
    | 'closedText'
    | 'atStart';
  KorPromoFreeproductStyle: 'band' | 'tick' | 'text';
  KorSBStyles: 'row' | 'input' | 'HeaderClose' | 'CancelText';
  KorToggleComponentStyle: 'row' | 'count' | 'views' | 'view' | 'icon';
  KorTSStyle: 'overlay' | 'title' | 'products' | 'footer' | 'list';
  L2L3Style: 'MainContainer';
  LinkupStyles: 'page' | 'InputContainer' | 'footer';
  ListingLayoutStyles:
    | 'page'
    | 'outdated'
    | 'bar'
    | 'buttons'
    | 'chips'
    | 'clear'
    | 'clearText'
    | 'empty'
    | 'noResults'
    | 'message'
    | 'wayOn'
    | 'footer';
  LoginPageStyle: 'question';
  myDetailStyle: 'MainContainer';
  MyOrderDetailsPageStyle:
    | 'page'
    | 'notice'
    | 'noticeText'
    | 'failure'
    | 'failureText'
    | 'lines'
    | 'line'
    | 'counts'
    | 'count'
    | 'sum'
    | 'struck'
    | 'heading'
    | 'refund'
    | 'refundIcon'
    | 'refundText';
  MyReviewsStyle: 'outdated' | 'page' | 'review' | 'product' | 'name' | 'arrow' | 'empty';
  OBStyle:
    | 'page'
    | 'picture'
    | 'texts'
    | 'title'
    | 'text'
    | 'dots'
    | 'tab'
    | 'dot'
    | 'current'
    | 'controls'
    | 'done'
    | 'doneText'
    | 'skip'
    | 'skipText'
    | 'chevron';
  OrderCardStyle: 'row' | 'name' | 'end' | 'value' | 'link' | 'busy';
  OrderItemStyle:
    | 'search'
    | 'icon'
    | 'filter'
    | 'label'
    | 'menu'
    | 'order'
    | 'about'
    | 'heading'
    | 'row'
    | 'wide'
    | 'strong'
    | 'quiet'
    | 'badge'
    | 'badgeText'
    | 'cancelled'
    | 'arrow'
    | 'empty'
    | 'emptyText'
    | 'more';
  PaymentRowStyle: 'row' | 'line' | 'title' | 'note' | 'below' | 'name' | 'mark';
  PDPClickStyles: 'product' | 'title';
  PDPStoreStyles: 'details' | 'text' | 'call' | 'icon' | 'number' | 'days' | 'day';
  PDPStyle: 'screen' | 'page' | 'head' | 'info' | 'header' | 'heart' | 'headerGround' | 'badge' | 'taxNote';
  ProductGuideStyles:
    | 'ProductGuideContainer'
    | 'TitleStyle'
    | 'SubTitleStyle'
    | 'BandCupSizeContainer'
    | 'BandCupSizeItemContainer'
    | 'newBand'
    | 'selectedItem'
    | 'BandSizeDigitStyle'
    | 'BandSizeAlphabetStyle'
    | 'selectedText'
    | 'link'
    | 'SizeGuideButton';
  ProductReviewStyles:
    | 'rating'
    | 'starIcons'
    | 'smallStarIcons'
    | 'filled'
    | 'total'
    | 'block'
    | 'heading'
    | 'text'
    | 'row'
    | 'stars'
    | 'count'
    | 'track'
    | 'bar'
    | 'slider';
  RegisterPageStyle: 'MainContainer';
  SearchListStyles: 'bar' | 'title';
  SelectionPageStyle: 'page' | 'behind' | 'content' | 'title' | 'languages' | 'language' | 'save';
  SignupStyles: 'page' | 'InputContainer' | 'footer';
  SinglePageCheckoutStyle:
    | 'page'
    | 'below'
    | 'title'
    | 'store'
    | 'methods'
    | 'row'
    | 'rowText'
    | 'arrow'
    | 'awaited'
    | 'old'
    | 'deliveryMethods'
    | 'awaitedMethods'
    | 'deliveryMethod'
    | 'methodTexts'
    | 'methodTitle'
    | 'methodNote'
    | 'methodRefusal'
    | 'closed'
    | 'radio';
  SLPStyles: 'page' | 'bar' | 'buttons';
  StoreDetailStyles: 'page';
}

type Style = ViewStyle | TextStyle | ImageStyle;
/** The sets that have all these entries. */
type SetWith<Entry> = {
  [Name in keyof StyleSets]: [Entry] extends [StyleSets[Name]] ? Name : never;
}[keyof StyleSets];

/** What the brand changes in the library's style sets, by the name of the set and of its entry. */
export const brandStyles = replaceable<{
  [Name in keyof StyleSets]?: { [Entry in StyleSets[Name]]?: Style };
}>({});

/**
 * Creates the styles of a component, with the brand's changes. Components read these changes and the fonts while their
 * modules load, so the entry file of a brand app has to replace both first.
 */
export function styleSet<Styles extends StyleSheet.NamedStyles<Styles>>(
  name: SetWith<keyof Styles>,
  styles: Styles & StyleSheet.NamedStyles<Styles>,
): Styles {
  const changes: Partial<Record<string, Style>> = brandStyles[name] ?? {};
  const all = { ...styles };
  for (const entry in changes)
    Object.assign(all, { [entry]: { ...all[entry as keyof Styles], ...changes[entry] } });
  return StyleSheet.create(all);
}
