import { Spinner, Text, View } from '@app/kit'
import { useSelector } from 'brivola.redux/app/state'
import { getFontStyles } from 'tarvik.vethora/app/fonts/getFontStyles'
import { INTERNAL_FORM_STATUS_KEY, useForm } from '../../fields/formState'
import { getVrelSettings } from '../../state/selectors'
import { type ActionData, useButtonAction } from '../buttons/useButtonAction'
import { getTranslation } from '../texts'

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
  const form = useForm()
  const isProcessing = form[INTERNAL_FORM_STATUS_KEY]?.processing ?? false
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
        style={{ ...look, opacity: isProcessing ? 0.8 : 1 }}
        onPress={() => isProcessing || run({ formData: form })}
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
  return url ? <Link {...props} actionData={{ ...actionData, params: { ...actionData?.params, url } }} /> : null
}
