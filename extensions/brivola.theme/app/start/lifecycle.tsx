import { type App, after, priorities, setPriority } from '@app/framework'
import { StyleProvider } from '@app/kit'
import { setQueueTargetComplete } from 'brivola.application/app/state/actions'
import { useSelector } from 'brivola.redux/app/state'
import type { ReactNode } from 'react'
import { ext } from '../names'
import { setThemeResolvers } from '../state/actions'
import { getAppStyle } from '../state/selectors'
import { chooseTheme } from './chooseTheme'

export function appWillMount(app: App) {
  app.getStore().dispatch(setThemeResolvers(app.getThemes()))
}

/** Applies the theme, then reports it as ready, because the navigation waits for it. */
export function appDidMount(app: App) {
  chooseTheme(app.getStore())
  app.getStore().dispatch(setQueueTargetComplete(ext()))
}

const AppStyleProvider = ({ children }: { children: ReactNode }) => (
  <StyleProvider style={useSelector(getAppStyle)}>{children}</StyleProvider>
)

export const renderProvider = (children: ReactNode) => (
  <AppStyleProvider>{Array.isArray(children) ? children[0] : children}</AppStyleProvider>
)
setPriority(renderProvider, after(priorities.STORE))
