import type { Navigation, Page } from '@app/device/web-view'
import { Button, bindStyle, Icon, View } from '@app/kit'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ext } from './names'
import { t } from './texts'

type NavigationToolbarProps = Pick<Page, 'goBack' | 'goForward' | 'reload'> & { webNavigationState: Partial<Navigation> }

const HEIGHT = 56

/** Buttons for back, forward and reload. They are shown below a web page once the customer has followed a link in it. */
export const NavigationToolbar = bindStyle(ext('NavigationToolbar'))<NavigationToolbarProps>(props => {
  const { goBack, goForward, reload, webNavigationState } = props
  const variant = (isPossible?: boolean) => (isPossible ? '' : 'disabled')
  const { bottom } = useSafeAreaInsets()
  return (
    // The buttons are above the phone's home indicator.
    <View styleName="container" style={{ height: HEIGHT + bottom, paddingBottom: bottom }}>
      <View styleName="navigation-buttons">
        <Button testID="webView.back" styleName="clear" accessibilityLabel={t('accessibility.back')} onPress={goBack}>
          <Icon name="left-arrow" styleName={variant(webNavigationState.canGoBack)} />
        </Button>
        <Button testID="webView.forward" styleName="clear" accessibilityLabel={t('accessibility.forward')} onPress={goForward}>
          <Icon name="right-arrow" styleName={variant(webNavigationState.canGoForward)} />
        </Button>
      </View>
      <Button testID="webView.reload" styleName="clear" accessibilityLabel={t('accessibility.reload')} onPress={reload}>
        <Icon name="refresh" />
      </Button>
    </View>
  )
})
