export { BvAttachment, BvGallery } from './components/attachments'
export { Html } from './components/Html'
export type { HtmlElement, RenderElement } from './components/HtmlView'
