import { Text, TouchableOpacity, View } from '@app/kit'
import type { ReactNode } from 'react'

interface BadgeProps {
  value?: string | number
  children?: ReactNode
  /** Takes the badge's place. */
  element?: ReactNode
  onPress?: () => void
  containerStyle?: object
  textStyle?: object
  wrapperStyle?: object
  [viewProp: string]: unknown
}

const pill = {
  borderRadius: 20,
  paddingHorizontal: 12,
  paddingVertical: 3,
  backgroundColor: 'lightgrey',
  alignItems: 'center',
  justifyContent: 'center',
}

/** A short value on a coloured pill. */
export function Badge({ value, children, element, onPress, containerStyle, textStyle, wrapperStyle, ...props }: BadgeProps) {
  if (element) return <>{element}</>
  if (children && value !== undefined) console.warn('Badge can only contain either child element or value')
  const Container = onPress ? TouchableOpacity : View
  return (
    <View style={{ flexDirection: 'row', ...wrapperStyle }}>
      <Container {...props} {...(onPress && { accessibilityRole: 'button', onPress })} style={{ ...pill, ...containerStyle }}>
        {children ?? <Text style={{ fontSize: 14, color: 'white', ...textStyle }}>{value}</Text>}
      </Container>
    </View>
  )
}
