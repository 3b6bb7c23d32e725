import type { Request } from '@playwright/test'
import { findDocument } from '../dev/api/features/configuration/updates'
import { type App, expect, test } from './app'
import { withSettings } from './clientDocument'

// Presses every button that customers can reach after a start. Finds "dead" buttons, after which nothing happens, and "lost" ways,
// from which "back" doesn't return. It takes too long for `npm test`, so it has its own command: `npm run crawl`.

const clients = ['standard', 'classic', 'showcase']
/** A customer with many points, one with few, and one who isn't signed in. */
const customers = ['mila', 'jonas', 'visitor']
const BUTTONS_IN_A_ROW = 4

/** Buttons that rightly have no effect or no way back, by their screen and name. They aren't pressed. */
const withoutEffect = [
  // A place or event is already selected on its own map.
  /(SinglePlaceMap|MapScreen).* (map\.pin|place\.item)/,
  // The app restarts in the new design, so "back" can't return.
  /ThemePickerScreen.* alert\.button/,
  // Customers without a status already see the first part's picture.
  / statusImage\.section/,
  // A panel's handle is for dragging.
  / Griff des Panels$/,
  // Lists are always sorted in one direction, and this one is already selected.
  / Aufsteigend$/,
]

/** Buttons after which "back" rightly leads elsewhere, by the screen that they open and their name. */
const withoutReturn = [
  // For visitors, the login opens in the current tab. Instead of "back", the tabs lead away from it.
  /^tarvik\.auth\.(Login|GenericAuth)Screen/,
  // If the customer closes or uses the code of a reward that was just activated, the reward's page closes as well.
  /(BountyDetailsScreen.* Prämie aktivieren| Öffnen)$/,
  // The app restarts after signing out.
  / Abmelden$/,
]

const isListed = (buttons: RegExp[], screen: string, name: string) => buttons.some(each => each.test(`${screen} ${name}`))

/** Runs in the page. Finds the buttons that can be pressed now, or the one with this name. Scrolls to the last one. */
function findButtons(wanted?: string) {
  const found = new Map<string, [x: number, y: number]>()
  const isPointer = (element: Element | null) => element !== null && getComputedStyle(element).cursor === 'pointer'
  for (const button of document.querySelectorAll<HTMLElement>('body *')) {
    const isButton = isPointer(button) && (button.tabIndex >= 0 || !isPointer(button.parentElement))
    const isDone = button.matches(':disabled, [aria-disabled=true], [aria-selected=true], [role=radio][aria-checked=true]')
    if (!isButton || isDone || !button.checkVisibility() || button.closest('[inert]')) continue
    const { testid = '' } = button.dataset
    // The rows of a list are alike, such as "place.item.2", "country.AT" or "Add to calendar: Brunch". Only one is pressed.
    const list = /^.*?\W(?=\d|[A-Z]{1,2}$)/.exec(testid)?.[0]
    const text = button.ariaLabel || button.textContent || testid
    const name = list ? `${list}#` : text.replace(/(?<=\D)\s*[:\d].*/s, '').slice(0, 40)
    if (found.has(name) || (wanted !== undefined && name !== wanted)) continue
    // Scrolling inside a map would move it away from its pins.
    if (!button.closest('.leaflet-container')) button.scrollIntoView({ block: 'center' })
    const { x, y, width, height } = button.getBoundingClientRect()
    const centre = [x + width / 2, y + height / 2] as const
    // Something else may cover the button, such as a dialog.
    if (button.contains(document.elementFromPoint(...centre))) found.set(name, [...centre])
  }
  return [...found].map(([name, centre]) => ({ name, centre }))
}

/** Runs in the page. Reads the open screen from the navigation library, and the page's content. */
function readPage() {
  const container = Object.entries(document.getElementById('root') ?? {}).find(([key]) => key.startsWith('__reactContainer'))
  let fiber = container?.[1].stateNode.current
  while (fiber && !fiber.memoizedProps?.value?.getRootState) fiber = fiber.child
  const dialogs = [...document.querySelectorAll('[role=dialog], [role=alertdialog]')].filter(each => each.checkVisibility())
  return {
    title: `${document.title} ${dialogs.length}`,
    screen: `${fiber?.memoizedProps.value.getCurrentRoute()?.key} ${dialogs.length}`,
    // "Back" doesn't close questions.
    isQuestion: dialogs.some(({ role }) => role === 'alertdialog'),
    isTyping: document.activeElement?.matches('input, textarea'),
    // Every press changes these styles for a moment.
    content: document.body.innerHTML.replace(/\s*(transition|outline)[^;"]*;?/g, ''),
  }
}

/** Runs in the page. Replaces the camera, which headless Chromium lacks, with a black picture. */
function showBlackCamera() {
  const getUserMedia = async () => {
    const canvas = document.createElement('canvas')
    // The stream only sends a picture when something is drawn.
    setInterval(() => canvas.getContext('2d')?.fillRect(0, 0, 1, 1), 500)
    return canvas.captureStream()
  }
  Object.assign(navigator.mediaDevices ?? {}, { getUserMedia })
}

/** Leaves out the number of dialogs. */
const routeOf = (screen: string) => screen.replace(/ \d+$/, '')
const isTab = (button: string) => button.endsWith(' tab')
const isClosing = (button: string) => button === 'Zurück' || button === 'Schließen'

/** The page that the crawler has reached. */
type OpenPage = Awaited<ReturnType<Crawler['follow']>>

class Crawler {
  private readonly knownButtons = new Set<string>()
  private readonly openRequests = new Set<Request>()
  /** Counts what a button does without changing the page. */
  private otherEffects = 0

  constructor(
    private readonly app: App,
    private readonly page = app.page,
  ) {
    const count = () => this.otherEffects++
    page.on('download', count)
    page.on('filechooser', count)
    page.on('popup', popup => void popup.close().then(count))
    page.on('request', request => {
      if (request.url().includes('/dev/')) return
      count()
      this.openRequests.add(request)
    })
    page.on('requestfinished', request => this.openRequests.delete(request))
    page.on('requestfailed', request => this.openRequests.delete(request))
  }

  /** Reads the page. If the app is just starting again, waits for it. */
  private read(): Promise<ReturnType<typeof readPage>> {
    return this.page.evaluate(readPage).catch(() => this.page.waitForTimeout(500).then(() => this.read()))
  }

  /** Waits until the page stops changing. */
  private async settle() {
    let now = await this.read()
    for (let tries = 0, before = ''; tries < 20 && (now.content !== before || this.openRequests.size); tries++) {
      before = now.content
      await this.page.waitForTimeout(250)
      now = await this.read()
    }
    return now
  }

  /** Does something, and waits for its effect. */
  private async after(action: () => Promise<unknown>) {
    const before = await this.read()
    this.otherEffects = 0
    await action()
    let hasEffect = false
    for (let tries = 0; tries < 10 && !hasEffect; tries++) {
      await this.page.waitForTimeout(150)
      const now = await this.read()
      hasEffect = this.otherEffects > 0 || now.content !== before.content || now.isTyping !== before.isTyping
    }
    const now = await this.settle()
    const buttons = await this.page.evaluate(findButtons, undefined)
    return { ...now, buttons: buttons.map(({ name }) => name), hasEffect }
  }

  private async press(name: string) {
    const find = async () => (await this.page.evaluate(findButtons, name))[0]
    // The button may still be loading.
    for (let tries = 0; tries < 10 && !(await find()); tries++) await this.page.waitForTimeout(300)
    // Scrolling to the button may load further content.
    await this.settle()
    const button = await find()
    const after = await this.after(async () => button && this.page.mouse.click(...button.centre))
    return { ...after, isFound: button !== undefined }
  }

  /** Starts the app as if it were new, and presses these buttons. */
  private async follow(path: string[]) {
    await this.app.control('POST', 'reset')
    this.openRequests.clear()
    const start = async () => {
      await this.app.open()
      await this.page.getByRole('tab').first().waitFor()
    }
    const trail = [await this.after(start)]
    for (const name of path) trail.push(await this.press(name))
    return { ...trail.at(-1)!, isOpen: (screen: string) => trail.some(each => each.screen === screen) }
  }

  /** Presses a button. If it opens a screen, goes back. */
  private async pressAndReturn(name: string, here: OpenPage) {
    const there = await this.press(name)
    const opensScreen = !isTab(name) && !here.isOpen(there.screen)
    const now = opensScreen ? await this.after(() => this.page.evaluate(() => history.back())) : there
    const isBack = now.screen === here.screen
    // A dialog may close when one of its buttons opens a screen.
    const isExpected = there.isQuestion || isListed(withoutReturn, there.screen, name)
    const isLost = opensScreen && routeOf(now.screen) !== routeOf(here.screen) && !isExpected
    // A button may be missing if it only appeared after another one had been pressed.
    const fault = there.hasEffect ? isLost && 'lost' : there.isFound && 'dead'
    return { there, fault, isUnchanged: isBack && String(now.buttons) === String(here.buttons) }
  }

  /** Returns the buttons that no screen with this title had before. */
  private takeNewButtons({ title, buttons }: { title: string; buttons: string[] }) {
    const key = (name: string) => (isTab(name) ? name : `${title} ${name}`)
    const found = buttons.filter(name => !this.knownButtons.has(key(name)))
    for (const name of found) this.knownButtons.add(key(name))
    // After closing a page, the crawler has to start again. So these buttons come last.
    return found.sort((a, b) => Number(isClosing(a)) - Number(isClosing(b)))
  }

  /** Presses all buttons. Returns the faults. */
  async crawl() {
    const faults: string[] = []
    const pages = [{ path: [] as string[], buttons: this.takeNewButtons(await this.follow([])) }]
    for (const { path, buttons } of pages) {
      let here: OpenPage | undefined
      for (const name of buttons) {
        here ??= await this.follow(path)
        if (isListed(withoutEffect, here.screen, name)) continue
        let result = await this.pressAndReturn(name, here)
        // A fault only counts if it also happens after a new start.
        if (result.fault) {
          here = await this.follow(path)
          result = await this.pressAndReturn(name, here)
        }
        const way = [...path, name]
        if (result.fault) {
          faults.push(`${result.fault}: ${way.join(' > ')}`)
          // A crawl can take an hour, so each fault is shown at once.
          console.log(test.info().titlePath.at(-2), faults.at(-1))
        }
        const newButtons = !isTab(name) && way.length < BUTTONS_IN_A_ROW ? this.takeNewButtons(result.there) : []
        if (newButtons.length) pages.push({ path: way, buttons: newButtons })
        if (!result.isUnchanged) here = undefined
      }
    }
    return faults
  }
}

// The nearest café has a reward of its own.
test.use({ geolocation: { latitude: 48.2025, longitude: 16.3695 }, permissions: ['geolocation', 'camera', 'clipboard-write'] })

for (const client of clients) {
  const document = findDocument(client) as Parameters<typeof withSettings>[0]
  const find = (wanted: string) => document.included.find(({ id }) => id === wanted) as any
  const root = find(document.data.relationships.navigation.data[0]!.id)
  for (const { id } of root.relationships.children.data) {
    const { title } = find(id).attributes
    // Tabs that nobody has opened yet don't have screens. So each test starts with another tab.
    const startingHere = JSON.parse(JSON.stringify(document).replace('"startingScreen":null', `"startingScreen":"${id}"`))
    for (const customer of customers) {
      const isVisitor = customer === 'visitor'
      test.describe(`${client}, ${customer}, ${title.de ?? title}`, () => {
        test.use({ serverOptions: { document: withSettings(startingHere, 'tarvik.auth', { allScreensProtected: !isVisitor }) } })
        test('every button has an effect, and "back" returns from every screen', async ({ app, page }) => {
          test.setTimeout(7_200_000)
          // Every start counts as the app's first.
          await page.addInitScript(() => window === top && [localStorage, sessionStorage].map(each => each.clear()))
          await page.addInitScript(showBlackCamera)
          if (!isVisitor) await app.signIn(customer)
          expect(await new Crawler(app).crawl()).toEqual([])
        })
      })
    }
  }
}
