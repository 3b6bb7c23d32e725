import { showAlert } from '@app/device/alert'
import { invalidate, mayHaveWorked, path, readFailure, requestFailure } from '@app/resources'
import { apiAnswer, apiRemoval } from 'brivola.application/app/customer/apiRequest'
import { t as generalText } from 'brivola.application/app/texts'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch } from 'brivola.redux/app/state'
import { useEffect, useMemo } from 'react'
import { type Faults, useFaults } from 'tarvik.auth/app/fields/useFaults'
import { useSending } from 'tarvik.auth/app/fields/useSending'
import { useTyped } from 'tarvik.auth/app/fields/useTyped'
import { withHint, wordsFor } from 'tarvik.vrelmont/app/errors/errorTexts'
import { messagesByField } from 'tarvik.vrelmont/app/errors/fieldErrors'
import type { CmsField } from 'tarvik.vrelmont/app/lists/cmsModel'
import { CMS_MODEL_INSTANCES_SCHEMA, type CmsInstance } from '../models'
import { t } from '../texts'
import { currentValues, type EntryValues, findMissing } from './entryForm'
import { changeEntry, useCreating } from './saving'

export type EntryFormParams = { cmsModelKey?: string; instanceData?: CmsInstance }

/** Returns the fields that the server has rejected, each with its reason. */
function refusedFields(error: unknown, fields: CmsField[]): Faults {
  const { status, data } = readFailure(error)
  const refused = status === 400 ? fields.filter(({ key }) => Object.hasOwn(Object(data), key)) : []
  const reasons = messagesByField(data)
  return Object.fromEntries(refused.map(({ key }) => [key, reasons[key] ?? generalText('fieldRefused')]))
}

/** Keeps the entered values: for a new entry until it is sent, for an existing entry until the form closes. */
function useValues(fields: CmsField[], { cmsModelKey = '', instanceData }: EntryFormParams) {
  const keptAs = `entry ${cmsModelKey} ${instanceData?.id ?? ''}`
  const { typed, type, forget } = useTyped<EntryValues>(keptAs)
  const isStored = Boolean(instanceData)
  useEffect(() => (isStored ? () => forget() : undefined), [isStored, forget])
  const values = useMemo(() => currentValues(fields, typed, instanceData), [fields, instanceData, typed])
  return { keptAs, values, typed, type, forget }
}

/** Returns functions that save or delete an entry, close the form and reload all lists of entries. */
export function useWriting({ navigation, route }: ScreenProps<EntryFormParams>, fields: CmsField[]) {
  const dispatch = useDispatch()
  const params = getRouteParams({ route })
  const { cmsModelKey = '', instanceData } = params
  const { keptAs, values, typed, type, forget } = useValues(fields, params)
  const create = useCreating(cmsModelKey, fields, !instanceData, forget)
  const { faults, mark, unmark } = useFaults()
  const { isBusy, send: write } = useSending({
    form: keptAs,
    navigation,
    reload: () => dispatch(invalidate(CMS_MODEL_INSTANCES_SCHEMA)),
    // The customer may have opened the form again. It is now empty, so they could think that the entry was lost.
    onSentLater() {
      if (!instanceData) showAlert(t('cmsCreateScreen.arrivedTitle'), t('cmsCreateScreen.arrivedMessage'))
    },
  })
  const texts = instanceData ? 'cmsEditScreen' : 'cmsCreateScreen'

  function send() {
    const missing = findMissing(fields, values)
    mark(Object.fromEntries(missing.map(key => [key, t('cmsEditScreen.fieldMissing')])))
    if (missing.length) return showAlert(t(`${texts}.formInvalidTitle`), t(`${texts}.formInvalidMessage`))
    return write(
      async () => {
        if (instanceData) await dispatch(changeEntry(cmsModelKey, fields, instanceData, typed))
        else await create(values, typed)
        forget(typed)
      },
      error => {
        mark(refusedFields(error, fields))
        const hint = !instanceData && mayHaveWorked(error) && t('cmsCreateScreen.maybeArrivedMessage')
        const [title, message] = wordsFor(error, t(`${texts}.errorTitle`), t(`${texts}.errorMessage`))
        showAlert(title, withHint(message, hint))
      },
    )
  }

  function remove({ id }: CmsInstance) {
    const ask = async () => {
      // The server confirms a deletion with status 204 and no body.
      const { status } = await apiAnswer(path`/cms/instance/${id}/`, { method: 'DELETE' })
      if (status !== 204) throw requestFailure('refused', status)
    }
    const confirm = () =>
      write(
        () => apiRemoval(ask),
        error => showAlert(...wordsFor(error, t('cmsEditScreen.deleteError.title'), t('cmsEditScreen.deleteError.message'))),
      )
    showAlert(t('cmsEditScreen.deleteAlert.title'), '', [
      { text: t('cmsEditScreen.deleteAlert.confirm'), style: 'destructive', onPress: confirm },
      { text: t('cmsEditScreen.deleteAlert.cancel'), style: 'cancel' },
    ])
  }
  function enter(key: string, value: unknown) {
    type({ [key]: value })
    unmark(key)
  }
  return { instanceData, texts, keptAs, values, enter, isBusy, faults, send, remove } as const
}
