import { getFontStyles, KeyboardAwareScrollView, Spinner, Text, View, variable } from '@app/kit'
import { useSelector } from 'brivola.redux/app/state'
import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { getDocuments } from '../terms/documents'
import { t } from '../texts'
import { type ActionData, useButtonAction } from './buttons/useButtonAction'
import { useIsLocked } from './step'
import { getTranslation } from './texts'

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

/** Arranges components below each other, or side by side if `horizontal`. */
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

/** Separates two alternatives with the word "or". If the text is empty, there is only a gap. */
export function FlowDivider({ size = 'md', dividerText = t('loginFlow.separatorText') }: DividerProps) {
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

type Props = ComponentProps<typeof KeyboardAwareScrollView> &
  Record<'openBottomSheet' | 'closeBottomSheet' | 'isEditMode', unknown>

/** Scrolls its content, and keeps the focused field above the on-screen keyboard. */
export const FlowScrollView = ({ openBottomSheet, closeBottomSheet, isEditMode, ...props }: Props) => (
  <KeyboardAwareScrollView {...props} />
)

export interface LinkProps {
  text?: string
  translationKey?: string
  actionType: string
  actionData?: ActionData
  textStyle?: { fontFamily?: string; fontWeight?: string; [property: string]: unknown }
  containerStyle?: object
}

/** Makes the link high enough for a thumb. */
const touchArea = { paddingVertical: 8 }

/** A text that runs an action when it is pressed. */
export function Link({ text, translationKey = '', actionType, actionData, textStyle = {}, containerStyle }: LinkProps) {
  const isLocked = useIsLocked()
  const { run, isBusy } = useButtonAction(actionType, actionData)
  const label = text || getTranslation(translationKey)
  if (!label) {
    console.warn('Link can not be shown without text. Make sure that text prop is provided!')
    return null
  }
  const look = {
    ...touchArea,
    textDecorationLine: 'underline',
    ...textStyle,
    ...getFontStyles(textStyle.fontFamily, textStyle.fontWeight),
  }
  return (
    <View styleName="horizontal v-center" style={containerStyle}>
      <Text
        accessibilityRole="link"
        accessibilityLabel={label}
        style={{ ...look, opacity: isLocked ? 0.8 : 1 }}
        onPress={isLocked ? undefined : run}
      >
        {label}
      </Text>
      {isBusy && <Spinner style={{ size: 'small', marginLeft: 5 }} />}
    </View>
  )
}

/** Opens the client's accessibility statement. Hidden if there is none. */
export function AccessibilityStatementLink({ actionData, ...props }: LinkProps) {
  const statement = useSelector(state => getDocuments(state).accessibility)
  const url = actionData?.params?.url || statement
  const title = t('loginFlow.accessibilityStatementLinkText')
  return url ? <Link {...props} actionData={{ ...actionData, params: { title, ...actionData?.params, url } }} /> : null
}
