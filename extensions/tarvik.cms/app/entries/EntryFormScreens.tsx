import { showAlert } from '@app/device/alert'
import { bindStyle, KeyboardAwareScrollView, Screen, Spinner, Text } from '@app/kit'
import { invalidate, isRequestFailure, kindOf, path, requestFailure } from '@app/resources'
import { LoadFailure } from 'brivola.layouts/app/LoadFailure'
import { useSeenAgain } from 'brivola.navigation/app/decorators/focus'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch } from 'brivola.redux/app/state'
import { Fragment, useRef, useState } from 'react'
import { FieldEnd, FieldInput } from 'tarvik.auth/app/fields/FieldInput'
import { type Faults, useFaults } from 'tarvik.auth/app/fields/useFaults'
import { apiAnswer, apiRequest } from 'tarvik.auth/app/session/apiRequest'
import { ImageInput } from 'tarvik.form-builder/app/inputs/ImageInput'
import { VrelButton } from 'tarvik.vrelmont/app/buttons/VrelButton'
import { useBusy } from 'tarvik.vrelmont/app/requests/oneAtATime'
import { CMS_MODEL_INSTANCES_SCHEMA, type CmsField, type CmsInstance } from '../models'
import { ext } from '../names'
import { t } from '../texts'
import { bodyOf, describeCmsField, type EntryValues, findMissing, initialValues, isDrawn, labelOf } from './entryForm'
import { useModel } from './useEntries'

type Params = { cmsModelKey?: string; instanceData?: CmsInstance }

const UPLOAD_MS = 120_000

/** The fields that the server did not take. */
function refusedFields(error: unknown, fields: CmsField[]): Faults {
  const named = isRequestFailure(error) && error.status === 400 ? (error.payload.response?.data ?? {}) : {}
  const refused = fields.filter(({ key }) => Object.hasOwn(named.data ?? named, key))
  return Object.fromEntries(refused.map(({ key }) => [key, t('cmsEditScreen.fieldRefused')]))
}

/** Writes an entry, or takes it away, and then leaves the form; every list of such entries is loaded anew. */
function useWriting({ navigation, route }: ScreenProps<Params>, fields: CmsField[]) {
  const dispatch = useDispatch()
  const { cmsModelKey = '', instanceData } = getRouteParams<Params>({ route })
  const { isBusy, run } = useBusy()
  const { faults, mark, unmark } = useFaults()
  const isWritten = useRef(false)
  // The customer may have gone on while it was sent: then the form leaves when he comes back to it.
  const leave = () => {
    if (isWritten.current && navigation.isFocused()) navigation.goBack()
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

/** A new entry of the client's own kind, or one to change. */
function EntryForm(props: ScreenProps<Params>) {
  const { cmsModelKey = '' } = getRouteParams<Params>(props)
  const { definition, isReady, hasFailed, load } = useModel(cmsModelKey)
  if (isReady) return <Form {...props} fields={definition.fields ?? []} mayRemove={definition.enable_instance_remove_by_user} />
  return (
    <Screen>
      {hasFailed ? (
        <LoadFailure message={t('cmsEditScreen.dataNotAvailable')} onRetry={load} />
      ) : (
        <Spinner styleName="xl-gutter-top" />
      )}
    </Screen>
  )
}

function Form({ fields, mayRemove = false, ...props }: ScreenProps<Params> & { fields: CmsField[]; mayRemove?: boolean }) {
  const { instanceData, texts, isBusy, faults, unmark, send, remove } = useWriting(props, fields)
  const [values, setValues] = useState<EntryValues>(() => initialValues(fields, instanceData))
  const { removeButton } = props.style

  const renderField = (field: CmsField) => {
    const { key, type } = field
    const change = (value: unknown) => {
      setValues(current => ({ ...current, [key]: value }))
      unmark(key)
    }
    if (type === 'image') {
      const images = { initialImages: values[key], onInputChange: change }
      return (
        <Fragment key={key}>
          <ImageInput placeHolderText={labelOf(field)} limit={1} {...images} />
          <FieldEnd error={faults[key]} />
        </Fragment>
      )
    }
    return (
      <FieldInput
        key={key}
        field={describeCmsField(field, instanceData?.data?.[key])}
        value={values[key]}
        error={faults[key]}
        onChange={value => change(type === 'select' ? value.value : value)}
      />
    )
  }
  if (isBusy) return <Spinner styleName="xl-gutter-top" />
  return (
    <Screen testID="screen.cmsForm">
      <KeyboardAwareScrollView>
        {fields.filter(isDrawn).map(renderField)}
        <VrelButton
          testID="button.submit"
          iconName="submit_form"
          viewStyle={{ marginVertical: 15 }}
          onPress={() => void send(values)}
        >
          {t(`${texts}.submitButtonText`)}
        </VrelButton>
        {instanceData && mayRemove && (
          <VrelButton testID="cms.delete" buttonStyle={removeButton?.button} onPress={() => remove(instanceData)}>
            <Text style={removeButton?.text}>{t('cmsEditScreen.deleteButtonText')}</Text>
          </VrelButton>
        )}
      </KeyboardAwareScrollView>
    </Screen>
  )
}

export const CmsCreateScreen = bindStyle(ext('CmsCreateScreen'))(EntryForm)
export const CmsEditScreen = bindStyle(ext('CmsEditScreen'))(EntryForm)
