import { getFontStyles, KeyboardAwareScrollView, Spinner, Text, View, variable } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { useSelector } from 'brivola.redux/app/state'
import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { t } from '../texts'
import { type ActionData, useButtonAction } from './buttons/useButtonAction'
import { useIsResting } from './step'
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

/** Scrolls what stands in it, and keeps the field that is typed in above the keyboard. */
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

/** High enough for a thumb. */
const touchArea = { paddingVertical: 8 }

/** A text that does something when it is pressed. */
export function Link({ text, translationKey = '', actionType, actionData, textStyle = {}, containerStyle }: LinkProps) {
  const isResting = useIsResting()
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
        style={{ ...look, opacity: isResting ? 0.8 : 1 }}
        onPress={isResting ? undefined : run}
      >
        {label}
      </Text>
      {isBusy && <Spinner style={{ size: 'small', marginLeft: 5 }} />}
    </View>
  )
}

/** The client's statement about the accessibility of his app; nothing when he has none. */
export function AccessibilityStatementLink({ actionData, ...props }: LinkProps) {
  const statement = useSelector(state => getVrelSettings(state, 'auth')?.accessibility_statement_file)
  const url = actionData?.params?.url || statement
  const title = t('loginFlow.accessibilityStatementLinkText')
  return url ? <Link {...props} actionData={{ ...actionData, params: { title, ...actionData?.params, url } }} /> : null
}
