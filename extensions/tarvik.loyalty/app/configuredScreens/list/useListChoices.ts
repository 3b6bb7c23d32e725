import { useRef, useState } from 'react'
import type { Sheet } from 'tarvik.core-ui/app/bottomSheet/BottomSheet'
import type { SortValue } from 'tarvik.core-ui/app/sort/sortValue'
import { SortManager } from 'tarvik.core-ui/app/sort/sortValue'
import type { FilterItem } from 'tarvik.vrelmont/app/lists/filterDefinition'
import { useInitialFilter } from 'tarvik.vrelmont/app/lists/useFilter'

/**
 * Returns the values of a list's filters, and functions to change them. The client's defaults apply again each time the list
 * opens.
 */
export function useListFilter(filters: FilterItem[]) {
  const [initial, setInitial] = useState(useInitialFilter(filters))
  const [current, setCurrent] = useState(initial)
  const sheet = useRef<Sheet>(null)
  const isPanelBuilt = useRef(false)

  function change(filter = '{}') {
    setCurrent(filter)
    if (isPanelBuilt.current) return sheet.current?.forceClose()
    // When the panel first opens, it reports its default values. They don't count as chosen by the customer.
    isPanelBuilt.current = true
    setInitial(filter)
  }
  return { current, isActive: current !== initial, change, sheet }
}

/** Returns the order that the customer has chosen for a list. It is remembered until the app closes. */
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
