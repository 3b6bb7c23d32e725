import { getShopCustomerRelationships } from 'brivola.application/app/customer/relationship'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { useRef, useState } from 'react'
import type { Sheet } from 'tarvik.core-ui/app/bottomSheet/BottomSheet'
import type { SortValue } from 'tarvik.core-ui/app/sort/sortValue'
import { SortManager } from 'tarvik.core-ui/app/sort/sortValue'
import type { FilterItem } from 'tarvik.vrelmont/app/lists/filterDefinition'
import { initializeFilterValues, normalizeFilterValues } from 'tarvik.vrelmont/app/lists/filterValues'

/** What a list is narrowed by: at each opening the client's defaults. */
export function useListFilter(filters: FilterItem[]) {
  const customer = { user: useSelector(getUser), shopCustomerRelationships: useSelector(getShopCustomerRelationships) }
  // The list can load with what the panel will report, long before there is a panel.
  const [initial, setInitial] = useState(() => normalizeFilterValues(filters, initializeFilterValues(filters, customer)))
  const [current, setCurrent] = useState(initial)
  const sheet = useRef<Sheet>(null)
  const isPanelBuilt = useRef(false)

  function change(filter = '{}') {
    setCurrent(filter)
    if (isPanelBuilt.current) return sheet.current?.forceClose()
    // The panel tells its defaults as it opens, which is no choice of the customer's.
    isPanelBuilt.current = true
    setInitial(filter)
  }
  return { current, isActive: current !== initial, change, sheet }
}

/** The order of a list, which lasts until the app ends. */
export function useListOrder(configurationKey: string) {
  const [current, setCurrent] = useState(() => SortManager.get(configurationKey))
  const [pending, setPending] = useState<SortValue>('')
  const sheet = useRef<Sheet>(null)

  function choose(order: SortValue) {
    SortManager.set(configurationKey, order)
    setCurrent(order)
    sheet.current?.forceClose()
  }
  return {
    current,
    isActive: current !== '',
    sheet,
    pending,
    setPending,
    canConfirm: pending !== '' && pending !== current,
    confirm: () => choose(pending),
    reset() {
      setPending('')
      choose('')
    },
  }
}
