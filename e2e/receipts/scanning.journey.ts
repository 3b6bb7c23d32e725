import { expect, hasSeenSlides, test } from './receiptTest'

test('a receipt is credited once, however long it lies before the camera', async ({ app, page, customer }) => {
  await app.open()
  const points = page.getByTestId('profile.points')
  await expect(points).toHaveText('350 Sterne')
  await customer.openScanner()
  await expect(page.getByTestId('scanner.explanation')).toBeVisible()
  customer.desk.hold(customer.desk.receipt())
  await expect(page.getByTestId('modal.congrats')).toContainText('12')
  await customer.goOn()
  await expect(page.getByTestId('screen.invoiceStart')).toBeVisible()

  // The same receipt once more, and then another one.
  await page.getByTestId('receipt.scan').click()
  await expect(customer.alert).toContainText('Dieser Beleg wurde bereits gescannt')
  const sent = (await app.requests()).filter(({ path }) => path.includes('rksv-redeem'))
  expect(sent.map(({ status }) => status)).toEqual([200, 400])
  await customer.answer('OK')
  await page.goBack()
  await expect(points).toHaveText('362 Sterne')
})

test('the server wants a photo, and the customer ends where he began to scan', async ({ app, page, customer }) => {
  await app.open()
  await customer.openScanner()
  customer.desk.hold(customer.desk.receipt({ cashBox: 'DORVA-PHOTO' }))
  await expect(customer.alert).toContainText('Um Sterne zu erhalten sende uns bitte noch ein Foto des Belegs')
  await customer.answer('OK')
  await expect(page.getByText('Kassenbeleg platzieren')).toBeInViewport()
  await page.getByTestId('button.skip').click()
  await customer.takePhoto()
  await page.getByTestId('receipt.submit').click()
  await customer.goOn()
  await expect(page.getByTestId('screen.invoiceStart')).toBeVisible()
  await expect(page.getByTestId('camera')).toBeHidden()
})

test('what is no receipt leads to a photo, or back', async ({ app, page, customer }) => {
  // Broken expressions of the client's: receipts are known all the same.
  await app.control('PATCH', 'settings', { loyalty: { preprocess_regex: '(', coupon_regex_patterns: ['[', 5] } })
  await hasSeenSlides(page)
  await app.open()
  await customer.openScanner()
  customer.desk.hold('https://dorva.example/')
  await expect(customer.alert).toContainText('Der QR Code konnte leider nicht gelesen werden')
  await customer.answer('Abbrechen')
  await expect(page.getByTestId('screen.invoiceStart')).toBeVisible()

  customer.desk.hold(customer.desk.receipt())
  await page.getByTestId('receipt.scan').click()
  await expect(page.getByTestId('modal.congrats')).toBeVisible()
})

test('while the scanner looks the page never stands still', async ({ app, page, customer }) => {
  await app.open()
  await customer.openScanner()
  await expect(page.getByTestId('scanner.explanation')).toBeVisible()
  await page.getByTestId('scanner.explanation').click()
  await page.waitForTimeout(1000)
  const looking = page.evaluate(async () => {
    const tasks: number[] = []
    const observer = new PerformanceObserver(list => tasks.push(...list.getEntries().map(({ duration }) => duration)))
    observer.observe({ type: 'longtask' })
    await new Promise(resolve => setTimeout(resolve, 4000))
    return tasks
  })
  expect(await looking).toEqual([])
  // It did look, all the time.
  customer.desk.hold(customer.desk.receipt())
  await expect(page.getByTestId('modal.congrats')).toBeVisible()
})

test.describe('the camera is refused', () => {
  test.use({ permissions: [] })

  test('the scanner says so, and how to allow it', async ({ app, page, customer }) => {
    await app.open()
    await customer.openScanner()
    await expect(page.getByTestId('camera.refused')).toBeVisible()
    await expect(page.getByTestId('camera.allow')).toContainText('Jetzt Zugriff erlauben')
    await expect(page.getByTestId('receiptScanner.noCode')).toBeHidden()
  })
})
