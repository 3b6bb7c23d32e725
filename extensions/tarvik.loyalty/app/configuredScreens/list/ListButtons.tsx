import { Button, ButtonGroup, Icon, type StyleOf, Text, View } from '@app/kit'

type Look = StyleOf<'tarvik.loyalty.GenericListScreen'>

interface ListButton {
  testID: string
  icon: string
  label: string
  /** True if the customer has chosen a filter or an order. The button then has a dot. */
  isActive: boolean
  onPress: () => void
}

/** Buttons above a list that open the panels for filtering and sorting it. */
export const ListButtons = ({ buttons, style }: { buttons: ListButton[]; style: Look }) => (
  <ButtonGroup shadow gutter="md" styleName="h-end md-gutter-horizontal" style={style.actionButtonGroup}>
    {buttons.map(({ testID, icon, label, isActive, onPress }) => (
      <Button key={testID} testID={testID} styleName="clear" accessibilityState={{ selected: isActive }} onPress={onPress}>
        <View>
          <Icon name={icon} />
          {isActive && <View testID={`${testID}.badge`} style={style.notificationBadge} />}
        </View>
        <Text style={style.buttonGroupText}>{label}</Text>
      </Button>
    ))}
  </ButtonGroup>
)
