// Other extensions find these exports with `getExtension`, because a build may lack this extension.
export { Barcode } from '@app/kit/codes'
