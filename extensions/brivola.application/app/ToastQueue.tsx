import { ToastHost, type ToastOptions, toast } from '@app/device/toast'
import { Toast } from '@app/kit'
import type { ReactElement } from 'react'

/** A toast's position and duration, and the props for the component that draws it. */
export type ToastRequest = Partial<Omit<ToastOptions, 'id' | 'type' | 'props'>> & Record<string, unknown>

const PAUSE_MS = 300
const displayFields = [
  'position',
  'visibilityTime',
  'autoHide',
  'topOffset',
  'bottomOffset',
  'keyboardOffset',
  'onShow',
  'onPress',
] as const

const render =
  (kind: 'success' | 'error' | 'info' | 'action') =>
  // The key makes phones read out each toast, even if its text is the same as before.
  (props: { id?: string }): ReactElement => <Toast key={props.id} kind={kind} {...props} />

const defaultConfig: Record<string, (toast: object) => ReactElement> = {
  'brivola-success': render('success'),
  'brivola-error': render('error'),
  'brivola-info': render('info'),
  'brivola-action': render('action'),
}

/** Toasts in order of arrival. The first one is on the screen or about to appear. */
const queue: { id: string; show(): void }[] = []
let lastNumber = 0

function leave(id: string) {
  const at = queue.findIndex(entry => entry.id === id)
  if (at < 0) return
  queue.splice(at, 1)
  if (queue.length) setTimeout(() => queue[0]?.show(), PAUSE_MS)
}

function enqueue(options: ToastRequest, describe: (id: string) => Omit<ToastOptions, 'id'>) {
  const id = `toast${++lastNumber}`
  const onHide = () => {
    options.onHide?.()
    leave(id)
  }
  queue.push({ id, show: () => toast.show({ ...describe(id), id, onHide }) })
  if (queue.length === 1) queue[0]!.show()
}

const showOfType = (type: string) => (options: ToastRequest) =>
  enqueue(options, id => ({
    ...Object.fromEntries(displayFields.flatMap(field => (field in options ? [[field, options[field]]] : []))),
    type,
    props: { ...options, id },
  }))

/** Shows the app's toasts, one at a time. */
export const ToastQueue = {
  Provider: () => <ToastHost types={defaultConfig} />,
  showSuccess: showOfType('brivola-success'),
  showError: showOfType('brivola-error'),
  showInfo: showOfType('brivola-info'),
  showAction: showOfType('brivola-action'),
  show: (options: ToastRequest & Pick<ToastOptions, 'type' | 'props'>) => enqueue(options, () => options),
  hide: () => toast.hide(),
  defaultConfig,
}
