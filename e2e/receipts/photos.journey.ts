import { writeFileSync } from 'node:fs'
import { measureCpuTime } from '../cpuTime'
import { expect, skipSlides, test } from './receiptTest'

const pdf = (name: string, size: number) => ({ name, mimeType: 'application/pdf', buffer: Buffer.alloc(size, '%PDF-1.4\n') })

test('the comment on a receipt is kept if the customer takes another photo or sending fails', async ({ app, page, customer }) => {
  await skipSlides(page)
  await app.open()
  await customer.openCamera()
  await customer.takePhoto()
  await page.getByTestId('receipt.count.1').click()
  await page.getByTestId('receipt.comment').fill('Zweiter Versuch')
  // Goes back to take a better photo.
  await page.getByRole('button', { name: 'Zurück' }).click()
  // Without this pause, the app would ignore the press as part of a double tap.
  await page.waitForTimeout(500)
  await customer.takePhoto()
  await expect(page.getByTestId('receipt.count')).toHaveValue('2')

  await app.control('POST', 'rules', { match: 'POST receipt/upload*', status: 500, times: 1 })
  const submit = page.getByTestId('receipt.submit')
  await submit.click()
  await expect(customer.alert).toContainText('Es ist ein unerwarteter Fehler aufgetreten')
  await customer.answer('OK')
  await expect(page.getByTestId('receipt.comment')).toHaveValue('Zweiter Versuch')

  await submit.dblclick()
  await expect(customer.alert).toContainText('Danke für deine Einsendung')
  await customer.answer('Ok')
  await expect(page.getByTestId('screen.invoiceStart')).toBeVisible()
  const sent = (await app.requests()).filter(({ path }) => path.includes('receipt/upload'))
  expect(sent.map(({ status }) => status)).toEqual([500, 201])
  const body = {
    user_message: 'Zweiter Versuch',
    product_count: '2',
    image: expect.stringMatching(/^file receipt.jpg, \d{4,} bytes/),
  }
  expect(sent[1]).toMatchObject({ body })
})

test('customers can send a PDF of a receipt, unless it is too large', async ({ app, page, customer }) => {
  await app.open()
  await page.getByTestId('button.invoiceRksvScan').click()
  const choose = async (file: ReturnType<typeof pdf>) => {
    const chooser = page.waitForEvent('filechooser')
    await page.getByTestId('receipt.pickFile').click()
    await page.getByText('Dateien öffnen').click()
    await (await chooser).setFiles(file)
  }
  await choose(pdf('large.pdf', 11 * 1024 * 1024))
  await expect(customer.alert).toContainText('Die maximal erlaubte Dateigröße ist 10 MB')
  await customer.answer('OK')
  await choose(pdf('receipt.pdf', 9 * 1024))
  await expect(page.getByTestId('receipt.pdf')).toBeVisible()
  await page.getByTestId('receipt.submit').click()
  await expect(customer.alert).toContainText('Danke für deine Einsendung')
  await customer.answer('Ok')
  await expect(page.getByTestId('receipt.pickFile')).toBeVisible()
})

test('a large photo from the gallery is scaled down without blocking the page', async ({ app, page }, info) => {
  await app.open()
  await page.getByTestId('button.invoiceRksvScan').click()
  // A photo as large as a phone's: twelve million pixels. Their colours vary, because a plain picture would be a small file.
  const taken = await page.evaluate(async () => {
    const canvas = new OffscreenCanvas(4000, 3000)
    const context = canvas.getContext('2d')!
    const points = context.createImageData(4000, 3000)
    new Uint32Array(points.data.buffer).forEach((_, i, all) => {
      all[i] = 0xff000000 + ((i * 2654435761) % 0xffffff)
    })
    context.putImageData(points, 0, 0)
    const photo = await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.8 })
    const reader = new FileReader()
    reader.readAsDataURL(photo)
    await new Promise(resolve => reader.addEventListener('load', resolve))
    return String(reader.result).split(',')[1]!
  })
  const file = info.outputPath('large.jpg')
  writeFileSync(file, taken, 'base64')
  const chooser = page.waitForEvent('filechooser')
  await page.getByTestId('receipt.pickFile').click()
  await page.getByText('Galerie öffnen').click()
  const dialog = await chooser
  const busy = await measureCpuTime(page)
  await dialog.setFiles(file)
  const photo = page.getByTestId('receipt.photo').locator('img')
  await expect(photo).toHaveJSProperty('naturalWidth', 1920)
  expect(await busy()).toBeLessThan(700)
})

test('customers can add a photo to their receipt archive, and delete it', async ({ app, page, customer }) => {
  await app.open()
  await page.getByRole('tab', { name: 'Belegarchiv' }).click()
  const receipts = page.locator('[data-testid^="archivedReceipt.delete."]')
  await expect(receipts).toHaveCount(2)
  await page.getByTestId('receiptArchive.add').click()
  await customer.takePhoto()
  // The archive has no field for comments, because nobody would read them.
  await expect(page.getByTestId('receipt.comment')).toHaveCount(0)
  await app.control('POST', 'rules', { match: 'POST receipt/archive*', status: 500, times: 1 })
  await page.getByTestId('receipt.submit').click()
  await customer.answer('OK')
  await app.loseResponse('POST', /receipt\/archive/)
  await page.getByTestId('receipt.submit').click()
  await expect(receipts).toHaveCount(3)
  const today = await page.evaluate(() => new Intl.DateTimeFormat('de', { dateStyle: 'medium' }).format(new Date()))
  await expect(page.getByText(`Archiviert am: ${today}`)).toBeVisible()

  // As narrow as a small phone on which the customer has enlarged the page.
  await page.setViewportSize({ width: 270, height: 812 })
  await expect(receipts.first()).toBeInViewport({ ratio: 1 })
  await receipts.first().click()
  await customer.answer('Löschen')
  await expect(receipts).toHaveCount(2)
  await expect(page.getByText(`Archiviert am: ${today}`)).toBeHidden()
})

test('if another app is using the camera, customers can retry', async ({ app, page }) => {
  await page.addInitScript(() => {
    const open = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices)
    navigator.mediaDevices.getUserMedia = constraints =>
      'isCameraFree' in globalThis ? open(constraints) : Promise.reject(new DOMException('In use', 'NotReadableError'))
  })
  await app.open()
  await page.getByRole('tab', { name: 'Belegarchiv' }).click()
  await page.getByTestId('receiptArchive.add').click()
  const tryAgain = page.getByTestId('camera.failed').getByRole('button')
  await expect(tryAgain).toBeVisible()
  await page.evaluate(() => Object.assign(globalThis, { isCameraFree: true }))
  await tryAgain.click()
  await expect(page.getByTestId('receipt.takePicture')).toBeVisible()
})
