import { find, useResourceList } from '@app/resources'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useCallback, useMemo } from 'react'
import { CATEGORIES_SCHEMA } from '../names'
import { type Category, getScreenState, setScreenState } from '../state'

const MOST = 1000

/**
 * Returns the categories and the selected one: the customer's choice, or the first one if there is no choice or it no longer
 * exists.
 */
export function useCategories(shortcut: Shortcut | undefined, screenId: string) {
  const dispatch = useDispatch()
  const { parentCategory, visibleCategories, sortField, sortOrder } = shortcut?.settings ?? {}
  const parent = parentCategory?.id || undefined
  const list = useResourceList<Category>(state => state['brivola.cms'].childCategories, {
    key: parent ?? 'none',
    load:
      parent !== undefined && (() => find(CATEGORIES_SCHEMA, '', { query: { 'filter[parent]': parent, 'page[limit]': MOST } })),
  })
  const items = useMemo(() => {
    const visible = new Set(visibleCategories?.map(category => String(category?.id)))
    return visible.size ? list.items.filter(({ id }) => visible.has(String(id))) : list.items
  }, [list.items, visibleCategories])
  const { selectedCategoryId } = useSelector(state => getScreenState(state, screenId))
  const select = useCallback(
    ({ id }: Category) => void dispatch(setScreenState(screenId, { selectedCategoryId: id, sortField, sortOrder })),
    [dispatch, screenId, sortField, sortOrder],
  )
  return {
    ...list,
    items,
    hasParent: parent !== undefined,
    selected: items.find(({ id }) => id === selectedCategoryId) ?? items[0],
    select,
  }
}
