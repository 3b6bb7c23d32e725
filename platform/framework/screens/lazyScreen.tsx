import { lazyView, type Waiting } from '@app/device/lazy-view'
import type { ComponentType } from 'react'
import type { ScreenComponent } from '../extensions/types'
import { copyStatics } from './copyStatics'
import { Guard, Loading } from './ErrorBoundary'

type Lazy<Props> = ComponentType<Props> & { preload(): Promise<void> }

/** A screen whose code is loaded when it first draws, and stays loaded. When it fails, the rest of the app goes on. */
export const lazyScreen = <Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  statics: Partial<ScreenComponent> = {},
): Lazy<Props> => guarded(async () => (await load()).default, statics, Loading)

/**
 * The same for a part of a screen. Nothing shows until its code is there, and a failed load is tried again by itself.
 * Among an extension's `screens` it is known by its name, but nobody can go there.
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
