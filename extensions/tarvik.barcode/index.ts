// Some builds lack this extension. Other extensions must use `getExtension` instead of importing these.
export { Barcode } from '@app/kit/codes'
