import noImagePlaceholder from './assets/images/no-image-placeholder.png'

export const assets = { noImagePlaceholder }
