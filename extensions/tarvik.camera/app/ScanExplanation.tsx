import { getExtension } from '@app/framework'
import { type AnyComponent, legibleColour, Text, TouchableOpacity, variable } from '@app/kit'
import { useEffect, useState } from 'react'
import { useWindowDimensions } from 'react-native'
import scanning from './assets/animations/scan.json'
import { t } from './texts'

interface Animations {
  LottieViewWrapper?: AnyComponent
  colorizeLottie?: (animation: object, colours: Record<string, unknown>) => object
}

/** Path to the colour of the line that moves over the code, inside the animation's document. */
const LINE_COLOUR = 'layers.0.shapes.0.it.1.c.k'

interface ScanExplanationProps {
  onPress: () => void
  text?: string
  /** Milliseconds until the text appears, so that customers watch the animation first. They can close it at any time. */
  textAfter?: number
}

/** Shows how to hold a code in front of the camera, until the customer taps the explanation. */
export function ScanExplanation({ onPress, text, textAfter = 0 }: ScanExplanationProps) {
  const { width, height } = useWindowDimensions()
  const { LottieViewWrapper: Animation, colorizeLottie } = getExtension<Animations>('tarvik.animations') ?? {}
  const [animation] = useState(() => {
    const colour = legibleColour('white', variable('featuredColor'), '#222222')
    return colorizeLottie?.(scanning, { [LINE_COLOUR]: colour }) ?? scanning
  })
  const [isTextShown, setTextShown] = useState(textAfter === 0)
  useEffect(() => {
    const timer = setTimeout(() => setTextShown(true), textAfter)
    return () => clearTimeout(timer)
  }, [textAfter])
  if (!Animation) return null
  const side = Math.min(width * 0.68, height * 0.4)
  return (
    <TouchableOpacity
      testID="scanner.explanation"
      accessibilityElementsHidden
      importantForAccessibility="no-hide-descendants"
      aria-hidden
      style={{ position: 'absolute', width: side, height: side, ...card }}
      onPress={onPress}
    >
      <Text style={{ marginTop: 14, fontWeight: 'bold', textAlign: 'center', color: isTextShown ? '#222' : 'white' }}>
        {text ?? t('qrCodeScanner.animationUnderstoodText')}
      </Text>
      <Animation source={animation} autoPlay loop style={{ flex: 1 }} />
    </TouchableOpacity>
  )
}

const card = { alignSelf: 'center', borderRadius: 12, backgroundColor: 'white' }
