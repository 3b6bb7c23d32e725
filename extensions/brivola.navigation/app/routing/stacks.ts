import type { ScreenComponent } from '@app/framework'
import type { AnyComponent, AnyProps } from '@app/kit'
import { MODAL, NAV_APP_SCREENS_STACK } from '../names'
import { closeInside, closeRoute, hasOpenScreens, isOpen, replaceInside } from './container'
import { navigateTo, resolveNavigationParams } from './navigate'
import { hasOrigin, noteOrigin, returnToNearest, takeOrigin } from './origins'
import { nextScreenId, type Open, type ParamsOf, type RouteParams, type ScreenId } from './routeParams'

export interface StackScreen {
  name: string
  component: ScreenComponent
  [option: string]: unknown
}

interface StackRegistration {
  name: string
  screens: StackScreen[]
  /** The navigator that draws the stack. The default is a plain stack navigator. */
  NavigationStack?: { Navigator: AnyComponent; Screen: AnyComponent }
  screenOptions?: object | ((props: AnyProps) => object)
  navigatorOptions?: { initialRouteName?: string; [option: string]: unknown }
  /** Whether the stack opens on top of the main navigation, so that it hides the tab bar. True by default. */
  rootStack?: boolean
}

export interface NavigationStackConfig {
  name: string
  isRootStack: boolean
  stack: Pick<StackRegistration, 'NavigationStack' | 'screens' | 'screenOptions' | 'navigatorOptions'>
}

const registeredStacks: NavigationStackConfig[] = []

function registerNavigationStack({ name, rootStack, ...stack }: StackRegistration) {
  registeredStacks.push({ name, isRootStack: rootStack ?? true, stack })
}

function removeNavigationStack(name: string) {
  for (let i = registeredStacks.length - 1; i >= 0; i--) if (registeredStacks[i]!.name === name) registeredStacks.splice(i, 1)
}

function openStack<const Id extends string = string>(name: string, params?: ParamsOf<Id>, screenId?: ScreenId<Id>) {
  const registered = registeredStacks.find(stack => stack.name === name)
  if (!registered && name !== MODAL) throw new Error(`Stack with name ${name} is not registered`)
  // The build may lack the screen's extension. Without this check, the stack would open its first screen instead.
  if (registered && screenId && !registered.stack.screens.some(screen => screen.name === screenId)) {
    return console.warn(`The stack "${name}" has no screen "${screenId}".`)
  }
  noteOrigin(name)
  const screen = screenId ?? registered?.stack.navigatorOptions?.initialRouteName ?? registered?.stack.screens[0]?.name
  navigateTo(name, { screen, params: { ...params } })
}

/**
 * Returns to the screen from which a stack was opened. A login inside a tab closes the screens over the tabs. If one of them needed
 * the login, it opens again.
 */
function returnTo(origin: NonNullable<ReturnType<typeof takeOrigin>>, stack: string) {
  const route = returnToNearest(origin)
  if (!route) closeRoute(stack)
  const appScreens = registeredStacks.find(({ name }) => name === NAV_APP_SCREENS_STACK)?.stack.screens
  const isShortcutProtected = origin.params?.shortcut?.settings?.brivolaAuth?.protected
  const needsLogin = appScreens?.find(({ name }) => name === origin.name)?.component.loginRequired ?? isShortcutProtected
  if (route !== origin && origin.isOverTabs && needsLogin) openStack<string>(NAV_APP_SCREENS_STACK, origin.params, origin.name)
}

function closeStack(name: string, close?: () => void) {
  if (!hasOrigin(name)) return console.warn('Unable to find matching stack to close. Ignoring')
  const origin = takeOrigin(name)
  if (close) close()
  else if (isOpen(name)) {
    if (origin) returnTo(origin, name)
    else closeRoute(name)
  } else if (!hasOpenScreens(name)) console.warn('Unable to find matching stack to close. Ignoring')
  // The stack may also be open in a tab that isn't selected. If it stayed open there, "back" would return to it.
  if (!isOpen(name) && hasOpenScreens(name)) closeRoute(name)
}

/** Closes the screens of a stack for which `shouldClose` returns true. If no others are left, closes the whole stack. */
function closeScreens(name: string, shouldClose: (screen: string) => boolean) {
  if (!closeInside(name, shouldClose)) closeStack(name)
}

/**
 * Opens another screen of the same kind on top of the open one, such as a second configured screen. "Back" returns to the first
 * one, even if both have the same content. `openStack` would then return to the open screen.
 */
const openAnother = <const Id extends string>(name: string, params: ParamsOf<Id>, screenId: ScreenId<Id>) =>
  openStack<string>(name, { key: nextScreenId(screenId), ...params }, screenId)

/** Stacks that extensions register by name. Their screens are opened by code, not by shortcuts. */
export const NavigationStacks = {
  registerNavigationStack,
  removeNavigationStack,
  getRegisteredStacks: () => registeredStacks,
  openStack,
  openAnother,
  /** Returns whether `openStack` was called without a later `closeStack`. Stays true if the customer goes back. */
  isStackOpen: hasOrigin,
  closeStack,
  closeScreens,
}

export interface ModalScreenEntry {
  name: string
  /** The component to show. The default is the app's screen with this name. */
  component?: ScreenComponent
  initialParams?: RouteParams
  options?: object | ((props: AnyProps) => object)
  [option: string]: unknown
}

const modalScreens: ModalScreenEntry[] = []
const modalNames = new Set<string>()

/** Registers modal screens. If a name is registered twice, the first registration counts. */
function registerModalScreens(screens?: readonly (string | ModalScreenEntry)[]) {
  for (const item of screens ?? []) {
    const entry = typeof item === 'string' ? { name: item } : item
    if (!entry?.name) throw new Error(`Attempted to register invalid modal screen with configuration: ${JSON.stringify(item)}`)
    if (!modalNames.has(entry.name)) modalScreens.push(entry)
    modalNames.add(entry.name)
  }
}

export const ModalScreens = {
  registerModalScreens,
  getModalScreens: () => modalScreens,
  isRegistered: (name = '') => modalNames.has(name),
}

export const openInModal: Open = (screenId: string, params?: RouteParams) => {
  if (!modalNames.has(screenId)) {
    return console.warn('Attempting to navigate to modal screen that is not registered')
  }
  NavigationStacks.openStack(MODAL, { ...params }, screenId)
}

/**
 * Replaces the current modal screen, so that "back" doesn't return to it. Use it if one modal screen follows another, such as the
 * questions after a login. Opens the modal stack if it isn't open yet.
 */
export const replaceInModal: Open = (screenId: string, params?: RouteParams) => {
  const { params: given } = resolveNavigationParams(screenId, params)
  if (!modalNames.has(screenId) || !replaceInside(MODAL, screenId, given)) openInModal(screenId, params)
}

/** Closes all modal screens, and returns to the screen from which the first of them was opened. */
export const closeModal = () => NavigationStacks.closeStack(MODAL)
