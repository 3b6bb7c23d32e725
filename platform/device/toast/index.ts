export { notice } from './notice'
export { ToastHost, toast } from './toast'
export type { ToastOptions, ToastTypes } from './types'
