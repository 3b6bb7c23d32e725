import { Button, Icon, Subtitle } from '@app/kit'
import { t } from '../texts'

interface HeaderButtonProps {
  onPress?: () => void
  /** A style record, not a colour: headers hand their icon style to their buttons. */
  tintColor?: any
}

const touchArea = { top: 10, bottom: 10, left: 10, right: 10 }

export interface HeaderIconButtonProps extends HeaderButtonProps {
  iconName: string
  accessibilityLabel?: string
}

export const HeaderIconButton = ({ onPress, tintColor, iconName, accessibilityLabel }: HeaderIconButtonProps) => (
  <Button
    styleName="clear tight"
    testID={`button.header.${iconName}`}
    hitSlop={touchArea}
    accessibilityLabel={accessibilityLabel}
    onPress={onPress}
  >
    <Icon name={iconName} style={tintColor} />
  </Button>
)

type Replaceable = HeaderButtonProps & { iconName?: string }

export const HeaderBackButton = (props: Replaceable) => (
  <HeaderIconButton iconName="back" {...props} accessibilityLabel={t('headerBackButtonLabel')} />
)

export const HeaderCloseButton = (props: Replaceable) => (
  <HeaderIconButton iconName="close" {...props} accessibilityLabel={t('headerCloseButtonLabel')} />
)

export const HeaderTextButton = ({ onPress, tintColor, title }: HeaderButtonProps & { title: string }) => (
  <Button styleName="clear tight" hitSlop={touchArea} accessibilityLabel={title} onPress={onPress}>
    <Subtitle style={{ color: tintColor?.color }}>{title}</Subtitle>
  </Button>
)
