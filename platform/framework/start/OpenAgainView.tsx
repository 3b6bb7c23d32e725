import { deviceInfo } from '@app/device/device-info'
import { getDeviceLocale } from '@app/device/locale'
import { restart } from '@app/device/restart'
import { splash } from '@app/device/splash'
import { kindOf } from '@app/resources'
import { useEffect } from 'react'
import { Pressable, Text, View } from 'react-native'

// These texts are written here, because the app's translations may be what has failed.
const texts = {
  de: { message: 'Etwas ist schiefgelaufen. Bitte die App noch einmal öffnen.', button: 'App neu öffnen' },
  en: { message: 'Something went wrong. Please open the app again.', button: 'Open the app again' },
}

/**
 * Shown instead of the whole app if the app can't start or has crashed. The last line shows the version and the place in the code,
 * because customers may send a screenshot to the support, and nobody else learns of the error.
 */
export function OpenAgainView({ error }: { error: unknown }) {
  useEffect(() => splash.hide(), [])
  const { message, button } = getDeviceLocale()?.startsWith('de') ? texts.de : texts.en
  return (
    <View style={styles.page} testID="openAgain">
      <Text accessibilityRole="alert" style={styles.message}>
        {message}
      </Text>
      <Pressable accessibilityRole="button" onPress={restart} style={styles.button} testID="openAgain.button">
        <Text style={styles.buttonText}>{button}</Text>
      </Pressable>
      <Text style={styles.details}>{`${deviceInfo.appVersion} (${deviceInfo.buildNumber}) ${kindOf(error)}`}</Text>
    </View>
  )
}

// A plain object instead of a `StyleSheet`, which browsers would process at every app start, although this view is rarely shown.
const styles = {
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, gap: 24, backgroundColor: '#ffffff' },
  message: { maxWidth: 320, fontSize: 17, lineHeight: 25, textAlign: 'center', color: '#222222' },
  button: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 24, borderRadius: 24, backgroundColor: '#222222' },
  buttonText: { fontSize: 16, fontWeight: '600', color: '#ffffff' },
  details: { maxWidth: 320, fontSize: 12, lineHeight: 17, textAlign: 'center', color: '#666666' },
} as const
