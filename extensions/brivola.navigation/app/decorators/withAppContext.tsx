import { AppContextProvider, type ScreenComponent } from '@app/framework'
import { View } from '@app/kit'

/** Puts a screen between the header and the footer that the application context may hold. */
export function withAppContext(Screen: ScreenComponent): ScreenComponent {
  return function ScreenInAppContext(props: object) {
    return (
      <AppContextProvider>
        {context => (
          <View styleName="flexible">
            {context.renderContentHeader?.()}
            <Screen {...props} />
            {context.renderContentFooter?.()}
          </View>
        )}
      </AppContextProvider>
    )
  }
}
