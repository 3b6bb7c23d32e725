import { type App, priorities, type ScreenComponent, setPriority } from '@app/framework'
import { prefetchImage } from '@app/kit'
import { getAllShortcuts, getExtensionSettings } from 'brivola.application/app/state/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { useEffect } from 'react'
import { getFirstShortcut } from '../state/firstShortcut'
import { RouteConfigProvider } from './RouteConfigProvider'

function NavigationProvider({ screens }: { screens: Record<string, ScreenComponent> }) {
  const settings = useSelector(state => getExtensionSettings(state, 'brivola.navigation'))
  const shortcuts = useSelector(getAllShortcuts)
  const firstShortcut = useSelector(getFirstShortcut)
  const { backgroundImage } = settings
  useEffect(() => {
    if (backgroundImage) prefetchImage(backgroundImage).catch(error => console.warn('Error pre-fetching nav bar image: ', error))
  }, [backgroundImage])
  return (
    <RouteConfigProvider
      key="route_provider"
      screens={screens}
      shortcuts={shortcuts}
      firstShortcut={firstShortcut}
      navBarSettings={settings}
    />
  )
}

export const render = (app: App) => <NavigationProvider screens={app.getScreens()} />
setPriority(render, priorities.NAVIGATION)
