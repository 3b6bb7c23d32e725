import { Platform, StatusBar, type StatusBarStyle } from 'react-native'

/** Sets the status bar's look until the returned function is called; the entry below it then shows again. */
export function pushStatusBar(barStyle: StatusBarStyle): () => void {
  if (Platform.OS === 'web') return () => {}
  const entry = StatusBar.pushStackEntry({ barStyle, animated: true })
  return () => StatusBar.popStackEntry(entry)
}
