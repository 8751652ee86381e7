const STYLES = {
  PLP: 'product_listing',
  PDPM: 'product_zoom_medium_606x504',
  PDPL: 'product_zoom_large_800x800',
  CART: 'cart_thumbnail',
};

/** The URL of a product picture in the size for a part of the app. Other pictures have only one size. */
export const getProductImageURL = (url = '', place: keyof typeof STYLES) =>
  url.replace(/^(.*\w)\/files\/(?=\w)/, `$1/files/styles/${STYLES[place]}/public/`);
