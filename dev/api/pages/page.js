// On phones, the app can read the web view's address, and provides a function for sending messages. In browsers, the web view is
// a frame, so this script adds the same function, and reports the page's address to the app.
if (window.parent !== window && !window.ReactNativeWebView) {
  const tell = report => window.parent.postMessage(report, '*')
  window.ReactNativeWebView = { postMessage: message => tell({ message: String(message) }) }

  const reportPage = () => tell({ page: { url: location.href, title: document.title } })
  for (const event of ['DOMContentLoaded', 'pageshow', 'hashchange', 'popstate']) window.addEventListener(event, reportPage)
}
