import { lazyView } from '@app/device/lazy-view'
import type { CameraViewProps } from './dev'

export type { Camera, CameraViewProps, Photo } from './dev'

/** Shows the picture of the back camera. Request the permission before rendering it. */
export const CameraView = lazyView<CameraViewProps>(async () => (await import('./SystemCameraView')).SystemCameraView)
