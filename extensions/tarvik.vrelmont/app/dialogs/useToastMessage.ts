import { variable, withAlpha } from '@app/kit'
import { ToastQueue, type ToastRequest } from 'brivola.application/app/ToastQueue'
import { useMemo, useState } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

const kinds = {
  info: { iconName: 'circle-info', color: 'infoColor' },
  success: { iconName: 'circle-success', color: 'successColor' },
  error: { iconName: 'circle-error', color: 'errorColor' },
}

const base = { position: 'top', autoHide: true, visibilityTime: 5000, topOffset: 0 } as const

function toastStyle() {
  const fontSize = variable('text.fontSize')
  const gutter = variable('smallGutter')
  return {
    container: { backgroundColor: variable('paperColor') },
    detailsContainer: { alignItems: 'flex-start' },
    title: { fontSize, marginBottom: gutter, lineHeight: fontSize },
    message: { fontSize, color: withAlpha(variable('text.color'), 0.8) },
    textContainer: { marginLeft: gutter, height: 'auto' },
    icon: { width: 30, height: 30, padding: 5, borderRadius: 15 },
  }
}

const hideToast = () => ToastQueue.hide()

/** Shows short messages at the top of the screen, one after the other. */
export function useToastMessage() {
  const { top = 0 } = useSafeAreaInsets() ?? {}
  const [style] = useState(toastStyle)
  return useMemo(() => {
    const show = (kind: keyof typeof kinds) => (options: ToastRequest) => {
      const { iconName, color: name } = kinds[kind]
      const color = variable(name)
      const coloured = { ...style, title: { ...style.title, color }, icon: { ...style.icon, color } }
      ToastQueue.showAction({ ...base, iconName, topOffset: top, style: coloured, ...options })
    }
    return {
      showInfoToast: show('info'),
      showSuccessToast: show('success'),
      showErrorToast: show('error'),
      hideToast,
    }
  }, [top, style])
}
