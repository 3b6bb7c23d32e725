export { BvAttachment, BvGallery } from './components/attachments'
export { Html } from './components/Html'
