import { lazyView } from '@app/device/lazy-view'
import type { CameraViewProps } from './dev'

export type { Camera, CameraViewProps, Photo } from './dev'

/** Shows the back camera. The caller must request the permission first. */
export const CameraView = lazyView<CameraViewProps>(async () => (await import('./SystemCameraView')).SystemCameraView)
