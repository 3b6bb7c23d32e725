import { useId, useRef } from 'react'
import { Modal, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native'
import type { OpenAlert } from './queue'
import type { AlertButton } from './types'

type Props = { alert: OpenAlert; onClose(button?: AlertButton): void }

/** Two short buttons stand side by side; German texts soon need a line of their own. */
function fitsOneRow(buttons: AlertButton[]): boolean {
  return buttons.length === 2 && buttons.every(button => button.text.length <= 11)
}

/** The button that Enter presses at once: the preferred one, else the last that does not cancel. */
function mainButton(buttons: AlertButton[]): AlertButton {
  return buttons.find(button => button.isPreferred) ?? buttons.findLast(button => button.style !== 'cancel') ?? buttons[0]
}

export function AlertDialog({ alert, onClose }: Props) {
  const messageId = useId()
  const main = mainButton(alert.buttons)
  const mainRef = useRef<View>(null)
  const closeFromOutside = () => alert.cancelable && onClose()
  // The browser reads the message with the title; phones do not know the attribute.
  const described = { 'aria-describedby': messageId }

  return (
    <Modal transparent animationType="fade" onRequestClose={closeFromOutside} onShow={() => mainRef.current?.focus()}>
      <View style={styles.screen}>
        <View
          style={styles.shade}
          testID="alert.outside"
          onStartShouldSetResponder={() => true}
          onResponderRelease={closeFromOutside}
        />
        <View role="alertdialog" aria-modal aria-label={alert.title} {...described} testID="alert" style={styles.card}>
          <ScrollView style={styles.texts} contentContainerStyle={styles.textsInside}>
            {alert.title ? <Text style={styles.title}>{alert.title}</Text> : null}
            {alert.message ? (
              <Text id={messageId} style={styles.message}>
                {alert.message}
              </Text>
            ) : null}
          </ScrollView>
          <View style={fitsOneRow(alert.buttons) ? styles.row : styles.column}>
            {alert.buttons.map((button, index) => (
              <Pressable
                // Texts may repeat; the list never changes while the dialog is open.
                key={index}
                ref={button === main ? mainRef : undefined}
                role="button"
                testID={`alert.button.${index}`}
                onPress={() => onClose(button)}
                style={({ pressed }) => [
                  styles.button,
                  fitsOneRow(alert.buttons) && styles.share,
                  button === main && styles.main,
                  button === main && button.style === 'destructive' && styles.mainDestructive,
                  pressed && styles.pressed,
                ]}
              >
                <Text
                  style={[
                    styles.label,
                    button.style === 'destructive' && styles.destructive,
                    button === main && styles.mainLabel,
                  ]}
                >
                  {button.text}
                </Text>
              </Pressable>
            ))}
          </View>
        </View>
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(20, 20, 16, 0.5)' },
  card: {
    width: '100%',
    maxWidth: 340,
    maxHeight: '90%',
    borderRadius: 20,
    backgroundColor: '#ffffff',
    boxShadow: '0 12px 40px rgba(20, 20, 16, 0.28)',
  },
  texts: { flexGrow: 0, flexShrink: 1 },
  textsInside: { paddingHorizontal: 24, paddingTop: 24, paddingBottom: 4, gap: 8 },
  title: { fontSize: 18, lineHeight: 24, fontWeight: '600', color: '#1d1c18' },
  message: { fontSize: 15, lineHeight: 22, color: '#4a4942' },
  row: { flexDirection: 'row', gap: 8, padding: 16 },
  column: { gap: 8, padding: 16 },
  button: {
    minHeight: 48,
    paddingHorizontal: 12,
    paddingVertical: 12,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#f1f0ea',
  },
  share: { flex: 1 },
  main: { backgroundColor: '#1d1c18' },
  mainDestructive: { backgroundColor: '#b3261e' },
  pressed: { opacity: 0.7 },
  label: { fontSize: 16, lineHeight: 22, fontWeight: '600', textAlign: 'center', color: '#1d1c18' },
  destructive: { color: '#b3261e' },
  mainLabel: { color: '#ffffff' },
})
