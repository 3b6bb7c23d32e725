import * as SplashScreen from 'expo-splash-screen'
import { useEffect, useState } from 'react'
import { Image, StatusBar, type StatusBarStyle, StyleSheet, View } from 'react-native'

/** Most starts are faster, and only show the system's splash screen. */
const SYSTEM_SPLASH_MS = 2000

type Props = { picture: number; width: number; colour: string; statusBar: StatusBarStyle }

let remove = () => {}

export const removePicture = () => remove()

/**
 * Covers the app until its first screen is visible. Looks like the system's splash screen, which isn't there when the app restarts
 * itself. If a start is slow, the picture also replaces the system's screen: until that is hidden, Android shows no dialogs of the
 * app, and the back button doesn't work.
 */
export function SplashPicture({ picture, width, colour, statusBar }: Props) {
  const [isShown, setShown] = useState(true)
  useEffect(() => {
    remove = () => setShown(false)
    const timer = setTimeout(SplashScreen.hide, SYSTEM_SPLASH_MS)
    return () => clearTimeout(timer)
  }, [])
  if (!isShown) return null
  return (
    <View testID="splash" style={[StyleSheet.absoluteFill, { ...centred, backgroundColor: colour }]}>
      <StatusBar barStyle={statusBar} />
      <Image source={picture} style={{ width, height: width }} />
    </View>
  )
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const
