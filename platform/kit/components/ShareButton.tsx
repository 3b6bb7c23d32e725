import { safeUrl } from '@app/device/links'
import { share } from '@app/device/share'
import { bindStyle } from '../style/bindStyle'
import { Button } from './Button'
import { buttonNames } from './buttonNames'
import { Icon } from './Icon'
import type { TouchableProps } from './TouchableOpacity'

type ShareButtonProps = TouchableProps & {
  title?: string
  url?: string
  /** A text to share instead of an address. Only used if there is no `url`. */
  message?: string
  /** Style of the icon, for example to match the colour of a navigation bar. */
  tint?: Record<string, any>
}

/** A button that opens the system's share sheet. */
export const ShareButton = bindStyle('brivola.ui.ShareButton')<ShareButtonProps>(({ title, url, message, tint, ...props }) => (
  <Button
    accessibilityLabel={buttonNames.share()}
    testID="button.share"
    {...props}
    disabled={!(url || message) || props.disabled}
    onPress={() => {
      // Clients also write addresses without "https://". Without it, friends would get a dead link.
      const address = url && (safeUrl(url) ?? url)
      // `share` rejects if the customer closes the share sheet. That needs no error message.
      share({ title, url: address, message: url ? undefined : message }).catch(() => {})
    }}
  >
    <Icon name="share" style={tint} />
  </Button>
))
