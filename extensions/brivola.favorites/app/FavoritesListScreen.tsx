import { EmptyStateView, ListView, Screen, Spinner } from '@app/kit'
import { useOnChange, useOnReturn } from '@app/resources'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react'
import { shallowEqual } from 'react-redux'
import { fetchFavoritesData, getFavoriteCollection, readFavorites } from './favorites'
import { t } from './texts'

/** Returns the loaded favourites of one schema, and whether loading is in progress or has failed. */
function useFavorites<R>(schema: string) {
  const dispatch = useDispatch()
  const marked = useSelector(state => getFavoriteCollection(schema, state))
  const favorites = useSelector(state => readFavorites<R>(schema, state), shallowEqual)
  const [status, setStatus] = useState<'loading' | 'failed' | 'loaded'>(marked?.length ? 'loading' : 'loaded')

  async function load() {
    if (!marked?.length) return
    setStatus('loading')
    await Promise.resolve(dispatch(fetchFavoritesData(schema, marked))).then(
      () => setStatus('loaded'),
      () => setStatus('failed'),
    )
  }

  // Loads once when the screen opens, and again if another browser tab adds favourites.
  const missing = (marked?.length ?? 0) - favorites.length
  const missedBefore = useRef(-1)
  const loadMissing = useEffectEvent((count: number) => {
    if (count > missedBefore.current) void load()
    missedBefore.current = count
  })
  useEffect(() => loadMissing(missing), [missing])
  // A login discards what was still loading.
  useOnChange('customer', load)
  useOnReturn(() => {
    if (status === 'failed') void load()
  })

  return { favorites, isLoading: status === 'loading', hasFailed: status === 'failed', load }
}

interface FavoritesListScreenProps<R> {
  schema: string
  renderFavorite?: (item: R) => ReactNode
  /** Draws the whole list. Without it, `renderFavorite` draws each row. */
  renderData?: (favorites: R[], isLoading: boolean) => ReactNode
}

/** Lists the favourites of one schema, oldest first. */
export function FavoritesListScreen<R>({ schema, renderFavorite = () => null, renderData }: FavoritesListScreenProps<R>) {
  const { favorites, isLoading, hasFailed, load } = useFavorites<R>(schema)
  const content = () => {
    if (favorites.length) {
      return renderData?.(favorites, isLoading) ?? <ListView data={favorites} renderRow={renderFavorite} initialListSize={20} />
    }
    if (isLoading) return <Spinner styleName="xl-gutter-top" />
    if (hasFailed) return <LoadFailure onRetry={load} />
    return <EmptyStateView icon="add-to-favorites-on" message={t('noFavoritesMessage')} />
  }
  return <Screen testID="favorites.screen">{content()}</Screen>
}
