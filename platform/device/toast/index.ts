export type { ToastOptions, ToastTypes } from './dev'
export { notice } from './notice'
export { ToastHost, toast } from './toast'
