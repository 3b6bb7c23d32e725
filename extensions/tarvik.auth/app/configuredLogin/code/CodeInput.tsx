import { platform } from '@app/device/platform'
import { Text, TextInput, View, variable, withAlpha } from '@app/kit'
import { number } from '@app/settings/readers'
import { useEffect, useEffectEvent, useState } from 'react'
import { CODE_LENGTH } from '../../login/useOneTimeCode'
import { t } from '../../texts'
import { type ButtonProps, FlowButton } from '../buttons/FlowButton'
import { useButtonAction } from '../buttons/useButtonAction'
import { useFormState } from '../form/useField'
import { useFlowScreen, useIsLocked } from '../step'

interface CodeInputProps {
  codeLength?: number | string
  emptyDigitPlaceholder?: string
  /** Receives the complete code. If this is set, the form doesn't store the code. */
  onCodeReceived?: (code: string) => void
  /** Receives the code after each change. If this is set, the form doesn't store the code. */
  onChange?: (code: string) => void
  style?: { container?: object; digitBox?: object; text?: object }
  testID?: string
}

const row = { flexDirection: 'row', justifyContent: 'space-between', columnGap: 6 }
/**
 * The invisible text field covers the boxes. It needs a size, or phones won't suggest the code from the SMS. On phones, it isn't
 * fully transparent: iPhones would ignore taps on it, and screen readers wouldn't find it.
 */
const opacity = platform.browser ? 0 : 0.02
const cover = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, height: '100%', opacity, minHeight: 0 }

/** Asks for a code, with one box for each digit. */
export function CodeInput({
  codeLength: configuredLength,
  emptyDigitPlaceholder = '',
  onCodeReceived,
  onChange,
  style,
  testID,
}: CodeInputProps) {
  const codeLength = number(configuredLength) ?? CODE_LENGTH
  const [localCode, setLocalCode] = useState('')
  const entered = useFormState(state => state.code.text)
  const isLocal = Boolean(onCodeReceived || onChange)
  const code = isLocal ? localCode : entered
  const [isFocused, setFocused] = useState(false)
  const { form } = useFlowScreen()
  const isLocked = useIsLocked()

  function change(digits: string) {
    setLocalCode(digits)
    const isComplete = digits.length === codeLength
    if (!isLocal) form.setCode({ text: digits, isComplete })
    onChange?.(digits)
    if (isComplete) onCodeReceived?.(digits)
  }
  const { color, fontSize } = variable('text') ?? {}
  const box = (index: number) => ({
    flexShrink: 1,
    width: 40,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: isFocused && index === Math.min(code.length, codeLength - 1) ? variable('featuredColor') : withAlpha(color, 0.5),
    ...style?.digitBox,
  })
  const digit = { fontSize: fontSize * 1.4, lineHeight: fontSize * 1.8, textAlign: 'center', ...style?.text }
  return (
    <View style={{ ...row, ...style?.container }}>
      {Array.from({ length: codeLength }, (_, index) => (
        <View key={index} aria-hidden style={box(index)}>
          <Text styleName="bold-font" style={digit}>
            {code[index] ?? emptyDigitPlaceholder}
          </Text>
        </View>
      ))}
      <TextInput
        autoFocus
        kind="oneTimeCode"
        maxLength={codeLength}
        caretHidden
        testID={testID}
        accessibilityLabel={t('loginFlow.phoneOtpScreenTitle')}
        editable={!isLocked}
        value={code}
        onChangeText={change}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={cover}
      />
    </View>
  )
}

/** Sends the code as soon as it is complete. If the server rejects it, customers can press the button to send it again. */
export function CodeVerificationButton({ actionType = 'PERFORM_CODE_SUBMISSION', actionData, ...button }: ButtonProps) {
  const { run, isBusy } = useButtonAction(actionType, actionData)
  const { isComplete } = useFormState(({ code }) => code)
  const send = useEffectEvent(() => void run())
  useEffect(() => {
    if (isComplete) send()
  }, [isComplete])
  return (
    <FlowButton
      translationKey="loginFlow.nextButtonText"
      disabled={!isComplete}
      loading={isBusy}
      {...button}
      onPress={button.onPress ?? run}
    />
  )
}
