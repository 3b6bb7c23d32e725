import { getFontStyles, LINEHEIGHT_FACTOR, Text, View, variable, withAlpha } from '@app/kit'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Fault } from '../../fields/FieldParts'
import type { FieldError } from '../../fields/useFaults'
import { useFault } from '../form/useField'

interface InputLabelProps {
  label?: string
  labelTextStyle?: { fontFamily?: string; fontWeight?: string; [property: string]: unknown }
  testID?: string
}

export function InputLabel({ label = '', labelTextStyle = {}, testID = '', ...props }: InputLabelProps) {
  if (!label) return null
  const { fontFamily, fontWeight } = labelTextStyle
  return (
    <Text {...props} testID={testID} style={{ ...labelTextStyle, ...getFontStyles(fontFamily, fontWeight) }}>
      {label}
    </Text>
  )
}

/** Returns the styles of inputs that open a list or a calendar. */
export function fieldLook(fault?: FieldError) {
  const { color, fontSize } = variable('text') ?? {}
  return {
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      minHeight: 38,
      paddingVertical: variable('smallGutter'),
      borderBottomWidth: fault ? 2 : StyleSheet.hairlineWidth,
      borderBottomColor: variable(fault ? 'errorColor' : 'lineColor'),
    },
    text: { color, lineHeight: fontSize * LINEHEIGHT_FACTOR, flexShrink: 1 },
    placeholder: { color: withAlpha(color, 0.5) },
  }
}

export interface FieldProps {
  name?: string
  label?: string
  labelProps?: InputLabelProps
  containerStyle?: object
  testID?: string
}

/** Shows an input with its label above and its error below. */
export function FieldFrame({ name, label, labelProps, containerStyle, children }: FieldProps & { children: ReactNode }) {
  const fault = useFault(name)
  return (
    <View style={containerStyle}>
      <InputLabel label={label} {...labelProps} />
      {children}
      <Fault fault={fault} name={label} />
    </View>
  )
}
