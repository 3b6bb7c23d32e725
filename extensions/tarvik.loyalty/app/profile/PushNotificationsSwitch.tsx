import { bindStyle, Caption, Divider, FormGroup, Switch, View } from '@app/kit'
import { useState } from 'react'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { usePushPermission } from '../account/usePushPermission'
import { ext } from '../names'
import { t } from '../texts'

interface PushNotificationsSwitchProps {
  label?: string
  /** Explanation below the label, as HTML. */
  description?: string
  shouldRenderDivider?: boolean
}

/** A switch to allow push messages. Hidden once they are allowed. */
export const PushNotificationsSwitch = bindStyle(ext('PushNotificationsSwitch'))<PushNotificationsSwitchProps>(props => {
  const { label = t('pushNotificationButtonLabel'), shouldRenderDivider = true, style } = props
  const { description = t('pushNotificationButtonDescription') } = props
  const [isOn, setOn] = useState(false)
  const { isGranted, request } = usePushPermission(setOn)
  if (isGranted) return null

  // Switching off does nothing, because push messages can only be forbidden in the device's settings.
  function turn(value: boolean) {
    if (!value) return
    setOn(true)
    request(() => setOn(false))
  }
  return (
    <FormGroup style={style.container}>
      <Caption style={style.label}>{label}</Caption>
      <View styleName="horizontal v-center md-gutter-horizontal" style={style.row}>
        <Switch
          testID="switch.pushNotifications"
          accessibilityLabel={label}
          value={isOn}
          onValueChange={turn}
          {...style.switch}
        />
        {description !== '' && (
          <View style={{ flex: 1 }}>
            <VrelHtml html={description} />
          </View>
        )}
      </View>
      {shouldRenderDivider && <Divider styleName="line" style={style.divider} />}
    </FormGroup>
  )
})
