import { useEffect, useState } from 'react'
import { normalizeSortValue, type OrderField, type SortSettings } from 'tarvik.core-ui/app/sort/sortValue'
import { t } from '../texts'

export interface SortReport {
  sortOptions: { sortField: string; sortOrder: string }
  ordering: string
}

const directions = (): OrderField[] => [
  { key: 'ascending', label: t('genericSort.orderFields.ascendingLabel') },
  { key: 'descending', label: t('genericSort.orderFields.descendingLabel') },
]

const nothing = { sortField: '', sortOrder: '' }

/** The choice of the sort panel, reported at the start and after every change. */
export function useGenericSort(settings: SortSettings | undefined, onChange: (report: SortReport) => void) {
  const [sortOptions, setSortOptions] = useState(nothing)
  const { sortField, sortOrder } = sortOptions
  const defaultRows = settings?.orderFields ?? directions()
  const field = settings?.sortFields?.find(entry => entry.key === sortField)
  const rowsOf = (entry?: { orderFields?: OrderField[] }) => (entry?.orderFields?.length ? entry.orderFields : defaultRows)

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new handler alone is no change of the choice
  useEffect(() => {
    onChange({ sortOptions, ordering: normalizeSortValue(sortField, sortOrder) })
  }, [sortOptions])

  return {
    sortField,
    sortOrder,
    orderRows: sortField && field?.showOrderFields !== false ? rowsOf(field) : [],
    isChosen: Boolean(sortField || sortOrder),
    chooseField(key: string) {
      if (key === sortField) return
      const chosen = settings?.sortFields.find(entry => entry.key === key)
      setSortOptions({ sortField: key, sortOrder: rowsOf(chosen)[0]?.key ?? '' })
    },
    chooseOrder(key: string) {
      if (key !== sortOrder) setSortOptions({ sortField, sortOrder: key })
    },
    reset: () => setSortOptions(nothing),
  }
}
