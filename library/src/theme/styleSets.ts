import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';
import { replaceable } from '../replaceable';

/** The sets of styles that a brand can change. */
type StyleSetName =
  | 'AddAddressStyle'
  | 'AddReviewStyles'
  | 'FilterOptionStyle'
  | 'FindStoreStyles'
  | 'ForceUpdateStyle'
  | 'KorBagFlatListStyle'
  | 'KorBvCommentViewStyle'
  | 'KorBvListShowReviewStyle'
  | 'KorBvNoReviewPDPComponentStyle'
  | 'KorBvReviewItemStyle'
  | 'KorBvShowReviewStyle'
  | 'KorBvViewReviewComponentStyle'
  | 'KorBvWriteCommentStyle'
  | 'KorDeliveryInfoStyle'
  | 'KorDepartmentSmartListStyle'
  | 'KorDropDownStyles'
  | 'KorLineItemStyles'
  | 'KorLocationStyles'
  | 'KorOrderSummaryStyle'
  | 'KorPaymentCardStyle'
  | 'KorProductInfoStyle'
  | 'KorProductItemStyle'
  | 'KorPromoFreeproductStyle'
  | 'KorSBStyles'
  | 'KorToggleComponentStyle'
  | 'KorTSStyle'
  | 'L2L3Style'
  | 'LinkupStyles'
  | 'ListingLayoutStyles'
  | 'LoginPageStyle'
  | 'myDetailStyle'
  | 'MyOrderDetailsPageStyle'
  | 'MyReviewsStyle'
  | 'OBStyle'
  | 'OrderCardStyle'
  | 'OrderItemStyle'
  | 'PaymentRowStyle'
  | 'PDPClickStyles'
  | 'PDPStoreStyles'
  | 'PDPStyle'
  | 'ProductGuideStyles'
  | 'ProductReviewStyles'
  | 'RegisterPageStyle'
  | 'SearchListStyles'
  | 'SelectionPageStyle'
  | 'SignupStyles'
  | 'SinglePageCheckoutStyle'
  | 'SLPStyles'
  | 'StoreDetailStyles';

type StyleSet = Record<string, ViewStyle | TextStyle | ImageStyle>;

/** What the brand changes in the library's style sets, by the name of the set and of its entry. */
export const brandStyles = replaceable<Partial<Record<StyleSetName, StyleSet>>>({});

/**
 * The styles of a component that brands change. It reads the changes while its module loads, as it does the fonts: a
 * brand app's entry file replaces both first.
 */
export function styleSet<Styles extends StyleSheet.NamedStyles<Styles>>(
  name: StyleSetName,
  styles: Styles & StyleSheet.NamedStyles<Styles>,
): Styles {
  const changes = brandStyles[name];
  const all = { ...styles };
  for (const entry in changes)
    Object.assign(all, { [entry]: { ...all[entry as keyof Styles], ...changes[entry] } });
  return StyleSheet.create(all);
}
