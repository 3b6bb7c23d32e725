import { Button, Icon } from '@app/kit'
import { t as kitText } from 'tarvik.vrelmont/app/texts'

/** In the corner of the invitation dialogs. */
export const CloseButton = ({ style, onPress }: { style: any; onPress?: () => void }) => (
  <Button
    styleName="clear"
    testID="button.close"
    accessibilityLabel={kitText('accessibility.headerCloseButtonLabel')}
    style={style.closeButton}
    onPress={onPress}
  >
    <Icon name="close" style={style.closeIcon} />
  </Button>
)
