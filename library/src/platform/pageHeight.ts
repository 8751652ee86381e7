/** Runs in a page inside the app and tells how tall it is, at first and whenever that changes. */
export const tellHeight = `(function () {
  var page = document.documentElement;
  new ResizeObserver(function () {
    ReactNativeWebView.postMessage('height ' + Math.ceil(page.getBoundingClientRect().height));
  }).observe(page);
})();`;
