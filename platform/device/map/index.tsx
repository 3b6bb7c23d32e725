import { lazyView } from '@app/device/lazy-view'
import type { NativeMapProps } from './dev'

export type { NativeMapProps, Pin, Point, Region } from './dev'

export const NativeMap = lazyView<NativeMapProps>(async () => (await import('./LeafletView')).LeafletView)
