import { type App, after, priorities, setPriority } from '@app/framework'
import { StyleProvider } from '@app/kit'
import { setQueueTargetComplete } from 'brivola.application/app/state/actions'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { type ReactNode, useLayoutEffect, useRef } from 'react'
import { useWindowDimensions } from 'react-native'
import { ext } from '../names'
import { applyTheme, getThemeInUse, setThemeResolvers } from '../state/actions'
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

/** Applies the theme again after a tablet was rotated, because the sizes of large pictures depend on the window. */
function useThemeOfWindow() {
  const dispatch = useDispatch()
  const { width } = useWindowDimensions()
  const appliedWidth = useRef(width)
  useLayoutEffect(() => {
    const theme = getThemeInUse()
    if (theme && width !== appliedWidth.current) dispatch(applyTheme(theme))
    appliedWidth.current = width
  }, [width, dispatch])
}

function AppStyleProvider({ children }: { children: ReactNode }) {
  useThemeOfWindow()
  return <StyleProvider style={useSelector(getAppStyle)}>{children}</StyleProvider>
}

export const renderProvider = (children: ReactNode) => (
  <AppStyleProvider>{Array.isArray(children) ? children[0] : children}</AppStyleProvider>
)
setPriority(renderProvider, after(priorities.STORE))
