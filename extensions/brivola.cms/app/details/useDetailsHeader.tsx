import { ShareButton } from '@app/kit'
import { composeNavigationStyles } from 'brivola.navigation/app/header/headerStyles'
import { useBarOverPicture } from 'brivola.navigation/app/header/useBarOverPicture'
import { getRouteParams, type Route } from 'brivola.navigation/app/routing/routeParams'
import { useLayoutEffect } from 'react'

interface DetailsHeader {
  id?: string
  title?: string
  /** The link that the share button shares. Without a link, it shares the title. */
  url?: string | null
  hasImage: boolean
}

interface Screen {
  navigation: { setOptions(options: object): void }
  route: Partial<Route>
}

/** Sets up the header of an event or article. Returns the scroll handler for the page's scroll view. */
export function useDetailsHeader({ navigation, route }: Screen, { id, title = '', url, hasImage }: DetailsHeader) {
  const wantsClear = getRouteParams({ route }).screenSettings?.navigationBarStyle === 'clear'
  const isOverPicture = wantsClear && hasImage
  const { isClear, onScroll } = useBarOverPicture({ isOverPicture, id })
  useLayoutEffect(() => {
    const share = ({ tintColor }: { tintColor?: object }) => (
      <ShareButton styleName="clear" title={title} url={url || undefined} message={title} tint={tintColor} />
    )
    const overPicture = ['clear', isClear ? 'shaded' : 'solidify']
    navigation.setOptions({
      ...(wantsClear && composeNavigationStyles(isOverPicture ? overPicture : ['boxing'])),
      headerTransparent: isOverPicture,
      title,
      headerRight: wantsClear && !url ? () => null : share,
    })
  }, [navigation, wantsClear, isOverPicture, isClear, title, url])
  return onScroll
}
