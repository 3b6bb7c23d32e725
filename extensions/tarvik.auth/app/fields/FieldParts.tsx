import { Caption, FormError, readableOn, Text, textScale, View, variable } from '@app/kit'
import type { ReactNode } from 'react'
import { useWindowDimensions } from 'react-native'
import type { FieldError } from './useFaults'

interface LabelledProps {
  label: string
  isFilled: boolean
  /** Moves the label if the field's text doesn't start at the usual place. */
  style?: object
  children: ReactNode
}

/** The largest font scale at which the label fits into the field, above the text. */
const MAX_SCALE_INSIDE = 1.2

/**
 * Shows a field's label once the field is filled and the placeholder is gone. The label is inside the field or, with large fonts,
 * above it. Its space is always reserved, so that nothing moves.
 */
export function Labelled({ label, isFilled, style, children }: LabelledProps) {
  const isInside = textScale() <= MAX_SCALE_INSIDE
  const text = (
    <Caption numberOfLines={1} style={labelText}>
      {label}
    </Caption>
  )
  return (
    <View>
      {!isInside && (
        <View aria-hidden style={{ ...labelLine, ...style, opacity: isFilled ? 1 : 0 }}>
          {text}
        </View>
      )}
      {children}
      {isInside && isFilled && (
        <View pointerEvents="none" aria-hidden style={{ ...labelPlace, ...style }}>
          {text}
        </View>
      )}
    </View>
  )
}

/** Estimated width of a letter at the normal font size. Most letters are slightly narrower. */
const LETTER_WIDTH = 9.5
const MARGINS = 40

/** Returns a function that checks whether a text is too long for a field. Assumes that forms are as wide as the window. */
export function useIsTooLong() {
  const { width } = useWindowDimensions()
  return (text = '') => text.length * LETTER_WIDTH * textScale() > width - MARGINS
}

/** Shows a field's name above the field. For names that are too long to fit inside. */
export const LongName = ({ style, children }: Pick<LabelledProps, 'style' | 'children'>) => (
  <Text aria-hidden style={{ marginHorizontal: 15, marginTop: 14, marginBottom: 4, ...style }}>
    {children}
  </Text>
)

const labelPlace = { position: 'absolute', top: 3, left: 15, right: 15 }
const labelLine = { left: 15, marginRight: 15, marginTop: 6 }
const labelText = { fontSize: 11, lineHeight: 14 }

interface FaultProps {
  fault?: FieldError
  /** The field's name, for screen readers. */
  name?: string
  style?: object
}

/** Makes a menu look like the text fields around it. */
export const menuAsField = {
  horizontalContainer: { height: 'auto', minHeight: 55 },
  selectedOption: { width: '100%', justifyContent: 'space-between' },
}

/** Shows a field's error below the field. */
export function Fault({ fault, name, style }: FaultProps) {
  if (!fault) return null
  const color = readableOn(variable('backgroundColor'), variable('errorColor'), variable('text.color'))
  return (
    <FormError error={fault} name={name}>
      <Text accessibilityRole="alert" style={{ color, fontSize: 13, lineHeight: 17, marginTop: 6, ...style }}>
        {fault.message}
      </Text>
    </FormError>
  )
}
