import { copyStatics } from '@app/framework'
import { LocalizationContext } from 'brivola.i18n/app/LocalizationProvider'
import { type ComponentType, memo, useContext } from 'react'

/** Draws a component again only when it is given something new, or in another language: texts are read while drawing. */
export function drawnWhenChanged<Props extends object>(Component: ComponentType<Props>) {
  const Steady = memo((props: Props) => {
    useContext(LocalizationContext)
    return <Component {...props} />
  })
  return copyStatics(Component, Steady)
}
