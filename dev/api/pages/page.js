// In a phone's web view the app sees the address itself. In a browser the web view is a frame, so the page reports it,
// and gets the same way to talk to the app.
if (window.parent !== window && !window.ReactNativeWebView) {
  const tell = report => window.parent.postMessage(report, '*')
  window.ReactNativeWebView = { postMessage: message => tell({ message: String(message) }) }

  const reportPage = () => tell({ page: { url: location.href, title: document.title } })
  for (const event of ['DOMContentLoaded', 'pageshow', 'hashchange', 'popstate']) window.addEventListener(event, reportPage)
}
