import { lazyView } from '@app/device/lazy-view'
import type { CameraViewProps } from './dev'

export type { Camera, CameraViewProps, Photo } from './dev'

/** The back camera. The permission is the caller's to ask for. */
export const CameraView = lazyView<CameraViewProps>(async () => (await import('./SystemCameraView')).SystemCameraView)
