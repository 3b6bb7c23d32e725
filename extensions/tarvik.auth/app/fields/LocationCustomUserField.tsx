import { Caption, Divider, FormGroup } from '@app/kit'
import type { CustomUserField } from 'brivola.application/app/customer/types'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { getPlacePicker } from './customUserFields'
import type { FieldInputProps } from './Field'

export interface ChosenPlace {
  name: string
  id: number | string
  logo?: string
  value: number | string
}

/** Lets the customer choose one of the client's places from the field's category. */
export function PlaceField({ field, value, onChange, style }: FieldInputProps<ChosenPlace> & { style?: object }) {
  const Picker = getPlacePicker()
  if (!Picker) return null
  return (
    <Picker
      testID={field.testID}
      style={style}
      accessibilityLabel={field.label}
      placeholder={field.placeholder ?? field.label}
      selectedShop={value}
      queryParams={{ category: field.category }}
      onShopSelect={({ id, name, logo }: ChosenPlace) => onChange({ name, id, logo, value: id })}
    />
  )
}

interface LocationCustomUserFieldProps {
  customUserField: CustomUserField
  value?: ChosenPlace
  setCustomUserFieldValue: (key: string, place: ChosenPlace) => void
  placeholder?: string
  label?: string
  style?: object
  captionStyle?: object
  formGroupStyle?: object
  htmlDescriptionProps?: object
  testID?: string
}

/** A `PlaceField` with a caption and a description. */
export function LocationCustomUserField(props: LocationCustomUserFieldProps) {
  const { customUserField, value, setCustomUserFieldValue, placeholder, label = '', testID, style } = props
  const { shop_category_id: category, description } = customUserField.metadata ?? {}
  if (!category || !getPlacePicker()) return null
  return (
    <>
      <FormGroup style={props.formGroupStyle}>
        {label.trim() !== '' && <Caption style={props.captionStyle}>{label}</Caption>}
        {Boolean(description) && <VrelHtml {...props.htmlDescriptionProps} html={description!} />}
        <PlaceField
          field={{ type: 'location', label, placeholder, category, testID }}
          value={value}
          onChange={place => setCustomUserFieldValue(customUserField.key, place)}
          style={style}
        />
      </FormGroup>
      <Divider styleName="line" />
    </>
  )
}
