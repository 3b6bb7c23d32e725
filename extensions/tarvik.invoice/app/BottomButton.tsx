import type { ComponentProps } from 'react'
import { SafeAreaView } from 'react-native-safe-area-context'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'

/** The main button along a screen's lower edge, above the phone's home indicator. */
export const BottomButton = (props: ComponentProps<typeof VrelButton>) => (
  <SafeAreaView edges={['bottom']}>
    <VrelButton styleName="full-width inflexible" fullWidth buttonStyle={{ borderRadius: 0 }} {...props} />
  </SafeAreaView>
)
