import type { ScreenComponent } from '@app/framework'
import { MODAL } from '../names'
import type { RouteParams } from '../routing/routeParams'
import { NavigationStacks } from './NavigationStacks'

export interface ModalScreenEntry {
  name: string
  /** When absent, the app's screen of that name. */
  component?: ScreenComponent
  initialParams?: RouteParams
  options?: object | ((props: any) => object)
  [option: string]: unknown
}

const modalScreens: ModalScreenEntry[] = []

/** The first registration of a name wins. */
function registerModalScreens(screens?: readonly (string | ModalScreenEntry)[]) {
  for (const item of screens ?? []) {
    const entry = typeof item === 'string' ? { name: item } : item
    if (!entry?.name) throw new Error(`Attempted to register invalid modal screen with configuration: ${JSON.stringify(item)}`)
    if (!modalScreens.some(({ name }) => name === entry.name)) modalScreens.push(entry)
  }
}

export const ModalScreens = { registerModalScreens, getModalScreens: () => modalScreens }

export function openInModal(screenId: string, params?: RouteParams) {
  if (!modalScreens.some(({ name }) => name === screenId)) {
    return console.warn('Attempting to navigate to modal screen that is not registered')
  }
  NavigationStacks.openStack(MODAL, { ...params }, screenId)
}

/** Returns to where the first of the open modal screens was opened. */
export const closeModal = () => NavigationStacks.closeStack(MODAL)
