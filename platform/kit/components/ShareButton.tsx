import { share } from '@app/device/share'
import { bindStyle } from '../style/bindStyle'
import { include, type Style } from '../style/merge'
import { Button } from './Button'
import { Icon } from './Icon'
import type { PressedProps } from './TouchableOpacity'

export type ShareButtonProps = PressedProps & {
  title?: string
  url?: string
  /** Style of the icon, for bars with a colour of their own. */
  tint?: Record<string, any>
}

/** Opens the share sheet with a title and an address. */
export const ShareButton = bindStyle('brivola.ui.ShareButton')(({ title, url, tint, ...props }: ShareButtonProps) => (
  <Button
    accessibilityLabel={title}
    testID="button.share"
    {...props}
    disabled={!url || props.disabled}
    // A closed sheet counts as a failure, and there is nothing to be done about it.
    onPress={() => share({ title, url }).catch(() => {})}
  >
    <Icon name="share" style={tint} />
  </Button>
))

export const shareButtonEntries = (): Style => ({
  'brivola.ui.ShareButton': { [include]: ['commonVariants', 'guttersMargin'], 'brivola.ui.Icon': { width: 24, height: 24 } },
})
