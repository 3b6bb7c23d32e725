import type { ScreenComponent } from '@app/framework'
import type { AnyComponent, AnyProps } from '@app/kit'
import { MODAL } from '../names'
import { closeInside, getCurrentRoute, goToKey, hasOpenScreens, isOpen, replaceInside, takeOff } from './container'
import { navigateTo, resolveNavigationParams } from './navigate'
import { nextScreenId, type Open, type ParamsOf, type Route, type RouteParams, type ScreenId } from './routeParams'

export interface StackScreen {
  name: string
  component: ScreenComponent
  [option: string]: unknown
}

interface StackRegistration {
  name: string
  screens: StackScreen[]
  /** The navigator for the stack. The default is a plain stack navigator. */
  NavigationStack?: { Navigator: AnyComponent; Screen: AnyComponent }
  screenOptions?: object | ((props: AnyProps) => object)
  navigatorOptions?: { initialRouteName?: string; [option: string]: unknown }
  /** Puts the stack beside the main navigation instead of inside it. */
  rootStack?: boolean
}

export interface NavigationStackConfig {
  name: string
  isRootStack: boolean
  stack: Pick<StackRegistration, 'NavigationStack' | 'screens' | 'screenOptions' | 'navigatorOptions'>
}

const registeredStacks: NavigationStackConfig[] = []
/** The route from which each stack was opened. Closing the stack returns there. */
const openStacks = new Map<string, Route | undefined>()

function registerNavigationStack({ name, rootStack, ...stack }: StackRegistration) {
  registeredStacks.push({ name, isRootStack: rootStack ?? true, stack })
}

function removeNavigationStack(name: string) {
  for (let i = registeredStacks.length - 1; i >= 0; i--) if (registeredStacks[i]!.name === name) registeredStacks.splice(i, 1)
}

function openStack<const Id extends string = string>(name: string, params?: ParamsOf<Id>, screenId?: ScreenId<Id>) {
  const registered = registeredStacks.find(stack => stack.name === name)
  if (!registered && name !== MODAL) throw new Error(`Stack with name ${name} is not registered`)
  // Without this check the stack would open at its first screen, for example if the build lacks the screen's extension.
  if (registered && screenId && !registered.stack.screens.some(screen => screen.name === screenId)) {
    return console.warn(`The stack "${name}" has no screen "${screenId}".`)
  }
  // If the customer has left a stack with the back button, it is closed, and its old return point no longer counts.
  if (!openStacks.has(name) || !isOpen(name)) openStacks.set(name, getCurrentRoute() as Route | undefined)
  const screen = screenId ?? registered?.stack.navigatorOptions?.initialRouteName ?? registered?.stack.screens[0]?.name
  navigateTo(name, { screen, params: { ...params } })
}

function closeStack(name: string, close?: () => void) {
  if (!openStacks.has(name)) return console.warn('Unable to find matching stack to close. Ignoring')
  const previousRoute = openStacks.get(name)
  openStacks.delete(name)
  if (close) close()
  else if (isOpen(name)) {
    if (!previousRoute || !goToKey(previousRoute.key, previousRoute.params)) takeOff(name)
  } else if (!hasOpenScreens(name)) console.warn('Unable to find matching stack to close. Ignoring')
  // Behind tabs or a drawer its screens would stay open, and "back" would lead there.
  if (!isOpen(name) && hasOpenScreens(name)) takeOff(name)
}

/** Closes some screens of a stack, and the stack if it has no others. */
function closeScreens(name: string, isClosed: (screen: string) => boolean) {
  if (!closeInside(name, isClosed)) closeStack(name)
}

/**
 * Opens a second screen of the same kind, such as another configured screen. "Back" returns to the first one. `openStack` instead
 * reuses the open one with new parameters.
 */
const openAnother = <const Id extends string>(name: string, params: ParamsOf<Id>, screenId: ScreenId<Id>) =>
  openStack<string>(name, { key: nextScreenId(screenId), ...params }, screenId)

/** Named stacks for screens that no shortcut opens. */
export const NavigationStacks = {
  registerNavigationStack,
  removeNavigationStack,
  getRegisteredStacks: () => registeredStacks,
  openStack,
  openAnother,
  /** Returns whether the stack can be closed. */
  isStackOpen: (name: string) => openStacks.has(name),
  closeStack,
  closeScreens,
}

export interface ModalScreenEntry {
  name: string
  /** The default is the app's screen of that name. */
  component?: ScreenComponent
  initialParams?: RouteParams
  options?: object | ((props: AnyProps) => object)
  [option: string]: unknown
}

const modalScreens: ModalScreenEntry[] = []
const modalNames = new Set<string>()

/** Registers modal screens. The first registration of a name counts. */
function registerModalScreens(screens?: readonly (string | ModalScreenEntry)[]) {
  for (const item of screens ?? []) {
    const entry = typeof item === 'string' ? { name: item } : item
    if (!entry?.name) throw new Error(`Attempted to register invalid modal screen with configuration: ${JSON.stringify(item)}`)
    if (!modalNames.has(entry.name)) modalScreens.push(entry)
    modalNames.add(entry.name)
  }
}

export const ModalScreens = { registerModalScreens, getModalScreens: () => modalScreens }

export const openInModal: Open = (screenId: string, params?: RouteParams) => {
  if (!modalNames.has(screenId)) {
    return console.warn('Attempting to navigate to modal screen that is not registered')
  }
  NavigationStacks.openStack(MODAL, { ...params }, screenId)
}

/**
 * Shows the next question of a chain instead of the answered one, so that "back" doesn't return to that. Opens the modal stack if
 * it isn't open.
 */
export const replaceInModal: Open = (screenId: string, params?: RouteParams) => {
  const { params: given } = resolveNavigationParams(screenId, params)
  if (!modalNames.has(screenId) || !replaceInside(MODAL, screenId, given)) openInModal(screenId, params)
}

/** Returns to where the first of the open modal screens was opened. */
export const closeModal = () => NavigationStacks.closeStack(MODAL)
