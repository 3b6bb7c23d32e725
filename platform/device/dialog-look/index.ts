import { StyleSheet } from 'react-native'

/** What the app's own dialogs are drawn with where the device has none: alerts, date pickers, action sheets. */
interface DialogLook {
  text: string
  ground: string
  /** The ground of buttons that are not the main one. */
  quiet: string
  main: string
  mainText: string
  fontFamily?: string
  /** Maps are dark in a dark theme, too. */
  isDark?: boolean
}

let look = (): DialogLook => ({ text: '#1d1c18', ground: '#ffffff', quiet: '#f1f0ea', main: '#1d1c18', mainText: '#ffffff' })

/** Called by whoever knows the theme. `read` is asked each time one of them is drawn. */
export function setDialogLook(read: () => DialogLook): void {
  look = read
}

export const isLookDark = () => Boolean(look().isDark)

/** The parts that all dialogs share, in the look of the moment. */
export function dialogStyles() {
  const { text: color, ground, quiet, main, mainText, fontFamily } = look()
  return {
    shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(20, 20, 16, 0.5)' },
    card: { backgroundColor: ground },
    text: { color, fontFamily },
    button: { ...button, backgroundColor: quiet },
    label: { ...label, color, fontFamily },
    mainButton: { backgroundColor: main },
    mainLabel: { color: mainText },
  } as const
}

const button = {
  minHeight: 48,
  paddingHorizontal: 12,
  paddingVertical: 12,
  borderRadius: 12,
  alignItems: 'center',
  justifyContent: 'center',
} as const

const label = { fontSize: 16, lineHeight: 22, fontWeight: '600', textAlign: 'center' } as const
