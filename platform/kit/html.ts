export { BvAttachment } from './components/BvAttachment'
export { BvGallery } from './components/BvGallery'
export { Html } from './components/Html'
