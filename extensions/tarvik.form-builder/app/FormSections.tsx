import { Caption, FormGroup, SectionHeader, type StyleOf, View } from '@app/kit'
import type { AnyValue } from '@app/resources'
import type { ReactElement } from 'react'
import { shownDate } from 'tarvik.auth/app/fields/dates'
import type { Choice } from 'tarvik.auth/app/fields/Field'
import { FieldEnd, FieldInput } from 'tarvik.auth/app/fields/FieldInput'
import type { FieldError } from 'tarvik.auth/app/fields/useFaults'
import { VrelCheckBox } from 'tarvik.core-ui/app/buttons/VrelCheckBox'
import { decodeHtmlEntities } from 'tarvik.vrelmont/app/texts/formats'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import {
  type FieldType,
  type FormAnswers,
  type FormDefinition,
  type FormField,
  fieldsOf,
  isDrawn,
  labelOf,
  optionsOf,
} from './form'
import { FileInput } from './inputs/FileInput'
import { ImageInput } from './inputs/ImageInput'

type Look = StyleOf<'tarvik.form-builder.FormGenerator' | 'tarvik.form-builder.FormScreen'>

interface FieldProps {
  field: FormField
  value: AnyValue
  onChange: (value: unknown) => void
  /** The reason why the value is rejected. */
  error?: FieldError
  /** False if the form is part of another screen, such as a reward's page. */
  isScreen: boolean
  keptAs?: string
  style: Look
}

const enteredTypes = {
  text: 'text',
  'multiline-text': 'longText',
  number: 'number',
  email: 'email',
  date: 'date',
  select: 'select',
} as const
type EnteredType = keyof typeof enteredTypes

/** Returns the value to store in the form: a date as displayed, and a chosen option as a whole record. */
function formValue(field: FormField, entered: unknown): unknown {
  if (field.type === 'date') return shownDate(entered)
  return field.type === 'select' ? optionsOf(field).find(({ key }) => key === (entered as Choice).value) : entered
}

/** Draws a field with the same inputs as all other forms of the app. */
function EnteredField({ field, value, onChange, error, isScreen, style }: FieldProps) {
  const type = enteredTypes[field.type as EnteredType]
  const isChosen = type === 'date' || type === 'select'
  return (
    <FieldInput
      field={{
        type,
        label: labelOf(field),
        keepsLabel: type !== 'select' || field.show_title !== false,
        testID: `${isChosen ? type : isScreen ? 'input' : 'formGenerator'}.${field.key}`,
        options: optionsOf(field).map(({ key, name }) => ({ title: name, value: key })),
      }}
      value={type === 'select' ? value?.key : value}
      error={error}
      onChange={entered => onChange(formValue(field, entered))}
      style={{ textInputStyle: style.textInputStyle }}
    />
  )
}

/** Returns the words of an HTML text. Without the spaces, the last word of a paragraph would join the next one's first. */
const wordsOf = (html: string) => decodeHtmlEntities(html.replace(/<\/p>|<br[^>]*>/g, ' ').replace(/<[^>]*>/g, '')).trim()

const CheckBoxField = ({ field, value, onChange, style }: FieldProps) => (
  <View>
    <FormGroup>
      <Caption>{labelOf(field)}</Caption>
    </FormGroup>
    <View styleName="horizontal v-center md-gutter-horizontal md-gutter-bottom">
      <VrelCheckBox
        testID={`checkbox.${field.key}`}
        // The description often says what customers agree to.
        accessibilityLabel={[labelOf(field), wordsOf(field.description ?? '')].filter(Boolean).join(': ')}
        checked={Boolean(value)}
        style={style.checkBox}
        onChange={onChange}
      />
      <View style={{ flex: 1, marginLeft: 12 }}>
        {Boolean(field.description) && (
          <VrelHtml html={field.description!} styleName="" customTagStyles={{ a: style.modalLinkText, p: style.modalText }} />
        )}
      </View>
    </View>
  </View>
)

const ImageField = ({ field, value, onChange, isScreen, keptAs }: FieldProps) => (
  <ImageInput
    placeHolderText={labelOf(field)}
    initialImages={value}
    keptAs={keptAs}
    onInputChange={onChange}
    {...(isScreen && { description: field.description, limit: field.limit ?? 5, sizeLimit: field.size_limit ?? 1 })}
  />
)

const FileField = ({ field, value, onChange, keptAs }: FieldProps) => (
  <FileInput
    placeHolderText={labelOf(field)}
    initialFiles={value}
    description={field.description}
    limit={field.limit || 5}
    sizeLimit={field.size_limit || 10}
    fileTypes={field.file_types}
    keptAs={keptAs}
    onInputChange={onChange}
  />
)

const ownInputs: Record<Exclude<FieldType, EnteredType>, (props: FieldProps) => ReactElement> = {
  checkbox: CheckBoxField,
  image: ImageField,
  file: FileField,
}

function Input(props: FieldProps) {
  const { field, error } = props
  const Own = Object.hasOwn(ownInputs, field.type) && ownInputs[field.type as 'image']
  if (!Own) return <EnteredField {...props} />
  return (
    <>
      <Own {...props} />
      <FieldEnd name={labelOf(field)} error={error} />
    </>
  )
}

interface FormSectionsProps {
  definition?: FormDefinition
  data: FormAnswers
  onChange: (key: string, value: unknown) => void
  /** Errors by field key. */
  faults?: Partial<Record<string, FieldError>>
  isScreen?: boolean
  /** The key of the form's values: see `useTyped`. */
  keptAs?: string
  style: Look
}

export const FormSections = ({ definition, data, onChange, faults = {}, isScreen = false, keptAs, style }: FormSectionsProps) =>
  (definition?.sections ?? []).map((section, sectionIndex) => (
    <View key={`${sectionIndex}${section?.name}`}>
      {Boolean(section?.name) && <SectionHeader styleName="lg-gutter-top">{section.name}</SectionHeader>}
      {fieldsOf({ sections: [section] })
        .filter(isDrawn)
        .map((field, index) => (
          <Input
            key={`${index}${field.key}`}
            {...{ field, isScreen, keptAs, style }}
            value={data[field.key]}
            error={faults[field.key]}
            onChange={value => onChange(field.key, value)}
          />
        ))}
    </View>
  ))
