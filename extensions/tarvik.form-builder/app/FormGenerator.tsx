import { bindStyle, type Styled, View } from '@app/kit'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { type Ref, useEffect, useImperativeHandle, useMemo, useRef } from 'react'
import { useTyped } from 'tarvik.auth/app/fields/useTyped'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { FormSections } from './FormSections'
import { type AppForm, currentData, type FormAnswers } from './form'
import { useFilePicker } from './inputs/useFilePicker'
import { ext } from './names'
import { useFormCheck } from './useFormCheck'

interface FormGeneratorProps {
  form?: AppForm
  /**
   * Called with all values, when the form opens and after each change. Called with undefined while the phone is copying a photo or
   * file, so that the form can't be sent without it.
   */
  onFormChange: (data?: FormAnswers) => void
  user?: object
  /** `useTyped` keeps the values under this key. The screen deletes them after sending. */
  keptAs?: string
  /** Receives a function for the screen's button. It returns whether the form may be sent. If not, it shows the reason. */
  check?: Ref<() => boolean>
}

type Props = FormGeneratorProps & Styled<'tarvik.form-builder.FormGenerator'>

function Generator({ form, onFormChange, user: given, keptAs = `form ${form?.id}`, check: checkRef, style }: Props) {
  const profile = useSelector(getUser)
  const { typed, type } = useTyped<FormAnswers>(keptAs)
  const user = given ?? profile
  const data = useMemo(() => currentData(form, user, typed), [form, user, typed])
  const latest = useRef(onFormChange)
  latest.current = onFormChange
  const { isCopying } = useFilePicker(keptAs)
  useEffect(() => latest.current(isCopying ? undefined : data), [data, isCopying])
  const { faults, check, unmark } = useFormCheck()
  useImperativeHandle(checkRef, () => () => check(data, form?.form_definition ?? {}))
  if (!form || !Object.keys(form).length) return null
  const change = (key: string, value: unknown) => {
    if (!key || typeof key !== 'string') return
    type({ [key]: value })
    unmark(key)
  }
  return (
    <View>
      {Boolean(form.description) && <VrelHtml html={form.description!} />}
      <FormSections definition={form.form_definition} {...{ data, faults, keptAs, style }} onChange={change} />
    </View>
  )
}

/** Draws a form's fields inside another screen, which sends the values itself. */
export const FormGenerator = bindStyle(ext('FormGenerator'))(Generator)
