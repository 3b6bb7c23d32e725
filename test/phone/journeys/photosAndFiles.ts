import type { Customer } from '../steps'

/** Chooses an entry of an action sheet. On iPhones, that is a dialog of the system. */
const choose = (customer: Customer, entry: string) =>
  customer.platform === 'ios' ? customer.answer(entry) : customer.press(entry)

async function send(customer: Customer) {
  await customer.press('receipt.submit')
  await customer.answer('Ok')
}

/** Chooses photos and files, and shares a receipt. The last step opens the app again. */
export async function tryPhotosAndFiles(customer: Customer) {
  await customer.step('photo in a form', async () => {
    await customer.open('Feedback')
    await customer.press('imageInput.add')
    await choose(customer, 'Fotomediathek')
    await customer.until('imageInput.remove.0')
  })
  await customer.step('receipt from the photo library', async () => {
    await customer.open('Rechnung einreichen')
    await customer.press('receipt.pickFile')
    await choose(customer, 'Galerie öffnen')
    await send(customer)
  })
  await customer.step('receipt from a cloud storage', async () => {
    await customer.open('Rechnung einreichen')
    await customer.press('receipt.pickFile')
    await choose(customer, 'Dateien öffnen')
    await send(customer)
  })
  const shareButton = customer.platform === 'ios' ? 'Datei teilen' : 'Teilen'
  await customer.step('receipt shared', async () => {
    await customer.open('Belegarchiv')
    await customer.press(shareButton)
    if (customer.platform === 'ios') await customer.answer('Message')
  })
  await customer.step('download without a connection', async () => {
    customer.connect('offline')
    await customer.press(shareButton)
    if (customer.platform === 'ios') await customer.answer()
    customer.connect('online')
  })
  await customer.step('old photos deleted after a new start', async () => {
    if (!customer.cachedFiles.length) throw new Error('there are no photos that could be deleted')
    customer.reopen()
    await customer.until(/^tabBarItem\./, 30_000)
    await customer.settle()
    if (customer.cachedFiles.length) throw new Error(`the cache still contains ${customer.cachedFiles}`)
  })
}
