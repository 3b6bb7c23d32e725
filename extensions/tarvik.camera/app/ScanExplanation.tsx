import { getExtension } from '@app/framework'
import { Text, TouchableOpacity } from '@app/kit'
import type { ComponentType } from 'react'
import { useWindowDimensions } from 'react-native'
import scanning from './assets/animations/scan.json'
import { t } from './texts'

/** Shows how a code is held before the camera, until a press on it. */
export function ScanExplanation({ onPress }: { onPress: () => void }) {
  const { width } = useWindowDimensions()
  const Animation = getExtension<{ LottieViewWrapper?: ComponentType<any> }>('tarvik.animations')?.LottieViewWrapper
  if (!Animation) return null
  const side = width * 0.68
  return (
    <TouchableOpacity
      testID="scanner.explanation"
      accessibilityElementsHidden
      importantForAccessibility="no-hide-descendants"
      aria-hidden
      style={{ position: 'absolute', width: side, height: side, ...card }}
      onPress={onPress}
    >
      <Text style={{ marginTop: 14, fontWeight: 'bold', textAlign: 'center', color: '#222' }}>
        {t('qrCodeScanner.animationUnderstoodText')}
      </Text>
      <Animation source={scanning} autoPlay loop style={{ flex: 1 }} />
    </TouchableOpacity>
  )
}

const card = { alignSelf: 'center', borderRadius: 12, backgroundColor: 'white' }
