import { documentWithTabs, entry, themePicker } from '../clientDocument'
import { measureCpuTime } from '../cpuTime'
import { expect, skipSlides, test } from './receiptTest'

test('a receipt is credited only once, even if the customer scans it again', async ({ app, page, customer }) => {
  await app.open()
  const points = page.getByTestId('profile.points')
  await expect(points).toHaveText('350 Sterne')
  await customer.openScanner()
  await expect(page.getByTestId('scanner.explanation')).toBeVisible()
  customer.camera.show(customer.camera.newReceipt())
  await expect(page.getByTestId('modal.congrats')).toContainText('12')
  await customer.closeDialogs()
  await expect(page.getByTestId('screen.invoiceStart')).toBeVisible()

  // Scans the same receipt again.
  await page.getByTestId('receipt.scan').click()
  await expect(customer.alert).toContainText('Dieser Beleg wurde bereits gescannt')
  const sent = (await app.requests()).filter(({ path }) => path.includes('rksv-redeem'))
  expect(sent.map(({ status }) => status)).toEqual([200, 400])
  await customer.answer('OK')
  await page.goBack()
  await expect(points).toHaveText('362 Sterne')
})

test('if the server processes a repeated receipt again, customers read that they may have the points, and see them', async ({
  app,
  page,
  customer,
}) => {
  await page.route(/rksv-redeem/, async route => {
    const headers = { ...route.request().headers(), 'idempotency-key': '' }
    if (route.request().method() === 'POST') await route.fetch({ headers })
    await route.continue()
  })
  await app.open()
  await customer.openScanner()
  customer.camera.show(customer.camera.newReceipt())
  await expect(customer.alert).toContainText('Wenn du das warst, sind die Sterne schon auf deinem Konto')
  await customer.answer('OK')
  await page.goBack()
  await expect(page.getByTestId('profile.points')).toHaveText('362 Sterne')
})

test('if the server asks for a photo of a scanned receipt, the customer can send one', async ({ app, page, customer }) => {
  await app.open()
  await customer.openScanner()
  customer.camera.show(customer.camera.newReceipt({ cashBox: 'DORVA-PHOTO' }))
  await expect(customer.alert).toContainText('Um Sterne zu erhalten, sende uns bitte noch ein Foto des Belegs')
  await customer.answer('OK')
  await expect(page.getByText('Kassenbeleg platzieren')).toBeInViewport()
  await page.getByTestId('button.skip').click()
  await customer.takePhoto()
  // There is nothing else to fill in: only the photo and the scanned code are sent.
  await expect(page.getByTestId('receipt.comment')).toHaveCount(0)
  await expect(page.getByTestId('receipt.count')).toHaveCount(0)
  await page.getByTestId('receipt.submit').click()
  await customer.closeDialogs()
  await expect(page.getByTestId('screen.invoiceStart')).toBeVisible()
  await expect(page.getByTestId('camera')).toBeHidden()
})

test("customers who scan a code that isn't a receipt can scan again", async ({ app, page, customer }) => {
  // The client's regular expressions are invalid. Receipts must be recognised anyway.
  await app.control('PATCH', 'settings', { loyalty: { preprocess_regex: '(', coupon_regex_patterns: ['[', 5] } })
  await skipSlides(page)
  await app.open()
  await customer.openScanner()
  customer.camera.show('https://dorva.example/')
  await expect(customer.alert).toContainText('Der QR-Code konnte leider nicht gelesen werden')
  await customer.answer('Abbrechen')
  await expect(page.getByTestId('screen.invoiceStart')).toBeVisible()

  customer.camera.show(customer.camera.newReceipt())
  await page.getByTestId('receipt.scan').click()
  await expect(page.getByTestId('modal.congrats')).toBeVisible()
})

test('if the code reader fails to load at first, the scanner still finds a receipt', async ({ app, page, customer }) => {
  // The library tries three times to download the decoder.
  await page.route(/zxing_reader\.wasm/, route => route.abort(), { times: 3 })
  await app.open()
  customer.camera.show(customer.camera.newReceipt())
  await customer.openScanner()
  await expect(page.getByTestId('modal.congrats')).toBeVisible()
})

test('the scanner and the fonts also work if the server sends the app for an unknown address', async ({
  app,
  page,
  customer,
}) => {
  await app.open('/praemien/101')
  customer.camera.show(customer.camera.newReceipt())
  await customer.openScanner()
  await expect(page.getByTestId('modal.congrats')).toBeVisible()
  const fonts = await page.evaluate(() => [...document.fonts].map(({ status }) => status))
  expect(fonts).toContain('loaded')
  expect(fonts).not.toContain('error')
})

test('without a camera, the scanner says that it could not open it', async ({ app, page, customer }) => {
  await page.addInitScript(() => Object.defineProperty(navigator, 'mediaDevices', { value: undefined }))
  await app.open()
  await customer.openScanner()
  await expect(page.getByTestId('camera.failed')).toBeVisible()
})

test('the scanner for links explains a wrong code only once, then takes the right one', async ({ app, page, customer }) => {
  await app.control('PATCH', 'settings', { loyalty: { link_token_enabled: true, link_token_whitelist: '^https://dorva' } })
  await app.open()
  await page.getByTestId('button.qrCodeLinkScan').click()
  const wifi = 'WIFI:S:Dorva;;'
  customer.camera.show(wifi)
  await expect(customer.alert).toContainText('Der QR-Code ist ungültig')
  // While the customer reads the message, the code leaves the picture and returns.
  customer.camera.clear()
  await page.waitForTimeout(1500)
  customer.camera.show(wifi)
  await page.waitForTimeout(1000)
  await customer.answer('OK')
  await page.waitForTimeout(1000)
  await expect(customer.alert).toBeHidden()
  customer.camera.show('https://dorva.example/')
  await expect(page.getByTestId('screen.linkScan')).toBeHidden()
})

test("scanning doesn't block the page", async ({ app, page, customer }) => {
  await app.open()
  await customer.openScanner()
  await expect(page.getByTestId('scanner.explanation')).toBeVisible()
  await page.getByTestId('scanner.explanation').click()
  await page.waitForTimeout(1000)
  const busy = await measureCpuTime(page)
  await page.waitForTimeout(4000)
  expect(await busy()).toBeLessThan(700)
  // The scanner is still running and finds a receipt.
  customer.camera.show(customer.camera.newReceipt())
  await expect(page.getByTestId('modal.congrats')).toBeVisible()
})

test.describe('without permission', () => {
  test.use({ permissions: [] })

  test('without permission to use the camera, the scanner explains how to grant it', async ({ app, page, customer }) => {
    await app.open()
    await customer.openScanner()
    await expect(page.getByTestId('camera.refused')).toBeVisible()
    await expect(page.getByTestId('camera.allow')).toContainText('Jetzt Zugriff erlauben')
    await expect(page.getByTestId('receiptScanner.noCode')).toBeHidden()
  })
})

test.describe(() => {
  const start = entry('Einreichen', 'tarvik.invoice.InvoiceStartScreen')
  test.use({ serverOptions: { document: documentWithTabs([themePicker(), start]) } })

  test('the scanner reads each new code at once, but sends a receipt only once', async ({ app, page, customer }) => {
    await app.control('PATCH', 'settings', {
      receipt: { take_invoice_photo: false, choose_invoice_from_library: false, enable_receipt_archive: false },
    })
    await app.open()
    await page.getByRole('tab', { name: 'Einreichen' }).click()
    await expect(page.getByTestId('receiptScanner')).toBeVisible()
    await expect(page.getByRole('heading', { name: 'Einreichen', exact: true })).toBeVisible()
    const redemptions = async () => (await app.requests()).filter(({ path }) => path.includes('rksv-redeem')).length
    const [receipt, next] = [customer.camera.newReceipt(), customer.camera.newReceipt({ total: '20,00' })]
    const survey = 'https://dorva.example/'
    customer.camera.show(survey)
    await expect(customer.alert).toContainText('kein gültiger Registrierkassencode')
    customer.camera.show(receipt)
    await page.waitForTimeout(1000)
    await customer.answer('OK')
    await expect(page.getByTestId('modal.congrats')).toBeVisible()
    // Both codes are still in front of the camera when it starts again.
    customer.camera.show(survey)
    await page.getByTestId('modal.congrats').getByRole('button').last().click()
    await page.getByRole('button', { name: 'Später' }).click()
    await expect(page.getByTestId('receiptScanner')).toBeVisible()
    await page.waitForTimeout(2000)
    customer.camera.show(receipt)
    await page.waitForTimeout(2000)
    await expect(customer.alert).toBeHidden()
    expect(await redemptions()).toBe(1)
    // Many receipts have two codes.
    customer.camera.show(survey, next)
    await expect(page.getByTestId('modal.congrats')).toContainText('20')
    expect(await redemptions()).toBe(2)
  })
})
