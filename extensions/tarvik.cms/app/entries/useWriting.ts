import { showAlert } from '@app/device/alert'
import { useBusy } from '@app/framework'
import { invalidate, kindOf, path, readFailure, requestFailure } from '@app/resources'
import { apiAnswer, apiRequest } from 'brivola.application/app/customer/apiRequest'
import { useIsHere, useSeenAgain } from 'brivola.navigation/app/decorators/focus'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch } from 'brivola.redux/app/state'
import { useRef } from 'react'
import { type Faults, useFaults } from 'tarvik.auth/app/fields/useFaults'
import type { CmsField } from 'tarvik.vrelmont/app/lists/cmsModel'
import { CMS_MODEL_INSTANCES_SCHEMA, type CmsInstance } from '../models'
import { t } from '../texts'
import { bodyOf, type EntryValues, findMissing } from './entryForm'

export type EntryFormParams = { cmsModelKey?: string; instanceData?: CmsInstance }

const UPLOAD_MS = 120_000

/** The fields that the server did not take. */
function refusedFields(error: unknown, fields: CmsField[]): Faults {
  const { status, data } = readFailure(error)
  const refused = status === 400 ? fields.filter(({ key }) => Object.hasOwn(Object(data), key)) : []
  return Object.fromEntries(refused.map(({ key }) => [key, t('cmsEditScreen.fieldRefused')]))
}

/** Writes an entry, or takes it away, and then leaves the form; every list of such entries is loaded anew. */
export function useWriting({ navigation, route }: ScreenProps<EntryFormParams>, fields: CmsField[]) {
  const dispatch = useDispatch()
  const { cmsModelKey = '', instanceData } = getRouteParams<EntryFormParams>({ route })
  const { isBusy, run } = useBusy()
  const { faults, mark, unmark } = useFaults()
  const isWritten = useRef(false)
  const isHere = useIsHere()
  // The customer may have gone on while it was sent: then the form leaves when he comes back to it.
  const leave = () => {
    if (isWritten.current && isHere()) navigation.goBack()
  }
  useSeenAgain(leave)
  const texts = instanceData ? 'cmsEditScreen' : 'cmsCreateScreen'

  const write = (request: () => Promise<unknown>, onFailed: (error: unknown) => void) =>
    run(async () => {
      try {
        await request()
        dispatch(invalidate(CMS_MODEL_INSTANCES_SCHEMA))
        isWritten.current = true
        leave()
        return 'leaving'
      } catch (error) {
        console.warn('Unexpected error occurred:', kindOf(error))
        onFailed(error)
        return undefined
      }
    })

  function send(values: EntryValues) {
    const missing = findMissing(fields, values)
    mark(Object.fromEntries(missing.map(key => [key, t('cmsEditScreen.fieldMissing')])))
    if (missing.length) return showAlert(t(`${texts}.formInvalidTitle`), t(`${texts}.formInvalidMessage`))
    const save = async () => {
      const [address, method] = instanceData
        ? [path`/cms/instance/${instanceData.id}/`, 'PATCH']
        : [path`/cms/instances/${cmsModelKey}/`, 'POST']
      const { id } = await apiRequest(address, { method, body: bodyOf(fields, values), timeout: UPLOAD_MS })
      if (!id) throw requestFailure('unreadable')
    }
    return write(save, error => {
      mark(refusedFields(error, fields))
      showAlert(t(`${texts}.errorTitle`), t(`${texts}.errorMessage`))
    })
  }

  function remove({ id }: CmsInstance) {
    const ask = async () => {
      // What is gone has nothing to tell.
      const { status } = await apiAnswer(path`/cms/instance/${id}/`, { method: 'DELETE' })
      if (status !== 204) throw requestFailure('refused', status)
    }
    const confirm = () =>
      write(ask, () => showAlert(t('cmsEditScreen.deleteError.title'), t('cmsEditScreen.deleteError.message')))
    showAlert(t('cmsEditScreen.deleteAlert.title'), '', [
      { text: t('cmsEditScreen.deleteAlert.confirm'), style: 'destructive', onPress: confirm },
      { text: t('cmsEditScreen.deleteAlert.cancel'), style: 'cancel' },
    ])
  }
  return { cmsModelKey, instanceData, texts, isBusy, faults, unmark, send, remove } as const
}
