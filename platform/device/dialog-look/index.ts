import { StyleSheet } from 'react-native'

/** Colours and font of the app's own dialogs, which replace missing system dialogs: alerts, date pickers, action sheets. */
interface DialogLook {
  text: string
  ground: string
  /** Background of secondary buttons. */
  quiet: string
  main: string
  mainText: string
  fontFamily?: string
  /** Also used to show dark maps. */
  isDark?: boolean
}

let look = (): DialogLook => ({ text: '#1d1c18', ground: '#ffffff', quiet: '#f1f0ea', main: '#1d1c18', mainText: '#ffffff' })

/** Sets a function that returns the current look. It is called each time a dialog is rendered. */
export function setDialogLook(read: () => DialogLook): void {
  look = read
}

export const isLookDark = () => Boolean(look().isDark)

/** Returns styles that all dialogs share, in the current look. */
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
