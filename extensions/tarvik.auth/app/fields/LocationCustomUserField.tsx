import { Caption, Divider, FormGroup } from '@app/kit'
import { useState } from 'react'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import type { CustomUserField } from '../state/types'
import { getPlacePicker } from './hasInput'

export interface ChosenPlace {
  name: string
  id: number | string
  logo?: string
  value: number | string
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

/** Lets customers choose one of the client's places. Without the extension that knows them there is no field. */
export function LocationCustomUserField({
  customUserField,
  value,
  setCustomUserFieldValue,
  ...props
}: LocationCustomUserFieldProps) {
  const [Picker] = useState(getPlacePicker)
  const { shop_category_id: category, description } = customUserField.metadata ?? {}
  if (!category || !Picker) return null
  return (
    <>
      <FormGroup style={props.formGroupStyle}>
        {Boolean(props.label?.trim()) && <Caption style={props.captionStyle}>{props.label}</Caption>}
        {Boolean(description) && <VrelHtml {...props.htmlDescriptionProps} html={description!} />}
        <Picker
          testID={props.testID}
          style={props.style}
          placeholder={props.placeholder}
          selectedShop={value}
          queryParams={{ category }}
          onShopSelect={({ id, name, logo }: ChosenPlace) =>
            setCustomUserFieldValue(customUserField.key, { name, id, logo, value: id })
          }
        />
      </FormGroup>
      <Divider styleName="line" />
    </>
  )
}
