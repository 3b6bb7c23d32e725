import { copyStatics } from '@app/framework'
import { LocalizationContext } from 'brivola.i18n/app/LocalizationProvider'
import { type ComponentType, memo, useContext } from 'react'

/** Draws a component again only when it is given something new, or in another language: texts are read while drawing. */
export function drawnWhenChanged(Component: ComponentType<any>) {
  const Steady = memo((props: object) => {
    useContext(LocalizationContext)
    return <Component {...props} />
  })
  return copyStatics(Component, Steady)
}
