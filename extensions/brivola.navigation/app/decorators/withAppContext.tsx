import { AppContextProvider, type ScreenComponent } from '@app/framework'
import { View } from '@app/kit'

/** Draws a screen between the header and footer that extensions can add through the app context. */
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
