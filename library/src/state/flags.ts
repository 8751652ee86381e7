/** What one run of the app remembers outside the store. */
export const appFlags = {
  /** The search-service settings were loaded. */
  isToSearch: false,
  isTopSuggestion: false,
  isHomeSelected: false,
  isFullscrenn: false,
  bagVideoShown: false,
  isProductAddtoBag: false,
  isSecureCheckout: false,
};
