import { lazyPart } from '@app/framework'
import type { FullScreenModalWrapperProps } from './FullScreenModalWrapper'

/** Loads the code of `FullScreenModalWrapper` only when the first dialog opens. */
export const ModalFrame = lazyPart<FullScreenModalWrapperProps>(
  async () => (await import('./FullScreenModalWrapper')).FullScreenModalWrapper,
)
