import { StyleSheet } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'

/**
 * Height of the home indicator or of Android's navigation bar. They cover the end of dialogs, which fill the whole window. Screens
 * use `useSafeAreaInsets` instead, because most end above the bar.
 */
export let LOWER_INSET = initialWindowMetrics?.insets.bottom ?? 0

/** Called before the first screen is drawn. Android may not know the height yet when the app's code is loaded. */
export function setLowerInset(height: number): void {
  LOWER_INSET = height
}

/** Colours and font of the dialogs that the app draws itself where the system has none: alerts, date pickers, action sheets. */
interface DialogLook {
  text: string
  background: string
  secondaryButton: string
  mainButton: string
  mainButtonText: string
  fontFamily?: string
  /** How much larger than usual the client's texts are. */
  textScale?: number
  /** True in dark themes. Maps are then dark too. */
  isDark?: boolean
}

let look = (): DialogLook => ({
  text: '#1d1c18',
  background: '#ffffff',
  secondaryButton: '#f1f0ea',
  mainButton: '#1d1c18',
  mainButtonText: '#ffffff',
})

/** Sets a function that returns the colours and font. It is called whenever a dialog is rendered. */
export function setDialogLook(read: () => DialogLook): void {
  look = read
}

export const isLookDark = () => Boolean(look().isDark)

/** Returns the styles that all dialogs share, with the current colours and font. */
export function dialogStyles() {
  const { text: color, background, secondaryButton, mainButton, mainButtonText, fontFamily, textScale = 1 } = look()
  const text = (fontSize: number, lineHeight: number) => ({
    color,
    fontFamily,
    fontSize: fontSize * textScale,
    lineHeight: lineHeight * textScale,
  })
  return {
    shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(20, 20, 16, 0.5)' },
    card: { backgroundColor: background },
    title: { ...text(18, 24), fontWeight: '600' },
    text: text(15, 22),
    option: text(16, 22),
    button: { ...button, backgroundColor: secondaryButton },
    label: { ...text(16, 22), fontWeight: '600', textAlign: 'center' },
    mainButton: { backgroundColor: mainButton },
    mainLabel: { color: mainButtonText },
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
