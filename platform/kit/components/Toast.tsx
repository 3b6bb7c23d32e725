import { useEffect } from 'react'
import { View, type ViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { announce } from './announce'
import { Button } from './Button'
import { Icon } from './Icon'
import { forScreenReaders, type Kit } from './kitProps'
import { Text } from './Text'

type ToastProps = Kit<ViewProps> & {
  kind: 'success' | 'error' | 'info' | 'action'
  title?: string
  message?: string
  iconName?: string
  confirmButtonText?: string
  onConfirm?: () => void
  /** Overrides `style` for a single toast. */
  customToastStyle?: Record<string, any>
}

const StyledToast = bindStyle(
  'brivola.ui.Toast',
  (props: ToastProps) => props.kind,
)<ToastProps>(props => {
  const { kind, title, message, iconName, confirmButtonText, onConfirm, customToastStyle, style, styleName, ...view } = props
  useEffect(() => announce([title, message].filter(Boolean).join(': ')), [title, message])
  return (
    <View accessibilityRole="alert" {...forScreenReaders(view)} style={leafStyle(style.container)}>
      <View style={leafStyle(style.detailsContainer)}>
        {iconName && <Icon name={iconName} style={style.icon} />}
        <View style={leafStyle(style.textContainer)}>
          {title && <Text style={style.title}>{title}</Text>}
          {message && <Text style={style.message}>{message}</Text>}
        </View>
      </View>
      {confirmButtonText && (
        <Button styleName="clear" style={style.button} testID="toast.confirm" onPress={onConfirm}>
          {confirmButtonText}
        </Button>
      )}
    </View>
  )
})

/** A short message on top of the screen. The caller decides where it appears, and for how long. */
export const Toast = (props: ToastProps) => <StyledToast {...props} style={[props.style, props.customToastStyle]} />
