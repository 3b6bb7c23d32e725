import type { DevicePosition } from '@app/device/position'
import type { Id } from '@app/resources'
import { usePagedQuery } from '@app/resources/usePagedQuery'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import { useEffect, useMemo, useState } from 'react'
import { getFormattedAddress } from 'tarvik.vrelmont/app/texts/formats'
import { placeQuery } from '../list/placeOrder'
import { LOCATIONS_QUERY_KEYS } from '../names'
import type { Place } from '../places'
import { fetchLocations, fetchNextLocations, type PlacesPage } from '../state/requests'

export type QueryParams = Record<string, unknown> | null

export interface PreferredShop {
  id?: Id
  value?: Id
}

export const getPreferredShopIds = (shops: readonly PreferredShop[]): Id[] => shops.flatMap(shop => shop?.id || shop?.value || [])

const contains = (text: string | undefined, part: string) => (text ?? '').toUpperCase().includes(part.toUpperCase())

/** Returns whether the place's name or address contains the typed text. */
export const filterLocation = (place: Place, text: string): boolean =>
  contains(place.name, text) || contains(getFormattedAddress(place.address), text)

const AT_ONCE = 20
const SEARCH_DELAY_MS = 200

export function pickerQuery(params: QueryParams, search: string, position?: DevicePosition | null): Record<string, unknown> {
  const given = Object.fromEntries(Object.entries(params ?? {}).filter(([, value]) => value !== null && value !== undefined))
  return placeQuery(given, { sortField: 'location', sortOrder: 'ascending', pagination: AT_ONCE, search, position })
}

/**
 * Loads the first page. If the category has no places at all, loads those of all categories: otherwise customers couldn't fill in
 * the field.
 */
async function fetchFirstPage(query: Record<string, unknown>): Promise<PlacesPage> {
  const { category, ...anywhere } = query
  const hasPlaces = async (asked: object) => Boolean((await fetchLocations({ ...asked, limit: 1 })).results?.length)
  const page = await fetchLocations(query)
  if (!category || page.results?.length || (query.search && (await hasPlaces({ category })))) return page
  warnDevelopers(`The category ${category}, in which the settings let customers choose a place, has none.`)
  return fetchLocations(anywhere)
}

/** Loads the first page, with the customer's preferred places at the top. `usePagedQuery` removes them further down. */
async function fetchAllLocations(query: Record<string, unknown>, preferredIds: readonly Id[]): Promise<PlacesPage> {
  const page = await fetchFirstPage(query)
  if (!preferredIds.length) return page
  const preferred = await fetchLocations({ id: preferredIds.join(), ...query })
  return { ...page, results: [...(preferred.results ?? []), ...(page.results ?? [])] }
}

interface Options {
  queryParams: QueryParams
  preferredShops: readonly PreferredShop[]
  text: string
  position?: DevicePosition | null
  enabled: boolean
}

/**
 * Returns places to choose from. When the customer types, filters the loaded places immediately, until the server has searched for
 * the text.
 */
export function usePickablePlaces({ queryParams, preferredShops, text, position, enabled }: Options) {
  const [search, setSearch] = useState('')
  useEffect(() => {
    const timer = setTimeout(() => setSearch(text), SEARCH_DELAY_MS)
    return () => clearTimeout(timer)
  }, [text])

  const query = pickerQuery(queryParams, search, position)
  const preferredIds = getPreferredShopIds(preferredShops)
  const list = usePagedQuery<Place, PlacesPage>({
    queryKey: [LOCATIONS_QUERY_KEYS.PICKABLE, query, preferredIds],
    fetchPage: address => (address ? fetchNextLocations(address) : fetchAllLocations(query, preferredIds)),
    enabled,
    // Otherwise, the place that the customer is about to press would disappear during the search.
    keepsItems: search !== '',
  })
  // The server's own search finds more than `filterLocation`, for example "Café" if the customer types "cafe".
  const isFound = text === search && list.status.isInitialized
  const places = useMemo(
    () => (isFound ? list.items : list.items.filter(place => filterLocation(place, text))),
    [list.items, text, isFound],
  )
  return { list, places, isLoading: !enabled || list.status.isBusy || text !== search }
}
