// Some builds lack this extension. Other extensions must use `getExtension` instead of importing this file.
export { Barcode } from '@app/kit/codes'
