import { lazyPart } from '@app/framework'
import type { FullScreenModalWrapperProps } from './FullScreenModalWrapper'

/** Loads `FullScreenModalWrapper` with the first dialog. */
export const ModalFrame = lazyPart<FullScreenModalWrapperProps>(
  async () => (await import('./FullScreenModalWrapper')).FullScreenModalWrapper,
)
