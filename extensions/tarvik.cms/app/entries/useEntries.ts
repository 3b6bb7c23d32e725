import { isBusy, isInitialized, shouldRefresh, useLoadWhenDue, useResourceList } from '@app/resources'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useMemo, useState } from 'react'
import { fetchCmsModel, getCmsModel } from 'tarvik.vrelmont/app/lists/cmsModel'
import { parseFilterDefinition } from 'tarvik.vrelmont/app/lists/filterDefinition'
import { type CmsInstance, definitionOf, fetchCmsModelInstances, instanceKey } from '../models'

/** Loads the definition of one kind of entries. Reloads it whenever the screen opens, to show the client's changes at once. */
export function useModel(modelKey: string) {
  const dispatch = useDispatch()
  const model = useSelector(state => getCmsModel(state, modelKey))
  const load = () => Promise.resolve(modelKey && dispatch(fetchCmsModel(modelKey))).catch(() => undefined)
  useLoadWhenDue(modelKey, shouldRefresh(model), () => {
    if (modelKey) void load()
    else console.warn('CMS model key is not provieded. Please specify CMS model key in screen shortcut')
  })
  // Stays true if reloading fails, so that an open form doesn't close.
  const isReady = Boolean(model.definition || model.html_layout)
  return {
    model,
    definition: useMemo(() => definitionOf(model), [model]),
    isReady,
    /** The definition could not be loaded, so nothing can be drawn or opened. */
    hasFailed: !isReady && (!modelKey || (isInitialized(model) && !isBusy(model))),
    load,
  }
}

/** Loads a shortcut's entries, narrowed by its filters. */
export function useEntries(shortcut: Shortcut | undefined) {
  const { cmsModelKey = '', filterDefinition } = shortcut?.settings ?? {}
  const { filters, settings } = useMemo(
    () => parseFilterDefinition(filterDefinition) ?? { filters: [], settings: {} },
    [filterDefinition],
  )
  const [activeFilter, changeFilter] = useState<string>()
  // Waits until the filter panel has reported its initial filter. Otherwise, the unfiltered list would be loaded first.
  const isFilterKnown = filters.length === 0 || activeFilter !== undefined
  const filter = activeFilter ?? ''
  const list = useResourceList<CmsInstance>(state => state['tarvik.cms'].groupedInstances, {
    key: isFilterKnown ? instanceKey(cmsModelKey, filter) : 'waiting',
    load: cmsModelKey && isFilterKnown ? () => fetchCmsModelInstances(cmsModelKey, { filter }) : false,
    reloadsOnVisit: true,
  })
  return {
    cmsModelKey,
    list,
    filters,
    settings,
    changeFilter,
  }
}
