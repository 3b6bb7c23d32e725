import { isMotionReduced } from '@app/device/reduced-motion'
import { LINEHEIGHT_FACTOR, textScale, View, variable } from '@app/kit'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { getStore } from 'brivola.redux/app/store'
import { useEffect, useRef, useState } from 'react'
import { Animated } from 'react-native'
import { t } from '../../texts'
import { FlowTextInput, type TextInputProps } from '../fields/FlowTextInput'
import type { LoginFlowFieldSettings } from '../form/flowForm'
import { selectEmailAuthEnabled, selectPhoneAuthStatus } from '../screens/selectScreens'
import { useFlowScreen, useIdentifierCheck } from '../step'
import { getUserFieldTranslation } from '../texts'
import { CallingCode } from './CallingCode'

interface IdentifierInputProps extends TextInputProps {
  wrapperStyle?: object
  callingCodeProps?: object
  disablePhoneNumberInput?: boolean
}

/** Whether the field accepts an email address, a phone number, or both. */
type Mode = 'identifierEmail' | 'identifierPhoneNumber' | 'identifier'

function readMode(disablePhoneNumberInput: boolean): Mode | undefined {
  const state = getStore().getState()
  const takesPhone = selectPhoneAuthStatus(state).enabled && !disablePhoneNumberInput
  if (!selectEmailAuthEnabled(state)) return takesPhone ? 'identifierPhoneNumber' : undefined
  return takesPhone ? 'identifier' : 'identifierEmail'
}

const rules: Partial<Record<Mode, () => LoginFlowFieldSettings['validators']>> = {
  identifierEmail: () => ({
    email: true,
    error_title: t('errorTitles.badEmailAddress'),
    error_message: t('errorMessages.badEmailAddress'),
  }),
  identifierPhoneNumber: () => ({
    phone_number: true,
    error_title: t('errorTitles.badPhoneNumber'),
    error_message: t('errorMessages.badPhoneNumber'),
  }),
}

/** A text that consists only of digits is a phone number in the country that is shown beside it. */
const isPhoneEntry = (text: string) => /^\d+$/.test(text)

const lastEmail = () => AsyncStorageUtils.getCachedItem<{ email?: string }>('USER_DATA')?.email ?? ''

const SLIDE_MS = 200

/** Returns an animated value. It moves to 1 when the text becomes a phone number, and back to 0 when it no longer is one. */
function useProgress(isPhone: boolean) {
  const [progress] = useState(() => new Animated.Value(isPhone ? 1 : 0))
  const last = useRef(isPhone)
  useEffect(() => {
    if (last.current === isPhone) return
    last.current = isPhone
    const duration = isMotionReduced() ? 0 : SLIDE_MS
    Animated.timing(progress, { toValue: isPhone ? 1 : 0, duration, useNativeDriver: false }).start()
  }, [isPhone, progress])
  return progress
}

const CODE_WIDTH = 50
const WIDTH_OF_DIGIT = 10
const codePlace = { position: 'absolute', left: 0, height: 38, justifyContent: 'center' } as const

/** Asks for an email address or a phone number. As soon as the text is a number, the country's calling code slides in. */
export function IdentifierInput({
  wrapperStyle,
  callingCodeProps,
  disablePhoneNumberInput = false,
  ...props
}: IdentifierInputProps) {
  const [mode] = useState(() => readMode(disablePhoneNumberInput))
  const { form } = useFlowScreen()
  const { isBusy } = useIdentifierCheck()
  const [text, setText] = useState(() => form.state().values.identifier || (mode === 'identifierEmail' ? lastEmail() : ''))
  const [callingCode, setCallingCode] = useState('')
  const isPhone = mode === 'identifierPhoneNumber' || (mode === 'identifier' && isPhoneEntry(text))
  const progress = useProgress(isPhone)

  useEffect(() => {
    if (!mode) console.warn('Customers can sign in neither by e-mail nor by phone, so the input for both is hidden.')
    return form.addField('identifier', { settings: { required: true, validators: mode && rules[mode]?.() } })
  }, [form, mode])
  useEffect(() => {
    const identifier = isPhoneEntry(text) ? `+${callingCode}${text}` : text
    if (identifier === form.state().values.identifier) return
    // Removes the email address and password of the previous identifier.
    form.forget('email', 'password')
    form.enter({ identifier })
  }, [form, text, callingCode])
  // Forgets the password when this step closes, because somebody else may sign in next.
  useEffect(() => () => form.forget('password'), [form])

  if (!mode) return null
  const label = `${getUserFieldTranslation(mode)}*`
  const top = (props.label ?? label) ? variable('text.fontSize') * LINEHEIGHT_FACTOR : 0
  const indent = (CODE_WIDTH + WIDTH_OF_DIGIT * callingCode.length) * textScale()
  const shift = (from: number, to: number) => progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] })
  return (
    <View style={wrapperStyle}>
      <Animated.View style={{ marginLeft: shift(0, indent) }}>
        <FlowTextInput
          autoFocus
          errorField="identifier"
          type="identifier"
          accessibilityLabel={label}
          label={label}
          placeholder={getUserFieldTranslation(mode, 'placeholders')}
          editable={!isBusy}
          {...props}
          value={text}
          onChangeText={setText}
        />
      </Animated.View>
      {mode !== 'identifierEmail' && (
        <Animated.View
          pointerEvents={isPhone ? 'auto' : 'none'}
          aria-hidden={!isPhone}
          style={{ ...codePlace, top, opacity: progress, transform: [{ translateX: shift(-10, 0) }] }}
        >
          <CallingCode {...callingCodeProps} isDisabled={!isPhone || isBusy} onChange={setCallingCode} />
        </Animated.View>
      )}
    </View>
  )
}
