import type { ComponentType } from 'react';
import { replaceable } from './replaceable';

type Like<Component extends (props: never) => unknown> = ComponentType<Parameters<Component>[0]>;

/** The components that a brand can replace, with the props that the library passes to them. */
export interface Views {
  ButtonSpinner: Like<typeof import('./components/buttons/ButtonSpinner').ButtonSpinner>;
  KorBvReviewItem: Like<typeof import('./screens/product/reviews/KorBvReviewItem').KorBvReviewItem>;
  KorHtmlWebView: Like<typeof import('./components/blocks/KorHtmlWebView').KorHtmlWebView>;
  KorImageCarousel: Like<typeof import('./screens/product/KorImageCarousel').KorImageCarousel>;
  KorListItemFlatList: Like<typeof import('./screens/shop/KorListItemFlatList').KorListItemFlatList>;
  /**
   * Drawn in place of `KorSavedCard` when the shopper has saved cards. Without it, the shopper enters a new card on the page
   * that lists the saved ones.
   */
  KorMultipleCards: Like<typeof import('./screens/checkout/KorMultipleCards').default>;
  KorProductItem: Like<typeof import('./components/listing/KorProductItem').KorProductItem>;
  KorSavedCard: Like<typeof import('./screens/checkout/KorSavedCard').KorSavedCard>;
  KorSocialSignInButton: Like<
    typeof import('./components/buttons/KorSocialSignInButton').KorSocialSignInButton
  >;
  Payments: Like<typeof import('./screens/checkout/Payments').Payments>;
}

/** The brand's own components. Where it has none, the library's is drawn. */
export const views = replaceable<Partial<Views>>({});
