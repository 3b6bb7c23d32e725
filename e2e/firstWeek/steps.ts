import { slides } from '../../dev/api/features/controls/samples'
import { type App, expect, type Page } from '../app'
import { test as base, type FakeCamera } from '../receipts/cameraTest'

export { expect }

export const email = 'ida@dorva.example'
export const password = 'kaffee-mit-milch'

/** A new customer, and her actions in the app. */
class Ida {
  constructor(
    private readonly app: App,
    private readonly page: Page,
    private readonly camera: FakeCamera,
  ) {}

  /** Finds an element on the current screen. Earlier screens are hidden, but still in the page. */
  shown(testId: string) {
    return this.page.getByTestId(testId).filter({ visible: true })
  }
  press(...testIds: string[]) {
    return testIds.reduce((before, testId) => before.then(() => this.shown(testId).click()), Promise.resolve())
  }
  async fill(texts: Record<string, string>) {
    for (const [testId, text] of Object.entries(texts)) await this.shown(testId).fill(text)
  }
  button(name: string | RegExp) {
    return this.page.getByRole('button', { name, exact: true }).filter({ visible: true })
  }
  private answer(name: string) {
    return this.page.getByRole('alertdialog').getByRole('button', { name, exact: true }).click()
  }
  private goTo(tab: string) {
    return this.page.getByRole('tab', { name: tab }).click()
  }
  back() {
    return this.press('button.header.back')
  }

  async looksAtTheSlides() {
    await expect(this.page.getByText(slides[0]!.title.de)).toBeVisible()
    await this.press('button.skip')
  }

  async hasPoints(points: number) {
    await this.goTo('Treueclub')
    await expect(this.button(new RegExp(`(^| )${points} Sterne`)).first()).toBeVisible()
  }

  async showsHerCard() {
    await this.button('Kundenkarte zeigen').click()
    await expect(this.page.getByTestId('customerCard')).toContainText('Ida Kern')
    await this.press('loyaltyCard.close')
  }

  async scansAReceipt(total: string) {
    await this.button('Beleg scannen').click()
    await this.press('receipt.scan')
    this.camera.show(this.camera.newReceipt({ total }))
    await this.page.getByTestId('modal.congrats').getByRole('button').last().click()
    this.camera.clear()
  }

  async ratesTheVisit() {
    await this.press('button-rating-4')
    await this.fill({ 'input.feedback': 'Der Schaum war wunderbar' })
    await this.press('button.send')
    await this.answer('OK')
    await this.button('Nicht jetzt').click()
    await this.back()
  }

  async readsThePush() {
    const notification = { title: 'Heute doppelte Sterne', body: 'Bis 18 Uhr zählt jeder Kaffee zweimal' }
    const data = { open_type: 'reward_details', reward_id: '101' }
    await this.app.control('POST', 'push', { user: 'ida', how: 'foreground', inbox: true, message: { notification, data } })
    await expect(this.page.getByRole('alertdialog')).toContainText(notification.title)
    await this.answer('Anzeigen')
    await expect(this.shown('reward.details')).toContainText('Melange')
    await this.back()
    await this.goTo('Nachrichten')
    await expect(this.page.getByText(notification.title).filter({ visible: true })).toBeVisible()
  }

  async findsAShopOnTheMap() {
    await this.goTo('Filialen')
    await this.press('locations.toggleMap', 'map.pin.2', 'place.item.2')
    await expect(this.shown('screen.placeDetails')).toContainText('DORVA RING')
  }

  async redeemsARewardInTheShop() {
    await this.shown('screen.placeDetails').getByRole('button', { name: 'Croissant am Ring' }).click()
    await expect(this.shown('reward.details')).toContainText('Kärntner Ring')
    await this.back()
    await expect(this.shown('screen.placeDetails')).toContainText('DORVA RING')
    await this.goTo('Treueclub')
    await this.button(/^Stück Torte/).click()
    await this.press('reward.redeem', 'reward.shopPicker')
    await this.page.getByTestId('locations.picker').getByRole('button', { name: 'Dorva Ring' }).click()
    await this.press('variation.cake')
    await this.page.getByText('Mohn mit Zwetschke').click()
    await this.press('loyalty.reward.redeemfinal')
    await this.answer('Bestätigen')
    await expect(this.page.getByTestId('modal.voucher')).toContainText('Mohn mit Zwetschke')
    await this.press('voucher.finish')
    await this.answer('Ja')
    await expect(this.page.getByText('Gefällt dir die App?')).toBeVisible()
    await this.button('Überspringen').click()
  }

  async invitesAFriend() {
    await this.goTo('Treueclub')
    await this.button('Freunde einladen').click()
    await this.press('button.shareInviteCode')
    await expect.poll(() => this.page.evaluate(() => navigator.clipboard.readText())).toContain('invite_code=')
  }

  async readsTheNews() {
    await this.goTo('Entdecken')
    await this.button('Neuigkeiten').click()
    await this.press('article-1')
    await expect(this.shown('screen.article')).toContainText('Familie Morales')
    await this.back()
    await this.back()
  }

  async entersAnEventIntoHerCalendar() {
    await this.button('Termine').click()
    await this.press('event.event-1')
    const download = this.page.waitForEvent('download')
    await this.press('event.addToCalendar')
    expect((await download).suggestedFilename()).toContain('Cupping')
    await this.back()
    await this.back()
  }

  async opensHerAccount() {
    await this.goTo('Mehr')
    await this.button('Mein Konto').click()
  }

  async logsOut() {
    await this.button('Abmelden').click()
    await this.answer('Abmelden')
  }
}

const atTheOpera = { latitude: 48.2025, longitude: 16.3695 }

/** The phone is in the centre of Vienna, and the app shows slides to new customers. */
export const test = base.extend<{ ida: Ida }>({
  permissions: ['camera', 'geolocation', 'clipboard-read', 'clipboard-write'],
  geolocation: atTheOpera,
  serverOptions: [{ settings: { application: { onboarding_slides: slides } } }, { scope: 'test' }],
  actionTimeout: [15_000, { scope: 'test' }],
  ida: async ({ app, page, camera }, use) => {
    // Removes the share sheet, so that the app copies the invitation to the clipboard, which tests can read.
    await page.addInitScript(() => Object.defineProperty(Navigator.prototype, 'share', { value: undefined }))
    await use(new Ida(app, page, camera))
  },
})
