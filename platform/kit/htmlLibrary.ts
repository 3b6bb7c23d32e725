// The library behind HTML views. Only ever loaded by `import()`, and only through this module: whatever two lazily
// loaded modules import by themselves, the browser would have to load at the start.
export * from '@native-html/render'
export { HtmlView, knownFonts } from './components/HtmlView'
export { headingModels, serverHtmlProps } from './components/serverHtml'
export { textDefaults } from './components/Text'
