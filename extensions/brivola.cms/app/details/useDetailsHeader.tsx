import { ShareButton } from '@app/kit'
import { composeNavigationStyles } from 'brivola.navigation/app/header/headerStyles'
import { getRouteParams, type Route } from 'brivola.navigation/app/routing/routeParams'
import { useLayoutEffect } from 'react'

interface Shown {
  title?: string
  /** Shared by the button; without it the title is. */
  url?: string | null
  hasImage: boolean
}

interface Screen {
  navigation: { setOptions(options: object): void }
  route: Partial<Route>
}

/** The header of one event or article. */
export function useDetailsHeader({ navigation, route }: Screen, { title = '', url, hasImage }: Shown) {
  const isClear = getRouteParams({ route }).screenSettings?.navigationBarStyle === 'clear'
  useLayoutEffect(() => {
    const share = ({ tintColor }: { tintColor?: object }) => (
      <ShareButton styleName="clear" title={title} url={url || undefined} message={title} tint={tintColor} />
    )
    navigation.setOptions({
      ...(isClear && composeNavigationStyles(hasImage ? ['clear', 'solidify'] : ['boxing'])),
      // Solid as it is then, the bar would hide the top of the picture.
      headerTransparent: false,
      title,
      headerRight: isClear && !url ? () => null : share,
    })
  }, [navigation, isClear, title, url, hasImage])
}
