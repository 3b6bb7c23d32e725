// Always load the HTML library through this module, with `import()`. Otherwise, the bundler adds it to the browser's first
// download.
export * from '@native-html/render'
export { HtmlView, knownFonts } from './components/HtmlView'
export { headingModels, htmlTextProps, serverHtmlProps } from './components/serverHtml'
