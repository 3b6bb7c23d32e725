import { bindStyle, type Styled, View } from '@app/kit'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { useEffect, useRef, useState } from 'react'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { FormSections } from './FormSections'
import { type AppForm, type FormData, initialData } from './form'
import { ext } from './names'

interface FormGeneratorProps {
  form?: AppForm
  /** Gets everything entered after each change, and once at the start. */
  onFormChange: (data: FormData) => void
  user?: object
}

function Generator({ form, onFormChange, user: given, style }: FormGeneratorProps & Styled<'tarvik.form-builder.FormGenerator'>) {
  const profile = useSelector(getUser)
  const [data, setData] = useState(() => initialData(form, given ?? profile))
  const latest = useRef(onFormChange)
  latest.current = onFormChange
  useEffect(() => latest.current(data), [data])
  if (!form || !Object.keys(form).length) return null
  const change = (key: string, value: unknown) => {
    if (key && typeof key === 'string') setData(current => ({ ...current, [key]: value }))
  }
  return (
    <View>
      {Boolean(form.description) && <VrelHtml html={form.description!} />}
      <FormSections definition={form.form_definition} data={data} onChange={change} style={style} />
    </View>
  )
}

/** The inputs of a form inside another screen, which sends what was entered. */
export const FormGenerator = bindStyle(ext('FormGenerator'))(Generator)
