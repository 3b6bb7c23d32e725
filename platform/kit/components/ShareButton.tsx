import { share } from '@app/device/share'
import { bindStyle } from '../style/bindStyle'
import { Button } from './Button'
import { buttonNames } from './buttonNames'
import { Icon } from './Icon'
import type { PressedProps } from './TouchableOpacity'

type ShareButtonProps = PressedProps & {
  title?: string
  url?: string
  /** Shared if there is no `url`. */
  message?: string
  /** Style of the icon, for bars with their own colour. */
  tint?: Record<string, any>
}

/** Opens the share sheet with a title, and an address or text. */
export const ShareButton = bindStyle('brivola.ui.ShareButton')<ShareButtonProps>(({ title, url, message, tint, ...props }) => (
  <Button
    accessibilityLabel={buttonNames.share()}
    testID="button.share"
    {...props}
    disabled={!(url || message) || props.disabled}
    // Rejects if the customer closes the share sheet, which needs no message.
    onPress={() => share({ title, url, message: url ? undefined : message }).catch(() => {})}
  >
    <Icon name="share" style={tint} />
  </Button>
))
