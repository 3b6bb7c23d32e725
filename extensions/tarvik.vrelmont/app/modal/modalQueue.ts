import { ext } from '../names'

export const MODAL_QUEUE_ADD = ext('MODAL_QUEUE_ADD')
export const MODAL_QUEUE_REMOVE = ext('MODAL_QUEUE_REMOVE')
export const MODAL_QUEUE_ENABLE = ext('MODAL_QUEUE_ENABLE')
export const MODAL_QUEUE_DISABLE = ext('MODAL_QUEUE_DISABLE')

export interface ModalRequest {
  /** The name under which the component is registered. */
  componentName: string
  componentProps?: Record<string, any>
  /** Properties of the frame around it. */
  modalProps?: Record<string, any>
}
export interface ModalItem extends ModalRequest {
  id: string
}
export interface ModalQueue {
  isActive: boolean
  /** The first is the one on the screen. */
  queue: ModalItem[]
}

export const modalQueueAdd = (payload: ModalRequest) => ({ type: MODAL_QUEUE_ADD, payload })
/** Closes one item; a second close of the same item finds nothing. Without an id the first one goes. */
export const modalQueueRemove = (id?: string) => ({ type: MODAL_QUEUE_REMOVE, payload: id })
export const modalQueueEnable = () => ({ type: MODAL_QUEUE_ENABLE })
export const modalQueueDisable = () => ({ type: MODAL_QUEUE_DISABLE })

const newId = () => Math.random().toString(16).slice(2)

export function modalQueue(state: ModalQueue = { isActive: false, queue: [] }, { type, payload }: any): ModalQueue {
  const { queue } = state
  switch (type) {
    case MODAL_QUEUE_ENABLE:
      return { ...state, isActive: true }
    case MODAL_QUEUE_DISABLE:
      return { ...state, isActive: false }
    case MODAL_QUEUE_ADD:
      return payload ? { ...state, queue: [...queue, { ...payload, id: newId() }] } : state
    case MODAL_QUEUE_REMOVE:
      return { ...state, queue: payload === undefined ? queue.slice(1) : queue.filter(({ id }) => id !== payload) }
    default:
      return state
  }
}

export const getModalQueue = (state: any): ModalQueue => state[ext()].modalQueue
export const isGlobalModalOpen = (state: any): boolean => getModalQueue(state).isActive && getModalQueue(state).queue.length > 0
