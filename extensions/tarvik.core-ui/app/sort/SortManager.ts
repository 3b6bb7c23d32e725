import type { SortValue } from './sortValue'

/** A `Map`, so that a list named "constructor" has no order of its own either. */
const chosen = new Map<string, { initial: SortValue; current: SortValue }>()

/** The order chosen for each list, until the app ends. */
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
