import { Text, View, variable } from '@app/kit'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { t } from '../../texts'

interface BoxProps {
  vertical?: boolean
  horizontal?: boolean
  vCenter?: boolean
  hCenter?: boolean
  styleName?: string
  style?: object
  testID?: string
  children?: ReactNode
}

/** Holds other components, one below the other unless it says otherwise. */
export function Box({ vertical, horizontal, vCenter, hCenter, styleName = '', style, testID, children }: BoxProps) {
  const direction = horizontal && !vertical ? 'horizontal' : 'vertical'
  const names = [styleName, direction, vCenter && 'v-center', hCenter && 'h-center'].filter(Boolean).join(' ')
  return (
    <View testID={testID} styleName={names} style={style}>
      {children}
    </View>
  )
}

const gutters = { sm: 'smallGutter', md: 'mediumGutter', lg: 'largeGutter' }

interface DividerProps {
  size?: keyof typeof gutters
  dividerText?: string
}

/** "Or", between two ways of doing the same; without a text only the space between them. */
export function Divider({ size = 'md', dividerText = t('loginFlow.separatorText') }: DividerProps) {
  const line = { flex: 1, height: StyleSheet.hairlineWidth, backgroundColor: variable('text.color'), opacity: 0.3 }
  return (
    <View styleName="horizontal v-center" style={{ marginVertical: variable(gutters[size] ?? gutters.md) }}>
      {dividerText !== '' && (
        <>
          <View style={line} />
          <Text style={{ fontSize: 13, opacity: 0.7, marginHorizontal: variable('smallGutter') }}>{dividerText}</Text>
          <View style={line} />
        </>
      )}
    </View>
  )
}
