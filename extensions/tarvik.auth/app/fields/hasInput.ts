import { getExtension } from '@app/framework'
import type { ComponentType } from 'react'
import type { CustomUserField } from '../state/types'

/** The field for choosing one of the client's places. An app without places has none. */
export const getPlacePicker = () =>
  getExtension<{ LocationPickerModal?: ComponentType<any> }>('tarvik.locations')?.LocationPickerModal

const typesWithInput = ['text', 'number', 'select', 'bool', 'date']

/** Whether the customer can fill the field in at all: nobody may be kept out of the app by one that no screen draws. */
export const hasInput = ({ type, metadata }: CustomUserField): boolean =>
  typesWithInput.includes(type) || (type === 'location' && Boolean(metadata?.shop_category_id && getPlacePicker()))
