import type { ComponentProps } from 'react'
import { SafeAreaView } from 'react-native-safe-area-context'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'

/** The one thing to do on a screen, along its lower edge; phones without a button of their own need room below it. */
export const BottomButton = (props: ComponentProps<typeof VrelButton>) => (
  <SafeAreaView edges={['bottom']}>
    <VrelButton styleName="full-width inflexible" fullWidth buttonStyle={{ borderRadius: 0 }} {...props} />
  </SafeAreaView>
)
