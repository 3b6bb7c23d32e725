import { isBusy, isInitialized, shouldRefresh, useLoadWhenDue, useResourceList } from '@app/resources'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { getScreenState, setScreenState } from 'brivola.cms/app/state'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useMemo, useState } from 'react'
import { fetchCmsModel, getCmsModel } from 'tarvik.vrelmont/app/lists/cmsModel'
import { parseFilterDefinition } from 'tarvik.vrelmont/app/lists/filterDefinition'
import { type CmsInstance, definitionOf, fetchCmsModelInstances, instanceKey } from '../models'

/** What the client says of this kind of entries. Asked for at each opening: what he changes shows at once. */
export function useModel(modelKey: string) {
  const dispatch = useDispatch()
  const model = useSelector(state => getCmsModel(state, modelKey))
  const load = () => Promise.resolve(modelKey && dispatch(fetchCmsModel(modelKey))).catch(() => undefined)
  useLoadWhenDue(modelKey, isInitialized(model) && shouldRefresh(model), () => {
    if (modelKey) void load()
    else console.warn('CMS model key is not provieded. Please specify CMS model key in screen shortcut')
  })
  // What is there stays when loading it anew fails: a form must not close under the customer.
  const isReady = Boolean(model.definition || model.html_layout)
  return {
    model,
    definition: useMemo(() => definitionOf(model), [model]),
    isReady,
    /** Nothing can be drawn or opened before it is known what the client allows. */
    hasFailed: !isReady && (!modelKey || (isInitialized(model) && !isBusy(model))),
    load,
  }
}

/** The entries of a shortcut's model, narrowed by its filters. */
export function useEntries(shortcut: Shortcut | undefined, screenId: string) {
  const dispatch = useDispatch()
  const { cmsModelKey = '', filterDefinition } = shortcut?.settings ?? {}
  const { filters, settings } = useMemo(
    () => parseFilterDefinition(filterDefinition) ?? { filters: [], settings: {} },
    [filterDefinition],
  )
  const activeFilter: string | undefined = useSelector(state => getScreenState(state, screenId).activeFilter)
  // The panel tells first what the list begins with.
  const isKnown = filters.length === 0 || activeFilter !== undefined
  const filter = activeFilter ?? ''
  const [filterAtOpening] = useState(activeFilter)
  const list = useResourceList<CmsInstance>(state => state['tarvik.cms'].groupedInstances, {
    key: isKnown ? instanceKey(cmsModelKey, filter) : 'waiting',
    load: cmsModelKey && isKnown ? () => fetchCmsModelInstances(cmsModelKey, { filter }) : false,
    // A filtered list that the customer comes back to is shown as he has left it.
    isAlwaysAsked: filters.length === 0 || activeFilter !== filterAtOpening,
  })
  return {
    cmsModelKey,
    list,
    filters,
    settings,
    changeFilter: (changed = '{}') => void dispatch(setScreenState(screenId, { activeFilter: changed })),
  }
}
