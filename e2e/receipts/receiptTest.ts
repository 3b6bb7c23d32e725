import { expect, type Page } from '../app'
import { documentWithTabs, entry, themePicker } from '../clientDocument'
import { test as base, type FakeCamera } from './cameraTest'

export { expect }

const club = entry('Treueclub', 'tarvik.loyalty.LoyaltyScreen', { icon: 'loyalty-card' })
const archive = entry('Belegarchiv', 'tarvik.invoice.ReceiptArchiveListScreen', { icon: 'folder' })

/** The actions of a customer who has receipts. */
class Customer {
  constructor(
    readonly page: Page,
    readonly camera: FakeCamera,
  ) {}
  get alert() {
    return this.page.getByRole('alertdialog')
  }
  answer(name: string) {
    return this.alert.getByRole('button', { name }).click()
  }
  /** Closes the congratulations dialog, and skips the questions that follow it. */
  async closeDialogs() {
    await this.page.getByTestId('modal.congrats').getByRole('button').last().click()
    for (const name of ['Später', 'Nicht jetzt']) await this.page.getByRole('button', { name }).click()
  }
  async openScanner() {
    await this.page.getByTestId('button.invoiceRksvScan').click()
    await this.page.getByTestId('receipt.scan').click()
  }
  async openCamera() {
    await this.openScanner()
    await this.page.getByTestId('receiptScanner.noCode').click()
    await this.answer('Jetzt Foto machen')
  }
  async takePhoto() {
    await this.page.getByTestId('receipt.takePicture').click()
    await expect(this.page.getByTestId('receipt.photo')).toBeVisible()
  }
}

/** Starts with the sample customer Mila signed in. */
export const test = base.extend<{ customer: Customer }>({
  serverOptions: [{ document: documentWithTabs([club, archive, themePicker()]) }, { scope: 'test' }],
  customer: [
    async ({ app, page, camera }, use) => {
      await app.signIn('mila')
      await use(new Customer(page, camera))
    },
    { auto: true },
  ],
})

/** Skips the slides that explain how to take a photo. */
export const skipSlides = (page: Page) => page.addInitScript(() => localStorage.setItem('invoiceOnboardingShown', '1'))
