import { showAlert } from '@app/device/alert'
import { useOnce } from '@app/framework'
import { type Dispatch, invalidate, isLost, path, requestFailure, UPLOAD_LIMIT_MS } from '@app/resources'
import { apiAnswer } from 'brivola.application/app/customer/apiRequest'
import { useDispatch } from 'brivola.redux/app/state'
import { useRef } from 'react'
import { useTyped } from 'tarvik.auth/app/fields/useTyped'
import type { CmsField } from 'tarvik.vrelmont/app/lists/cmsModel'
import { CMS_MODEL_INSTANCES_SCHEMA, type CmsInstance, loadEntries, watchEntries } from '../models'
import { t } from '../texts'
import { bodyOf, currentValues, type EntryValues, findSentEntry } from './entryForm'

async function save(address: string, method: 'PATCH' | 'POST', body: object): Promise<void> {
  const { status, content } = await apiAnswer(address, { method, body, timeout: UPLOAD_LIMIT_MS })
  if (!content.id && status === 200) throw requestFailure('unreadable')
}

/**
 * Sends a changed entry. The server replaces the whole entry, so this first reloads the values that the customer hasn't changed.
 */
export const changeEntry =
  (cmsModelKey: string, fields: CmsField[], instance: CmsInstance, typed: EntryValues) => async (dispatch: Dispatch) => {
    const current = (await dispatch(loadEntries(cmsModelKey)))?.find(({ id }) => id === instance.id) ?? instance
    await save(path`/cms/instance/${instance.id}/`, 'PATCH', bodyOf(fields, currentValues(fields, typed, current)))
  }

/** A new entry that was sent, but got no response. `findNew` loads all entries created since. */
interface LostRequest {
  findNew: () => Promise<CmsInstance[]>
  sent: EntryValues
}

/**
 * Returns a function that sends a new entry, but never twice. If the response is lost, the server may still have stored the
 * entry. The app therefore looks for it in the list: immediately, before the next attempt, and when the next form opens.
 */
export function useCreating(cmsModelKey: string, fields: CmsField[], isNew: boolean, forgetTyped: (sent: EntryValues) => void) {
  const dispatch = useDispatch()
  const { typed: lost, type: remember, forget } = useTyped<LostRequest>(`lost entry ${cmsModelKey}`)
  const wasSentHere = useRef(false)
  const find = async ({ findNew, sent }: Partial<LostRequest>) => findNew && sent && findSentEntry(fields, sent, await findNew())

  useOnce(async () => {
    if (!isNew || !lost.sent || !(await find(lost))) return
    forgetTyped(lost.sent)
    forget(lost)
    // Marks the filtered lists as outdated, because they don't contain the entry yet.
    dispatch(invalidate(CMS_MODEL_INSTANCES_SCHEMA))
    showAlert(t('cmsCreateScreen.arrivedTitle'), t('cmsCreateScreen.arrivedMessage'))
  })

  return async (values: EntryValues, typed: EntryValues): Promise<void> => {
    const stored = await find(lost)
    if (stored) {
      forget(lost)
      if (findSentEntry(fields, values, [stored])) return
      // An earlier request has stored the entry after all. If this form sent that request, updates the entry.
      if (wasSentHere.current) return dispatch(changeEntry(cmsModelKey, fields, stored, typed))
    }
    const findNew = (!stored && lost.findNew) || dispatch(watchEntries(cmsModelKey))
    try {
      await save(path`/cms/instances/${cmsModelKey}/`, 'POST', bodyOf(fields, values))
    } catch (error) {
      if (!isLost(error)) throw error
      const attempt = { findNew, sent: values }
      wasSentHere.current = true
      remember(attempt)
      if (!(await find(attempt))) throw error
    }
    forget()
  }
}
