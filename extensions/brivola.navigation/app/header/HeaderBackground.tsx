import { platform } from '@app/device/platform'
import { Image, type Style, View } from '@app/kit'
import { LinearGradient } from 'expo-linear-gradient'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

/** The navigation extension's settings as far as headers use them. */
export interface NavigationBarSettings {
  backgroundImage?: string
  showTitle?: boolean
  /** The image only on a folder's root screen. */
  backgroundImageEnabledFirstScreen?: boolean
  fitContainer?: boolean
}

interface HeaderBackgroundProps {
  style?: Style
  settings?: NavigationBarSettings & { alwaysShow?: boolean }
}

const STATUS_BAR_OF_OLD_PHONES = 20

function useTopPadding() {
  const { top } = useSafeAreaInsets()
  if (platform.os !== 'ios') return 0
  return top === STATUS_BAR_OF_OLD_PHONES ? top : top - 10
}

export function HeaderBackground({ style, settings = {} }: HeaderBackgroundProps) {
  const paddingTop = useTopPadding()
  const { backgroundImage, backgroundImageEnabledFirstScreen, alwaysShow, fitContainer } = settings
  if (!style && !backgroundImage) return null
  const { gradient, ...container } = style ?? {}
  const { colors, locations, ...gradientContainer } = gradient ?? {}
  const showImage = backgroundImage && (alwaysShow || !backgroundImageEnabledFirstScreen)
  return (
    <View style={{ flex: 1, ...container, ...(showImage && { paddingTop }) }}>
      {showImage ? (
        <Image
          source={{ uri: backgroundImage }}
          resizeMode={fitContainer ? 'cover' : 'contain'}
          style={{ width: '100%', height: '100%' }}
        />
      ) : null}
      {gradient ? (
        <View style={gradientContainer}>
          <LinearGradient colors={colors} locations={locations} style={{ flex: 1 }} />
        </View>
      ) : null}
    </View>
  )
}
