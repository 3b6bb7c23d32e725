import { hasLoaded, isBusy, isInitialized, type State, shouldRefresh, useLoadWhenDue } from '@app/resources'
import { getShopCustomerRelationships } from 'brivola.application/app/customer/relationship'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useOnReturn } from 'brivola.navigation/app/decorators/focus'
import { useSelector, useStore } from 'brivola.redux/app/state'
import { useEffect, useMemo, useRef, useState } from 'react'
import { shallowEqual } from 'react-redux'
import { fetchCmsModel, getCmsModel } from './cmsModel'
import {
  type Customer,
  type FilterItem,
  type FilterValues,
  getKeysFromFilterDefinition,
  withCmsOptions,
} from './filterDefinition'
import { initializeFilterValues, normalizeFilterValues, profileDefaults, updatedFilterValue } from './filterValues'

const REPORT_DELAY_MS = 1000

interface FilterUse {
  filters: FilterItem[]
  onFilterChange: (filterValues: string) => void
  /** Reports changes automatically, once the customer stops typing. */
  autoChangeTrigger: boolean
}

function useCmsModels(filters: FilterItem[]) {
  const { dispatch, getState } = useStore()
  const [keys] = useState(() => getKeysFromFilterDefinition(filters))
  const models = useSelector((state: State) => keys.map(key => getCmsModel(state, key)), shallowEqual)
  // If a content model can't be loaded, its filter has no options until the customer returns to the screen.
  function load(isNewVisit = false) {
    for (const key of keys) {
      const model = getCmsModel(getState(), key)
      const isDue = isNewVisit ? !isBusy(model) : shouldRefresh(model, true)
      if (isDue) dispatch(fetchCmsModel(key)).catch(() => undefined)
    }
  }
  useLoadWhenDue(
    '',
    models.some(model => shouldRefresh(model)),
    load,
  )
  useOnReturn(load)
  const isLoading = models.some(model => !isInitialized(model) || (isBusy(model) && !hasLoaded(model)))
  return { models, isLoading }
}

const customerOf = (state: State): Customer => ({
  user: getUser(state),
  shopCustomerRelationships: getShopCustomerRelationships(state),
})

/**
 * Use this as the `key` of a component that keeps the values of filters. It then starts again with new defaults if the customer signs
 * in, or changes an answer in the profile that is the default of a filter.
 */
export const useProfileDefaults = (filters: FilterItem[]): string =>
  useSelector((state: State) => profileDefaults(filters, customerOf(state)))

/** Returns what the filter panel will report first, so that a list can load before the panel is rendered. */
export const useInitialFilter = (filters: FilterItem[]): string =>
  useSelector((state: State) => normalizeFilterValues(filters, initializeFilterValues(filters, customerOf(state))))

/** Returns a filter panel's values, and reports their changes. */
export function useFilter({ filters, onFilterChange, autoChangeTrigger }: FilterUse) {
  const { models, isLoading } = useCmsModels(filters)
  const items = useMemo(() => withCmsOptions(filters, models), [filters, models])
  const { getState } = useStore()
  const initialValues = () => initializeFilterValues(items, customerOf(getState()))

  const [values, setValues] = useState(initialValues)
  const [isChanged, setChanged] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  function report(current: FilterValues) {
    clearTimeout(timer.current)
    setChanged(false)
    onFilterChange(normalizeFilterValues(items, current))
  }
  // Changes are reported with a delay. The ref makes sure that the report contains the latest values.
  const latest = useRef({ report, values })
  latest.current = { report, values }

  useEffect(() => {
    latest.current.report(latest.current.values)
    return () => clearTimeout(timer.current)
  }, [])

  function change(item: FilterItem, value?: unknown) {
    setValues(current => ({ ...current, [item.attribute]: updatedFilterValue(item, current[item.attribute], value) }))
    setChanged(true)
    if (!autoChangeTrigger) return
    clearTimeout(timer.current)
    timer.current = setTimeout(() => latest.current.report(latest.current.values), REPORT_DELAY_MS)
  }

  function reset() {
    const initial = initialValues()
    setValues(initial)
    report(initial)
  }

  return { items, values, isLoading, isChanged, change, reset, confirm: () => report(values) }
}
