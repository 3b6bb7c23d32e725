// To use the HTML library elsewhere, load this module with `import()`. If two lazily loaded modules imported the library
// themselves, the bundler would move it into the browser's first download.
export * from '@native-html/render'
export { HtmlView, knownFonts } from './components/HtmlView'
export { headingModels, serverHtmlProps } from './components/serverHtml'
export { textDefaults } from './components/Text'
