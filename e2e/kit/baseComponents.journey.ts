import type { Locator } from '@playwright/test'
import { expect, test } from '../app'

/** Presses Escape until the dialog is closed, because a dialog that is still opening ignores the key. */
const closeWithEscape = (dialog: Locator) =>
  expect(async () => {
    await dialog.page().keyboard.press('Escape')
    await expect(dialog).toHaveCount(0, { timeout: 500 })
  }).toPass()

/** Opens a test page that only shows these four components. */
test.beforeEach(({ app }) => app.open('/?components=ListView,TextInput,Button,Carousel'))

test('scrolling a list loads more rows, and the refresh button returns to the first ones', async ({ page }) => {
  const list = page.getByTestId('components.ListView')
  await list.scrollIntoViewIfNeeded()
  await expect(list.getByText('Filiale 21', { exact: true })).toHaveCount(0)
  await list.getByText('Filiale 2', { exact: true }).hover()
  // Scrolls several times, because the mouse wheel can't scroll beyond the rows that have been rendered so far.
  await expect(async () => {
    await page.mouse.wheel(0, 3000)
    await expect(list.getByText('Filiale 21', { exact: true })).toBeAttached({ timeout: 500 })
  }).toPass()
  await page.mouse.wheel(0, -9000)
  const refresh = list.getByRole('button', { name: 'Aktualisieren' })
  await refresh.press('Enter')
  await expect(list.getByText('Filiale 21', { exact: true })).toHaveCount(0)
  await expect(refresh).toBeFocused()
})

test('scrolling up shows the refresh button, scrolling sideways does not', async ({ page }) => {
  const button = page.getByTestId('components.ListView').getByTestId('refresh')
  const isShown = () => button.evaluate(element => element.parentElement!.clientHeight > 40)
  const turn = (deltaX: number, deltaY: number) =>
    button.evaluate(
      (element, deltas) =>
        new Promise(resolve => {
          element.dispatchEvent(new WheelEvent('wheel', { ...deltas, bubbles: true }))
          setTimeout(resolve, 300)
        }),
      { deltaX, deltaY },
    )
  await turn(-80, -6)
  expect(await isShown()).toBe(false)
  await turn(0, -60)
  await expect.poll(isShown).toBe(true)
  await expect.poll(isShown).toBe(false)
})

test('if the customer prefers reduced motion, the refresh button appears without an animation', async ({ page }) => {
  const button = page.getByTestId('components.ListView').getByTestId('refresh')
  /** Makes the button appear, and returns the number of animations that this starts. */
  const movements = async () => {
    await button.blur()
    await expect.poll(() => button.evaluate(element => element.parentElement!.clientHeight)).toBe(0)
    return button.evaluate(async element => {
      element.focus()
      // Animations only start with the next frame, so none can have ended before, however busy the machine is.
      await new Promise(requestAnimationFrame)
      return element.parentElement!.getAnimations({ subtree: true }).length
    })
  }
  expect(await movements()).toBeGreaterThan(0)
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await expect.poll(movements).toBe(0)
})

test('customers can choose an option from a drop-down menu, or close the menu with Escape', async ({ page }) => {
  const face = page.getByTestId('components.size')
  await face.click()
  await expect(page.getByRole('menuitemradio', { checked: true })).toHaveText('Mittel')
  await page.getByRole('menuitemradio', { name: 'Groß' }).click()
  await expect(face).toHaveText('Groß')
  await face.click()
  await closeWithEscape(page.getByRole('menu'))
  await expect(face).toHaveText('Groß')
})

test('switches, options and buttons tell screen readers whether they are selected or disabled', async ({ page }) => {
  const news = page.getByRole('switch', { name: 'Neuigkeiten per E-Mail' })
  await expect(news).toBeChecked()
  await news.click()
  await expect(news).not.toBeChecked()
  await page.getByRole('radio', { name: 'Espresso' }).click()
  await expect(page.getByRole('radio', { checked: true })).toHaveText('Espresso')
  await expect(page.getByTestId('components.Button').getByRole('button', { name: 'Derzeit nicht verfügbar' })).toBeDisabled()
})

test('with a contrast theme of the system, customers see check boxes and the chosen option', async ({ app, page }) => {
  await page.emulateMedia({ forcedColors: 'active' })
  await app.open('/?components=VrelButton,TextInput')
  await page.getByRole('radio', { name: 'Espresso' }).click()
  const box = page.getByTestId('components.checkBox').locator('[style*="mask-image"]')
  const dot = page.getByRole('radio', { checked: true }).locator('> div:first-child > div')
  for (const sign of [box, dot]) {
    const picture = (await sign.screenshot()).toString('base64')
    const colours = await page.evaluate(async data => {
      const response = await fetch(`data:image/png;base64,${data}`)
      const image = await createImageBitmap(await response.blob())
      const canvas = new OffscreenCanvas(image.width, image.height).getContext('2d')!
      canvas.drawImage(image, 0, 0)
      return new Set(new Uint32Array(canvas.getImageData(0, 0, image.width, image.height).data.buffer)).size
    }, picture)
    expect(colours).toBeGreaterThan(1)
  }
})

test('pressing a picture shows it in full screen until the customer presses Escape', async ({ page }) => {
  const bag = page.getByTestId('components.Carousel').getByRole('img', { name: 'Kaffeepackung' })
  await bag.click()
  const open = page.getByRole('dialog').getByRole('img', { name: 'Kaffeepackung' })
  await expect.poll(async () => (await open.boundingBox())?.width).toBe(375)
  await closeWithEscape(open)
})

test.describe('on a phone', () => {
  test.use({ hasTouch: true })

  test('a tap beside an open menu only closes it, and presses nothing below', async ({ page }) => {
    await page.getByTestId('components.size').tap()
    await expect(page.getByRole('menu')).toBeVisible()
    const field = page.getByPlaceholder('Vorname')
    const { x, y } = (await field.boundingBox())!
    await page.touchscreen.tap(x + 10, y + 10)
    await expect(page.getByRole('menu')).toHaveCount(0)
    await expect(field).not.toBeFocused()
  })
})
