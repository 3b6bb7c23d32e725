import { lazyView, type Waiting } from '@app/device/lazy-view'
import type { ComponentType } from 'react'
import type { ScreenComponent } from '../extensions/types'
import { copyStatics } from './copyStatics'
import { Guard, Loading } from './ErrorBoundary'

type Lazy<Props> = ComponentType<Props> & { preload(): Promise<void> }

/** Creates a screen whose code is loaded when the screen first opens. If the screen fails, the rest of the app keeps working. */
export const lazyScreen = <Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  statics: Partial<ScreenComponent> = {},
): Lazy<Props> => guarded(async () => (await load()).default, statics, Loading)

/**
 * Creates a part of a screen whose code is loaded when the part is first shown. Until then, the part is empty. Loading is retried
 * automatically.
 */
export const lazyPart = <Props extends object>(load: () => Promise<ComponentType<Props>>): Lazy<Props> =>
  guarded(load, { isPart: true })

function guarded<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  statics: Partial<ScreenComponent>,
  waiting?: Waiting,
): Lazy<Props> {
  const View = lazyView<Props>(async () => {
    const loaded = await load()
    copyStatics(loaded, Guarded, Guarded)
    return loaded
  }, waiting)

  function Guarded(props: Props) {
    const { closeModal: close } = props as { closeModal?: () => void }
    return (
      <Guard isPart={statics.isPart} close={close}>
        <View {...props} />
      </Guard>
    )
  }
  return Object.assign(Guarded, statics, { preload: View.preload })
}
