/**
 * A script for web views that reports the height of the page at first and after each change. Browsers don't
 * run observers in hidden frames, so it also reports when the page has loaded.
 */
export const heightScript = `(function () {
  var page = document.documentElement;
  function tell() {
    ReactNativeWebView.postMessage('height ' + Math.ceil(page.getBoundingClientRect().height));
  }
  new ResizeObserver(tell).observe(page);
  addEventListener('load', tell);
})();`;
