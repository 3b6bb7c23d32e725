// On phones, the app can read the web view's address. In browsers, the web view is a frame, so the page reports its address to
// the app, and gets the same function for sending messages.
if (window.parent !== window && !window.ReactNativeWebView) {
  const tell = report => window.parent.postMessage(report, '*')
  window.ReactNativeWebView = { postMessage: message => tell({ message: String(message) }) }

  const reportPage = () => tell({ page: { url: location.href, title: document.title } })
  for (const event of ['DOMContentLoaded', 'pageshow', 'hashchange', 'popstate']) window.addEventListener(event, reportPage)
}
