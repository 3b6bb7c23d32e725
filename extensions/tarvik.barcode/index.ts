// Other extensions find this export with `getExtension`.
export { Barcode } from '@app/kit/codes'
