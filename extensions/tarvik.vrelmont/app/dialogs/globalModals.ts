import { lazyPart } from '@app/framework'
import type { AnyComponent, AnyProps } from '@app/kit'
import type { State } from '@app/resources'
import { ext } from '../names'

export const MODAL_QUEUE_ADD = ext('MODAL_QUEUE_ADD')
export const MODAL_QUEUE_REMOVE = ext('MODAL_QUEUE_REMOVE')
export const MODAL_QUEUE_ENABLE = ext('MODAL_QUEUE_ENABLE')
export const MODAL_QUEUE_DISABLE = ext('MODAL_QUEUE_DISABLE')

interface ModalRequest {
  /** The name under which the dialog is registered. */
  componentName: string
  componentProps?: AnyProps
  /** Props of the frame around the dialog. */
  modalProps?: AnyProps
  /** Called if the customer closes the dialog with Android's back button, for example, instead of choosing an answer. */
  onDismiss?: () => void
}
export interface ModalItem extends ModalRequest {
  id: string
}
interface ModalQueue {
  isActive: boolean
  /** The first dialog is visible. Each of the others opens when the one before it is closed. */
  queue: ModalItem[]
}

export const modalQueueAdd = (payload: ModalRequest) => ({ type: MODAL_QUEUE_ADD, payload })
/** Closes the dialog with this id. Without an id, closes the visible one. Closing the same dialog twice has no effect. */
export const modalQueueRemove = (id?: string) => ({ type: MODAL_QUEUE_REMOVE, payload: id })
export const modalQueueEnable = () => ({ type: MODAL_QUEUE_ENABLE })
export const modalQueueDisable = () => ({ type: MODAL_QUEUE_DISABLE })

type Change = ReturnType<typeof modalQueueAdd | typeof modalQueueRemove | typeof modalQueueEnable | typeof modalQueueDisable>

const newId = () => Math.random().toString(16).slice(2)

export function modalQueue(state: ModalQueue = { isActive: false, queue: [] }, action: Change): ModalQueue {
  const { queue } = state
  switch (action.type) {
    case MODAL_QUEUE_ENABLE:
      return { ...state, isActive: true }
    case MODAL_QUEUE_DISABLE:
      return { ...state, isActive: false }
    case MODAL_QUEUE_ADD:
      return { ...state, queue: [...queue, { ...action.payload, id: newId() }] }
    case MODAL_QUEUE_REMOVE: {
      const { payload } = action
      return { ...state, queue: payload === undefined ? queue.slice(1) : queue.filter(({ id }) => id !== payload) }
    }
    default:
      return state
  }
}

export const getModalQueue = (state: State): ModalQueue => state['tarvik.vrelmont'].modalQueue
export const isGlobalModalOpen = (state: State): boolean => getModalQueue(state).isActive && getModalQueue(state).queue.length > 0

const card = { maxHeight: '80%', flex: 0, flexGrow: 0 }

const places = {
  middle: {
    style: {
      modal: { justifyContent: 'center', margin: 0 },
      container: { ...card, borderRadius: 8, marginHorizontal: 15, paddingBottom: 0 },
    },
  },
  bottom: {
    animation: 'slide',
    style: {
      modal: { justifyContent: 'flex-end', margin: 0 },
      container: { ...card, borderTopLeftRadius: 15, borderTopRightRadius: 15 },
    },
  },
}

/** Returns the action that queues a registered dialog. It opens on top of the whole app. */
export const openInGlobalModal = (componentName: string, componentProps?: AnyProps, position: string = 'middle') =>
  modalQueueAdd({
    componentName,
    componentProps,
    modalProps: {
      shouldShowNavBar: false,
      avoidKeyboard: true,
      ...(position === 'bottom' ? places.bottom : places.middle),
    },
  })

/** Props that every dialog gets in addition to its own. */
export interface GlobalModalProps {
  closeModal: () => void
  /** Tells whether the dialog was closed. Call it when a response arrives: the customer may no longer see the result. */
  isClosed: () => boolean
  /** Changes the frame around the dialog, for example its title. */
  updateModalProps: (props: AnyProps) => void
}

/** Most dialogs are loaded when they are first opened. */
type DialogComponent = AnyComponent & { preload?(): Promise<void> }

const components = new Map<string, DialogComponent>([
  ['GlobalModalView', lazyPart(async () => (await import('./GlobalModalView')).GlobalModalView)],
])

/** Registers dialogs by name for `openInGlobalModal`. */
export function registerGlobalModalComponents(added: Record<string, DialogComponent>): void {
  if (typeof added !== 'object' || added === null) {
    console.warn('Trying to attach components with invalid structure: ', added)
    return
  }
  for (const [name, component] of Object.entries(added)) components.set(name, component)
}

export const getGlobalModalComponent = (name: string): DialogComponent | undefined => components.get(name)
