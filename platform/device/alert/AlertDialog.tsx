import { dialogStyles } from '@app/device/dialog-look'
import { Text } from '@app/device/dialog-look/Text'
import { Pressable } from '@app/device/double-tap'
import { Modal } from '@app/device/modal'
import { Backdrop } from '@app/device/modal/Backdrop'
import { platform } from '@app/device/platform'
import { type KeyboardEvent, useEffect, useId, useReducer, useRef, useState } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import type { OpenAlert } from './queue'
import type { AlertButton } from './types'

type Props = { alert: OpenAlert; onClose(button?: AlertButton): void }

/**
 * Returns whether the buttons are short enough to be side by side. German labels often need a row of their own. So do all labels if
 * the customer has zoomed the page in the browser, because the window is then narrower than a phone.
 */
function fitsOneRow(buttons: AlertButton[], width: number, fontSize: number): boolean {
  return width >= 320 && buttons.length === 2 && buttons.every(button => button.text.length * fontSize <= 11 * 16)
}

/** Returns the button that gets the keyboard focus, so that Enter presses it. */
function mainButton(buttons: AlertButton[]): AlertButton {
  return buttons.find(button => button.isPreferred) ?? buttons.findLast(button => button.style !== 'cancel') ?? buttons[0]
}

/** Returns the button that counts as pressed if the customer uses the back button. */
const cancelButton = ({ buttons }: OpenAlert): AlertButton | undefined =>
  buttons.find(({ style }) => style === 'cancel') ?? (buttons.length === 1 ? buttons[0] : undefined)

/**
 * A new alert ignores presses for this time. Otherwise, a double tap on the button that opened the alert could answer it unread. Some
 * people take half a second between both taps.
 */
const IGNORE_PRESSES_MS = 600

/**
 * An alert can appear while the customer types. It ignores Enter and the space bar until they have paused for this time, so that the
 * next space doesn't press a button.
 */
const TYPING_PAUSE_MS = 1000

/** Returns whether the customer is in a text field. It may belong to a web page inside the app. */
const isInField = () => platform.browser && Boolean(document.activeElement?.matches('input, textarea, iframe'))

function usePressGuard() {
  const [isOver, setOver] = useState(false)
  const [typing] = useState(() => ({ lastAt: isInField() ? Date.now() : 0 }))
  useEffect(() => {
    const timer = setTimeout(() => setOver(true), IGNORE_PRESSES_MS)
    return () => clearTimeout(timer)
  }, [])
  const onKeyDownCapture = (event: KeyboardEvent) => {
    const { key, repeat } = event
    if (/^\S$/.test(key)) typing.lastAt = Date.now()
    const isTyping = Date.now() - typing.lastAt < TYPING_PAUSE_MS
    // No other key presses a button. Some scroll a long message, for example.
    const isPress = key === 'Enter' || key === ' '
    if (!isPress || (isOver && !isTyping && !repeat)) return
    event.preventDefault()
    event.stopPropagation()
  }
  return { pointerEvents: isOver ? 'auto' : 'none', onKeyDownCapture } as const
}

export function AlertDialog({ alert, onClose }: Props) {
  const messageId = useId()
  const main = mainButton(alert.buttons)
  const mainRef = useRef<View>(null)
  const [timesShown, countShow] = useReducer((times: number) => times + 1, 0)
  // Waits for the next render. Until then, a dialog below the alert would move the focus to one of its own fields.
  useEffect(() => {
    if (timesShown) mainRef.current?.focus()
  }, [timesShown])
  const pressGuard = usePressGuard()
  const closeFromOutside = () => {
    if (alert.cancelable) onClose()
  }
  const goBack = () => {
    if (alert.cancelable ?? cancelButton(alert)) onClose(cancelButton(alert))
  }
  // With this attribute, screen readers in browsers read the message after the title. Phones ignore it.
  const described = { 'aria-describedby': messageId }
  const name = alert.title || alert.message
  const look = dialogStyles()
  const isRow = fitsOneRow(alert.buttons, useWindowDimensions().width, look.label.fontSize)

  return (
    <Modal transparent staysOnTop animationType="fade" accessibilityLabel={name} onRequestClose={goBack} onShow={countShow}>
      <View style={styles.screen} {...pressGuard}>
        <Backdrop style={look.shade} testID="alert.outside" onPress={closeFromOutside} />
        <View role="alertdialog" aria-modal aria-label={name} {...described} testID="alert" style={[styles.card, look.card]}>
          <ScrollView style={styles.texts} contentContainerStyle={styles.textsInside}>
            {alert.title ? <Text style={look.title}>{alert.title}</Text> : null}
            {alert.message ? (
              <Text id={messageId} style={look.text}>
                {alert.message}
              </Text>
            ) : null}
          </ScrollView>
          <View style={isRow ? styles.row : styles.column}>
            {alert.buttons.map((button, index) => {
              const isMain = button === main
              const isDestructive = button.style === 'destructive'
              return (
                <Pressable
                  // The index is a safe key, because the buttons don't change while the alert is open. Their labels may be equal.
                  key={index}
                  ref={isMain ? mainRef : undefined}
                  role="button"
                  testID={`alert.button.${index}`}
                  onPress={() => onClose(button)}
                  style={({ pressed }) => [
                    look.button,
                    isRow && styles.share,
                    isMain && look.mainButton,
                    isDestructive && styles.destructive,
                    pressed && styles.pressed,
                  ]}
                >
                  <Text style={[look.label, isMain && look.mainLabel, isDestructive && styles.destructiveLabel]}>
                    {button.text}
                  </Text>
                </Pressable>
              )
            })}
          </View>
        </View>
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  card: { width: '100%', maxWidth: 340, maxHeight: '90%', borderRadius: 20, boxShadow: '0 12px 40px rgba(20, 20, 16, 0.28)' },
  texts: { flexGrow: 0, flexShrink: 1 },
  textsInside: { paddingHorizontal: 24, paddingTop: 24, paddingBottom: 4, gap: 8 },
  row: { flexDirection: 'row', gap: 8, padding: 16 },
  column: { gap: 8, padding: 16 },
  share: { flex: 1 },
  // This red is readable on light and dark backgrounds.
  destructive: { backgroundColor: '#b3261e' },
  destructiveLabel: { color: '#ffffff' },
  pressed: { opacity: 0.7 },
})
