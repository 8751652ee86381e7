/**
 * Runs in a page inside the app and tells how tall it is, at first and whenever that changes. Out of sight a
 * browser lets no observer run: there the end of the loading has to do.
 */
export const tellHeight = `(function () {
  var page = document.documentElement;
  function tell() {
    ReactNativeWebView.postMessage('height ' + Math.ceil(page.getBoundingClientRect().height));
  }
  new ResizeObserver(tell).observe(page);
  addEventListener('load', tell);
})();`;
