import { Caption, MarkedPlace, readableOn, Text, textScale, View, variable } from '@app/kit'
import type { ReactNode } from 'react'
import { useWindowDimensions } from 'react-native'
import type { Mark } from './useFaults'

interface LabelledProps {
  label: string
  isFilled: boolean
  /** Where the field's text begins elsewhere than in the usual ones. */
  style?: object
  children: ReactNode
}

/** The room above what was entered is enough for letters a little larger than usual. */
const MOST_INSIDE = 1.2

/**
 * A filled field has lost its placeholder: its label stands above what was entered, inside the field, so that nothing moves. Large
 * letters get a line of their own, which is kept free until then.
 */
export function Labelled({ label, isFilled, style, children }: LabelledProps) {
  const isInside = textScale() <= MOST_INSIDE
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

/** Somewhat more than most letters take. */
const LETTER_WIDTH = 9.5
const MARGINS = 40

/** Tells whether a field shows only the beginning of a text. Forms are as wide as the window. */
export function useIsTooLong() {
  const { width } = useWindowDimensions()
  return (text = '') => text.length * LETTER_WIDTH * textScale() > width - MARGINS
}

/** A name that is too long for its field, above it. */
export const LongName = ({ style, children }: Pick<LabelledProps, 'style' | 'children'>) => (
  <Text aria-hidden style={{ marginHorizontal: 15, marginTop: 14, marginBottom: 4, ...style }}>
    {children}
  </Text>
)

const labelPlace = { position: 'absolute', top: 3, left: 15, right: 15 }
const labelLine = { left: 15, marginRight: 15, marginTop: 6 }
const labelText = { fontSize: 11, lineHeight: 14 }

interface FaultProps {
  fault?: Mark
  /** Of the field. */
  name?: string
  style?: object
}

/** A menu between text fields looks like one of them. */
export const menuAsField = {
  horizontalContainer: { height: 'auto', minHeight: 55 },
  selectedOption: { width: '100%', justifyContent: 'space-between' },
}

/** What is wrong with a field, below it. */
export function Fault({ fault, name, style }: FaultProps) {
  if (!fault) return null
  const color = readableOn(variable('backgroundColor'), variable('errorColor'), variable('text.color'))
  return (
    <MarkedPlace mark={fault} name={name}>
      <Text accessibilityRole="alert" style={{ color, fontSize: 13, lineHeight: 17, marginTop: 6, ...style }}>
        {fault.message}
      </Text>
    </MarkedPlace>
  )
}
