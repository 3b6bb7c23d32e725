import { Divider, Text, textGrowth, View, variable } from '@app/kit'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { t } from '../texts'
import { usePushPermission } from './usePushPermission'

export interface OfferRowStyle {
  container?: object
  labelWrapper?: object
  labelIcon?: object
  label?: object
  buttonWrapper?: object
  button?: object
  buttonText?: object
  bottomLine?: object
}

interface OfferRowProps {
  icon?: string
  label: string
  buttonText: string
  onPress: () => void
  loading?: boolean
  showBottomLine?: boolean
  testID: string
  style?: OfferRowStyle
}

/** With enlarged text, the button moves below the label if there isn't enough room beside it. */
const belowEachOther = () => (textGrowth() > 1 ? { flexWrap: 'wrap', rowGap: 8 } : {})

/** A row with a small button, for a feature that the customer can turn on or off. */
export function OfferRow({ icon, label, buttonText, onPress, loading, showBottomLine, testID, style = {} }: OfferRowProps) {
  const color = variable('text.color')
  const button = {
    width: 'auto',
    minHeight: 36,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: color,
    backgroundColor: 'transparent',
  }
  return (
    <>
      <View styleName="horizontal v-center space-between md-gutter-vertical" style={{ ...belowEachOther(), ...style.container }}>
        <View styleName="horizontal v-center" style={{ flexShrink: 1, ...style.labelWrapper }}>
          {icon && <VrelIcon defaultIcon={icon} iconStyle={{ color, marginRight: 15, ...style.labelIcon }} />}
          <Text style={{ flexShrink: 1, ...style.label }}>{label}</Text>
        </View>
        <View style={{ marginLeft: 10, ...style.buttonWrapper }}>
          <VrelButton
            testID={testID}
            accessibilityLabel={`${label}: ${buttonText}`}
            styleName="general sm-vrel-button"
            loading={loading}
            viewStyle={{ width: 'auto' }}
            buttonStyle={{ ...button, ...style.button }}
            onPress={onPress}
          >
            <Text style={{ color, fontSize: 15, letterSpacing: 0, paddingHorizontal: 10, margin: 0, ...style.buttonText }}>
              {buttonText}
            </Text>
          </VrelButton>
        </View>
      </View>
      {showBottomLine && <Divider styleName="line" style={style.bottomLine} />}
    </>
  )
}

interface PushNotificationItemProps {
  containerStyle?: object
  showBottomLine?: boolean
  icon?: string
  style?: OfferRowStyle
}

/** Offers push messages to customers who don't get them yet. */
export function PushNotificationItem({
  containerStyle,
  showBottomLine = false,
  icon = 'notifications',
  style,
}: PushNotificationItemProps) {
  const { isGranted, request } = usePushPermission()
  if (isGranted) return null
  return (
    <OfferRow
      testID="button.enablePush"
      icon={icon}
      label={t('pushNotificationButtonLabel')}
      buttonText={t('pushNotificationButtonText')}
      showBottomLine={showBottomLine}
      style={{ ...style, container: { ...style?.container, ...containerStyle } }}
      onPress={() => request()}
    />
  )
}
