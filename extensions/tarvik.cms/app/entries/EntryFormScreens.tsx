import { bindStyle, EmptyStateView, KeyboardAwareScrollView, Screen, Spinner, type Styled, Text } from '@app/kit'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { Fragment } from 'react'
import { FieldEnd, FieldInput } from 'tarvik.auth/app/fields/FieldInput'
import { plainAnswer } from 'tarvik.auth/app/fields/sentAnswers'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { ImageInput } from 'tarvik.form-builder/app/inputs/ImageInput'
import { useFilePicker } from 'tarvik.form-builder/app/inputs/useFilePicker'
import type { CmsField } from 'tarvik.vrelmont/app/lists/cmsModel'
import { ext } from '../names'
import { t } from '../texts'
import { describeCmsField, isDrawn, labelOf } from './entryForm'
import { mayWrite } from './entryRules'
import { useModel } from './useEntries'
import { type EntryFormParams, useWriting } from './useWriting'

type EntryFormProps = ScreenProps<EntryFormParams> & Styled<'tarvik.cms.CmsCreateScreen' | 'tarvik.cms.CmsEditScreen'>

/** The form for a new entry, or for changing one. */
function EntryForm(props: EntryFormProps) {
  const { cmsModelKey = '' } = getRouteParams(props)
  const { definition, isReady, hasFailed, load } = useModel(cmsModelKey)
  if (isReady && mayWrite(definition))
    return <Form {...props} fields={definition.fields ?? []} mayRemove={definition.enable_instance_remove_by_user} />
  return (
    <Screen>
      {isReady && <EmptyStateView icon="about" message={t('cmsEditScreen.notAllowed')} />}
      {hasFailed && <LoadFailure message={t('cmsEditScreen.dataNotAvailable')} onRetry={load} />}
      {!isReady && !hasFailed && <Spinner styleName="xl-gutter-top" />}
    </Screen>
  )
}

function Form({ fields, mayRemove = false, ...props }: EntryFormProps & { fields: CmsField[]; mayRemove?: boolean }) {
  const { instanceData, texts, keptAs, values, enter, isBusy, faults, send, remove } = useWriting(props, fields)
  const { isCopying } = useFilePicker(keptAs)
  const { removeButton } = props.style

  const renderField = (field: CmsField) => {
    const { key, type } = field
    const change = (value: unknown) => enter(key, value)
    if (type === 'image') {
      const images = { initialImages: values[key], onInputChange: change, keptAs }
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
        onChange={value => change(type === 'select' ? plainAnswer(value) : value)}
      />
    )
  }
  if (isBusy) {
    return (
      <Screen>
        <Spinner styleName="xl-gutter-top" />
      </Screen>
    )
  }
  return (
    <Screen testID="screen.cmsForm">
      <KeyboardAwareScrollView contentContainerStyle={{ paddingTop: 10 }}>
        {fields.filter(isDrawn).map(renderField)}
        <VrelButton
          testID="button.submit"
          iconName="submit_form"
          viewStyle={{ marginVertical: 15 }}
          loading={isCopying}
          onPress={() => void send()}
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

export const CmsCreateScreen = bindStyle(ext('CmsCreateScreen'))<ScreenProps<EntryFormParams>>(EntryForm)
export const CmsEditScreen = bindStyle(ext('CmsEditScreen'))<ScreenProps<EntryFormParams>>(EntryForm)
