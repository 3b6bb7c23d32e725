import { easeLayout } from '@app/device/reduced-motion'
import { Button, bindStyle, Icon } from '@app/kit'
import type { Id } from '@app/resources'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import type { ReactNode } from 'react'
import { deleteFavorite, isFavoriteItem, isFavoritesSchema, saveFavorite } from './favorites'
import { ext } from './names'
import { t } from './texts'

interface FavoriteProps {
  item: { id: Id; name?: string }
  schema: string
  /** Set if the button is in a screen's header. */
  navBarButton?: boolean
  iconProps?: object
  children?: ReactNode
}

/** Button that adds an item to the favourites or removes it. Renders nothing if the client has no favourites of this kind. */
export const Favorite = bindStyle(ext('Favorite'))<FavoriteProps>(({ item, schema, navBarButton, iconProps, children }) => {
  const dispatch = useDispatch()
  const hasFavorites = useSelector(state => isFavoritesSchema(state, schema))
  const isFavorite = useSelector(state => isFavoriteItem(state, schema, item.id))
  if (!hasFavorites) return null

  const change = () => {
    easeLayout()
    dispatch(isFavorite ? deleteFavorite(item.id, schema) : saveFavorite({ id: item.id, timestamp: Date.now() }, schema))
  }
  return (
    <Button
      testID={`favorite.${item.id}`}
      styleName={navBarButton ? 'clear' : 'clear tight'}
      accessibilityLabel={[t(isFavorite ? 'accessibility.unmark' : 'accessibility.mark'), item.name].filter(Boolean).join(': ')}
      onPress={change}
    >
      {children ?? <Icon name={isFavorite ? 'add-to-favorites-on' : 'add-to-favorites-off'} {...iconProps} />}
    </Button>
  )
})
