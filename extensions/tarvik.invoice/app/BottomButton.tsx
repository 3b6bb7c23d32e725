import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'

/** The main button along a screen's lower edge, above the phone's home indicator. */
export const BottomButton = (props: ComponentProps<typeof VrelButton>) => (
  <View style={{ paddingBottom: useSafeAreaInsets().bottom }}>
    <VrelButton styleName="full-width inflexible" fullWidth buttonStyle={{ borderRadius: 0 }} {...props} />
  </View>
)
