import { I18n } from 'brivola.i18n/app/I18n'
import { ext, vrelmont } from '../names'

/** A field's key, with a minus sign in front for descending order. Empty if nothing is chosen. */
export type SortValue = string

export interface OrderField {
  /** "descending" reverses the order. All other keys mean ascending. */
  key: string
  label: string
}

interface SortField {
  key: string
  label: string
  orderFields?: OrderField[]
  showOrderFields?: boolean
}

export interface SortSettings {
  sortFields: SortField[]
  sortFieldsTitle?: string
  orderFieldsTitle?: string
  orderFields?: OrderField[]
}

/** Clients can change these two labels for the sort panel alone. */
const label = (key: 'ascendingLabel' | 'descendingLabel') =>
  I18n.t(ext(`sort.${key}`), { defaultValue: I18n.t(vrelmont(`genericSort.orderFields.${key}`)) })

/** The labels are getters because the language may change. */
export const DEFAULT_ORDER_FIELDS: OrderField[] = [
  {
    key: 'ascending',
    get label() {
      return label('ascendingLabel')
    },
  },
  {
    key: 'descending',
    get label() {
      return label('descendingLabel')
    },
  },
]

export function normalizeSortValue(sortKey: string, ordering: string): SortValue {
  if (!sortKey) return ''
  return ordering === 'descending' ? `-${sortKey}` : sortKey
}

export function denormalizeSortValue(value: SortValue): { sortKey: string; ordering: string } {
  if (!value) return { sortKey: '', ordering: '' }
  if (value.startsWith('-')) return { sortKey: value.slice(1), ordering: 'descending' }
  return { sortKey: value, ordering: 'ascending' }
}

const fieldOf = (settings: SortSettings | undefined, key: string) => settings?.sortFields?.find(field => field.key === key)

export const getOrderFields = (settings: SortSettings | undefined, key: string): OrderField[] =>
  fieldOf(settings, key)?.orderFields ?? DEFAULT_ORDER_FIELDS

export const shouldShowOrdering = (settings: SortSettings | undefined, key: string): boolean =>
  fieldOf(settings, key)?.showOrderFields ?? false

/** A `Map`, because an object would already contain names such as "constructor". */
const chosen = new Map<string, { initial: SortValue; current: SortValue }>()

/** Keeps the order chosen for each list until the app closes. */
export const SortManager = {
  get: (list = ''): SortValue => chosen.get(list)?.current ?? '',
  set(list: string, current: SortValue): void {
    chosen.set(list, { initial: '', current })
  },
  isActive(list = ''): boolean {
    const entry = chosen.get(list)
    return Boolean(entry) && entry?.current !== entry?.initial
  },
}
