import { Caption, Divider, DropDownMenu, FormGroup, SectionHeader, type StyleOf, TextInput, View } from '@app/kit'
import type { AnyValue } from '@app/resources'
import type { ReactElement } from 'react'
import { Labelled, menuAsField } from 'tarvik.auth/app/fields/FieldParts'
import { VrelDatePicker } from 'tarvik.auth/app/fields/VrelDatePicker'
import { VrelCheckBox } from 'tarvik.core-ui/app/buttons/VrelCheckBox'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { type FieldType, type FormData, type FormDefinition, type FormField, fieldsOf, labelOf, optionsOf } from './form'
import { FileInput } from './inputs/FileInput'
import { ImageInput } from './inputs/ImageInput'

type Look = StyleOf<'tarvik.form-builder.FormGenerator' | 'tarvik.form-builder.FormScreen'>

interface FieldProps {
  field: FormField
  value: AnyValue
  onChange: (value: unknown) => void
  /** Rewards draw their forms with `FormGenerator`, which has limits and identifiers of its own. */
  isScreen: boolean
  style: Look
}

const keyboards = { number: 'numeric', email: 'email-address' } as const

function TextField({ field, value, onChange, isScreen, style }: FieldProps) {
  const isLong = field.type === 'multiline-text'
  const text = value === undefined ? '' : String(value)
  return (
    <>
      <Labelled label={labelOf(field)} isFilled={text !== ''}>
        <TextInput
          {...style.textInputStyle}
          testID={`${isScreen ? 'input' : 'formGenerator'}.${field.key}`}
          accessibilityLabel={labelOf(field)}
          placeholder={labelOf(field)}
          autoCorrect={false}
          returnKeyType="done"
          keyboardType={keyboards[field.type as 'email'] ?? 'default'}
          multiline={isLong}
          numberOfLines={isLong ? 6 : 1}
          value={text}
          onChangeText={onChange}
          style={{ ...style.textInputStyle, ...(isLong ? longText : { height: 55 }) }}
        />
      </Labelled>
      <Divider styleName="line" />
    </>
  )
}

/** Begins below its label. */
const longText = { height: 160, paddingTop: 20, textAlignVertical: 'top' }

const DateField = ({ field, value, onChange }: FieldProps) => (
  <>
    <Labelled label={labelOf(field)} isFilled={Boolean(value)}>
      <VrelDatePicker
        testID={`date.${field.key}`}
        accessibilityLabel={labelOf(field)}
        date={value}
        placeholder={labelOf(field)}
        onDateChange={text => onChange(text)}
      />
    </Labelled>
    <Divider styleName="line" />
  </>
)

const SelectField = ({ field, value, onChange }: FieldProps) => (
  <>
    <Labelled label={labelOf(field)} isFilled={field.show_title !== false}>
      <DropDownMenu
        styleName="horizontal"
        testID={`select.${field.key}`}
        style={menuAsField}
        accessibilityLabel={`${labelOf(field)} ${value?.name ?? ''}`}
        options={optionsOf(field)}
        // What was chosen may have another name by now, in another language.
        selected={optionsOf(field).find(({ key }) => key === value?.key) ?? value ?? optionsOf(field)[0]}
        titleKey="name"
        valueKey="key"
        onSelect={onChange}
      />
    </Labelled>
    <Divider styleName="line" />
  </>
)

const CheckBoxField = ({ field, value, onChange, style }: FieldProps) => (
  <View>
    <FormGroup>
      <Caption>{labelOf(field)}</Caption>
    </FormGroup>
    <View styleName="horizontal v-center md-gutter-horizontal md-gutter-bottom">
      <VrelCheckBox
        testID={`checkbox.${field.key}`}
        accessibilityLabel={labelOf(field)}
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

/** These inputs read their value once: emptied from outside, after it was sent, they begin anew. */
const beginning = (value: unknown) => (value === undefined ? 'empty' : 'filled')

const ImageField = ({ field, value, onChange, isScreen }: FieldProps) => (
  <ImageInput
    key={beginning(value)}
    placeHolderText={labelOf(field)}
    initialImages={value}
    onInputChange={onChange}
    {...(isScreen && { description: field.description, limit: field.limit ?? 5, sizeLimit: field.size_limit ?? 1 })}
  />
)

const FileField = ({ field, value, onChange }: FieldProps) => (
  <FileInput
    key={beginning(value)}
    placeHolderText={labelOf(field)}
    initialFiles={value}
    description={field.description}
    limit={field.limit || 5}
    sizeLimit={field.size_limit || 10}
    fileTypes={field.file_types}
    onInputChange={onChange}
  />
)

const inputs: Record<FieldType, (props: FieldProps) => ReactElement> = {
  text: TextField,
  'multiline-text': TextField,
  number: TextField,
  email: TextField,
  date: DateField,
  select: SelectField,
  checkbox: CheckBoxField,
  image: ImageField,
  file: FileField,
}

interface FormSectionsProps {
  definition?: FormDefinition
  data: FormData
  onChange: (key: string, value: unknown) => void
  isScreen?: boolean
  style: Look
}

/** The inputs of a form, section by section. Fields of a kind that the app does not know are left out. */
export const FormSections = ({ definition, data, onChange, isScreen = false, style }: FormSectionsProps) =>
  (definition?.sections ?? []).map((section, sectionIndex) => (
    <View key={`${sectionIndex}${section?.name}`}>
      {Boolean(section?.name) && <SectionHeader styleName="lg-gutter-top">{section.name}</SectionHeader>}
      {fieldsOf({ sections: [section] }).map((field, index) => {
        const Input = Object.hasOwn(inputs, field.type ?? '') ? inputs[field.type] : undefined
        const change = (value: unknown) => onChange(field.key, value)
        return (
          Input && (
            <Input key={`${index}${field.key}`} {...{ field, isScreen, style }} value={data[field.key]} onChange={change} />
          )
        )
      })}
    </View>
  ))
