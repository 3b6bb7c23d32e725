import { readdirSync } from 'node:fs'
import { request } from 'node:http'
import { leaves } from '../../dev/api/features/configuration/documents/showcase'
import { linkWith } from './links'
import { allowsMessages } from './native/answers/firebase'
import { connectionOf } from './native/answers/network'
import { dimensionsOf } from './native/answers/reactNative'
import type { Phone } from './native/engine'
import type { Finger } from './screen/finger'
import type { Keyboard } from './screen/keyboard'
import type { Screen } from './screen/screen'
import { familiesAround, propsOf } from './screen/views'
import type { Device, Family, PushMessage, Report } from './types'

interface Parts {
  phone: Phone
  screen: Screen
  finger: Finger
  keyboard: Keyboard
  device: Device
  report: Report
  /** Reports misplaced elements, and saves the screen as a picture with this name. */
  look(name: string): void
  say(text: string): void
  serverUrl: string
}

/** Acts as the customer: waits, presses, answers dialogs. Tests consist of steps, which print what the customer sees. */
export class Customer {
  private steps = 0

  constructor(private readonly parts: Parts) {}

  get platform() {
    return this.parts.device.platform
  }

  get isDark() {
    return this.parts.device.scheme === 'dark'
  }

  wait(ms: number) {
    return this.parts.phone.wait(ms)
  }

  sees(wanted: string | RegExp): boolean {
    return !!this.parts.finger.find(wanted)
  }

  /** Reports an element that isn't centred horizontally. */
  expectCentred(wanted: string) {
    const { pageX, width } = this.parts.finger.find(wanted)?.box ?? { pageX: 0, width: 0 }
    const off = Math.round(pageX + width / 2 - this.parts.device.width / 2)
    if (off) this.parts.report('place', `"${wanted}" is ${off} points away from the centre`)
  }

  /** Waits for an element. The default is long enough for a busy machine. */
  async until(wanted: string | RegExp, ms = 30_000) {
    for (let left = ms; left > 0; left -= 100) {
      if (this.sees(wanted)) return
      await this.wait(100)
    }
    throw new Error(`never appeared: ${wanted}`)
  }

  /** Presses an element once it is there. A button that shows a spinner ignores touches, so this waits until it is ready. */
  async press(wanted: string | RegExp, then?: string | RegExp) {
    await this.until(wanted)
    const isBusy = () => this.parts.finger.find(wanted)?.props.accessibilityState?.busy
    for (let left = 300; left && isBusy(); left--) await this.wait(100)
    await this.parts.finger.press(wanted)
    if (then) await this.until(then)
    await this.settle()
  }

  async type(field: string, text: string) {
    await this.until(field)
    await this.parts.finger.type(field, text)
  }

  get hasDialog() {
    return this.parts.device.dialogs.length > 0
  }

  /** Answers the system's dialog with the given button, or with the first one. */
  async answer(label?: string) {
    const { dialogs } = this.parts.device
    for (let left = 300; left && !dialogs.length; left--) await this.wait(100)
    const dialog = dialogs.pop()
    const button = dialog?.buttons.find(one => !label || one.label === label)
    if (!dialog || !button) throw new Error(`no dialog${label ? ` with ${label}` : ''}`)
    this.parts.say(`   ${dialog.title} / ${dialog.message} → ${button.label}`)
    button.press()
    await this.settle()
  }

  /**
   * Goes back with Android's button or gesture, or with the button in the header on iPhones. On Android, this only closes the
   * on-screen keyboard if it is open.
   */
  async back() {
    const { screen, phone, finger } = this.parts
    const modal = screen.layers().modals.at(-1)
    finger.expectNoDialog()
    if (this.platform === 'ios') await finger.press('button.header.back')
    else if (screen.focused) screen.blur()
    else if (modal) screen.send(modal, 'topRequestClose', {})
    else phone.emit('hardwareBackPress')
    await this.settle()
  }

  /** Swipes from the left edge, as iPhones let customers go back. Does nothing if no stack around the screen allows that. */
  async swipeBack() {
    const { screen, phone, finger, device } = this.parts
    const x = 10
    finger.expectNoDialog()
    const handlerTag = screen.gestures.forSwipeRight(x, finger.at({ x, y: device.height / 2 }))
    if (handlerTag) {
      const movement = { translationX: 0, translationY: 0, velocityX: 500, velocityY: 0 }
      for (const [oldState, state, translationX] of [
        [0, 2, 0],
        [2, 4, 10],
        [4, 5, device.width * 0.8],
      ])
        phone.emit('onGestureHandlerStateChange', { ...movement, handlerTag, oldState, state, translationX })
    }
    await this.settle()
  }

  /** Swipes from the left edge on a screen that customers must not leave. The app may open a closed screen again, but empty. */
  async tryToLeave(element: string) {
    const { finger } = this.parts
    const before = finger.find(element)?.family
    await this.swipeBack()
    if (finger.find(element)?.family !== before) throw new Error(`a swipe from the left edge closes the screen with "${element}"`)
  }

  /** Changes something on the development server, with a request to its controls. */
  control(method: string, path: string, body: object) {
    return new Promise((resolve, reject) => {
      const options = { method, headers: { 'content-type': 'application/json' } }
      const sent = request(`${this.parts.serverUrl}/dev/${path}`, options, answer => answer.resume().on('end', resolve))
      sent.on('error', reject).end(JSON.stringify(body))
    })
  }

  connect(connection: Device['connection']) {
    const { device, phone } = this.parts
    device.connection = connection
    phone.emit('netInfo.networkStatusDidChange', connectionOf(device))
  }

  /** Whether the customer has allowed push messages. They agree as soon as they are asked. */
  get allowsMessages(): boolean {
    return allowsMessages(this.parts.device)
  }

  /** Delivers a push message while the app is open. The app shows it, so the iPhone mustn't show it as well. */
  receive(content: PushMessage) {
    const { phone, report } = this.parts
    const isShownBySystem = phone.hearsOf('ExpoNotificationsHandlerModule', 'onHandleNotification')
    if (this.platform === 'ios' && isShownBySystem) report('step', `the message "${content.messageId}" is shown twice`)
    phone.emit('rnfb_messaging_message_received', content)
  }

  /** Taps a push message while the app is running. */
  tap(content: PushMessage) {
    const { device, phone } = this.parts
    device.message = { content, isReported: true }
    phone.emit('rnfb_messaging_notification_opened', content)
    return this.settle()
  }

  /** Ends the app, as the system may do, and opens it again: from its icon or from a push message. */
  reopen(content?: PushMessage) {
    const { device, phone } = this.parts
    device.dialogs.length = 0
    device.state = 'active'
    if (content) device.message = { content, isReported: false }
    phone.startAgain()
  }

  /** The photos and other files that the app has left in its cache. */
  get cachedFiles(): string[] {
    const entries = readdirSync(`${this.parts.device.folder}/cache`, { recursive: true, withFileTypes: true })
    return entries.filter(entry => entry.isFile()).map(({ name }) => name)
  }

  /** Puts the app in the background, for example because the customer opens another one. */
  leave() {
    const { phone } = this.parts
    if (this.platform === 'ios') phone.enter('inactive')
    phone.enter('background')
  }

  comeBack() {
    this.parts.phone.enter('active')
    return this.settle()
  }

  /** Makes Android replace the app's window, as it does after a change of the display size. */
  renewWindow() {
    return this.parts.phone.renewWindow()
  }

  /** Changes the size of the app's window, as a split screen does. */
  resize(width: number, height: number) {
    const { device, phone, screen } = this.parts
    Object.assign(device, { width, height })
    phone.emit('didUpdateDimensions', dimensionsOf(device))
    screen.resize()
    return this.settle()
  }

  /** Taps a link in another app while this app is running. */
  follow(link: string) {
    this.parts.phone.emit('url', { url: link })
    return this.settle()
  }

  /** Opens a screen of the document "showcase" with a link, by its title. */
  open(title: string) {
    return this.follow(linkWith({ shortcut_ids: [leaves.find(({ attributes }) => attributes.title === title)!.id] }))
  }

  /** The URL of the page in the current web view. */
  get page(): string | undefined {
    return this.webView?.props.newSource?.uri
  }

  private get webView() {
    return this.parts.screen.elements().findLast(({ family }) => family.view === 'RNCWebView')
  }

  /** Follows a link in the web view. The app can prevent that, and open the URL in the system's browser instead. */
  async followInWebView(url: string) {
    const { device, screen } = this.parts
    const isIos = device.platform === 'ios'
    Object.assign(device, { openedUrl: undefined, mayLoad: undefined })
    screen.send(this.webView!, 'topShouldStartLoadWithRequest', { url, lockIdentifier: 1, ...(isIos && { isTopFrame: true }) })
    await this.settle()
    if (device.mayLoad === undefined) throw new Error(`the app doesn't say whether the web view may load ${url}`)
    if (!device.mayLoad) return
    await screen.webPages.load(this.webView!, url, () => this.expectFormerHost(url))
    await this.settle()
  }

  /** Checks that a message above the web view has a background. Otherwise, the page below would show through. */
  expectPageHidden(message: string) {
    const around = familiesAround(this.webView)
    const above = familiesAround(this.parts.finger.find(message)).filter(family => !around.includes(family))
    const isOpaque = ({ shown }: Family) => propsOf(shown!).backgroundColor >>> 24 === 255
    if (!above.some(isOpaque)) throw new Error('the failed page shows through')
  }

  /** Makes the page in the web view load another one, and stop that at once. */
  async stopInWebView(url: string) {
    this.parts.screen.webPages.stopLoading(this.webView!, url)
    await this.expectFormerHost(url)
  }

  private async expectFormerHost(url: string) {
    await this.settle()
    const host = new URL(url).host.toUpperCase()
    if (this.sees(host)) throw new Error(`the header says ${host} while the former page is still visible`)
  }

  /** Makes an iPhone unload the page in the web view, as it does if other apps need memory. */
  async unloadPage() {
    const before = this.webView!.family
    this.parts.screen.send(this.webView!, 'topContentProcessDidTerminate', {})
    await this.settle()
    if (this.webView!.family === before) throw new Error('the page stays empty')
  }

  /** Makes a video in the web view fill the display. Returns a function that tells whether it still does. */
  async fillDisplay() {
    const { screen } = this.parts
    const page = screen.webPages.change(this.webView!, 'fullscreenchange', { fullscreenElement: {} })
    await this.settle()
    return () => page.fullscreenElement !== null
  }

  /** Leaves the app while a video plays in the web view. Returns whether the video goes on. */
  leaveVideo() {
    const { screen } = this.parts
    return screen.webPages.change(this.webView!, 'visibilitychange', { hidden: true }).video.isPlaying
  }

  /** The last URL that the app asked the phone to open, for example in the browser. */
  get openedUrl() {
    return this.parts.device.openedUrl
  }

  /** Says which account to choose when Google or Facebook next asks for one. If it is undefined, the customer cancels. */
  willChoose(account?: string) {
    this.parts.device.account = account
  }

  get textMessages() {
    return this.parts.device.textMessages
  }

  /** Waits until all animations have ended and no request is in flight. */
  settle() {
    return this.parts.phone.settle()
  }

  /** Runs one step of a test and saves a picture of the result. If it fails, a fault is reported and the test continues. */
  async step(name: string, work: () => Promise<unknown>) {
    const { screen, finger, keyboard, device, report, look, say } = this.parts
    report('doing', name)
    try {
      await work()
      say(`✓ ${name}`)
    } catch (error) {
      say(`✗ ${name}`)
      report('step', `${name}: ${(error as Error).message}`)
    }
    if (screen.focused) {
      screen.blur()
      await this.settle()
    }
    say(`   ${finger.texts().join(' | ').slice(0, 300)}`)
    for (const { title, message, buttons } of device.dialogs) {
      say(`   open dialog: ${title} / ${message} [${buttons.map(button => button.label)}]`)
    }
    look(`${String(++this.steps).padStart(2, '0')}-${name.replace(/[^\p{L}\p{N}]+/gu, '-')}`)
    await keyboard.tryFields()
  }
}
