import type { Page } from '@playwright/test'
import { de } from '../../extensions/brivola.theme/app/translations/de'
import { en } from '../../extensions/brivola.theme/app/translations/en'
import { expect, test } from '../app'
import { documentWithTabs, entry, themePicker } from '../clientDocument'

const day = 'rgb(248, 245, 236)'
const evening = 'rgb(33, 25, 20)'
const testedLanguages = [
  { language: 'German', locale: 'de-AT', texts: de },
  { language: 'English', locale: 'en-GB', texts: en },
]
const twoThemes = documentWithTabs([themePicker()])

test.use({ serverOptions: { document: twoThemes } })

const expectBackground = (page: Page, color: string) =>
  expect(page.getByTestId('screen.themePicker')).toHaveCSS('background-color', color)

test("the app uses the theme's colours from the first frame on", async ({ app, page }) => {
  await page.addInitScript(() => {
    const seen = new Set<string>()
    const look = () => {
      const top = document.elementFromPoint(180, 400)
      for (let element = top; element; element = element.parentElement) {
        const color = getComputedStyle(element).backgroundColor
        if (color === 'rgba(0, 0, 0, 0)') continue
        seen.add(color)
        break
      }
      requestAnimationFrame(look)
    }
    requestAnimationFrame(look)
    Object.assign(globalThis, { seenColors: seen })
  })
  await app.signIn('mila')
  await app.open()
  await expectBackground(page, day)
  expect(await page.evaluate(() => [...(globalThis as any).seenColors])).toEqual([day])
})

for (const { language, locale, texts } of testedLanguages) {
  test.describe(`in ${language}`, () => {
    test.use({ locale })

    test('a chosen theme is kept after a restart', async ({ app, page }) => {
      await app.signIn('mila')
      await app.open()
      await page.getByRole('radio', { name: 'Espresso' }).click()
      await expectBackground(page, evening)
      await expect(page.getByRole('alertdialog')).toContainText(texts.themeChangedAlertTitle)
      const restarted = page.waitForEvent('load')
      await page.getByRole('button', { name: texts.themeChangedAlertConfirmationButton }).click()
      await restarted
      await expectBackground(page, evening)
      await page.reload()
      await expect(page.getByRole('radio', { name: 'Espresso' })).toBeChecked()
      await expectBackground(page, evening)
    })
  })
}

test.describe("with a second theme that the app doesn't know", () => {
  const unknown = twoThemes.included.map(item =>
    item.id === 'tarvik.vethora.evening'
      ? { ...item, attributes: { ...item.attributes, canonicalName: 'tarvik.gone.evening' } }
      : item,
  )
  test.use({ serverOptions: { document: { ...twoThemes, included: unknown } } })

  test("choosing a theme that the app doesn't know shows a message, and changes nothing", async ({ app, page }) => {
    await app.signIn('mila')
    await app.open()
    await page.getByRole('radio', { name: 'Espresso' }).click()
    await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click()
    await expect(page.getByRole('radio', { name: 'Milchschaum' })).toBeChecked()
    await expectBackground(page, day)
  })
})

test.describe('on a device that prefers dark colours', () => {
  test.use({ colorScheme: 'dark' })

  test('the app starts in the dark theme until the customer chooses another one', async ({ app, page }) => {
    await app.signIn('mila')
    await app.open()
    await expectBackground(page, evening)
    await page.getByRole('radio', { checked: false }).click()
    const restarted = page.waitForEvent('load')
    await page.getByRole('alertdialog').getByRole('button').click()
    await restarted
    await expectBackground(page, day)
    await page.reload()
    await expectBackground(page, day)
  })
})

test.describe('on a slow connection, and a device that prefers dark colours', () => {
  const menu = { settings: { pageId: '0b8f5a52-6f0e-4a55-9d39-2f4f3f6a1c01' } }
  const tabs = [
    entry('Speisekarte', 'tarvik.page.PageScreen', menu),
    entry('Facebook', 'tarvik.fbnewsfeed.Newsfeed', { settings: { fbPageName: 'dorva.kaffee' } }),
  ]
  test.use({ colorScheme: 'dark', serverOptions: { document: documentWithTabs(tabs) } })

  test('pages are also dark while they load', async ({ app, page }) => {
    await page.route(/app-page|facebook-proxy/, () => undefined)
    await app.signIn('mila')
    await app.open()
    for (const [tab, screen] of [
      ['Facebook', 'newsfeed'],
      ['Speisekarte', 'page'],
    ] as const) {
      await page.getByRole('tab', { name: tab }).click()
      await expect(page.getByRole('progressbar').filter({ visible: true })).toBeVisible()
      await expect(page.getByTestId(`screen.${screen}`)).toHaveCSS('background-color', evening)
    }
  })
})

test.describe("with a theme that the app doesn't know", () => {
  test.use({ serverOptions: { document: 'unknown-theme' } })

  test("if the app doesn't know the client's theme, the built-in theme is used", async ({ app, page }) => {
    await app.signIn('mila')
    await app.open()
    await expect(page.getByRole('tab', { name: 'Treueclub' })).toBeVisible()
    await expect(page.getByRole('tab', { name: 'Treueclub' })).toHaveCSS('background-color', 'rgb(255, 255, 255)')
  })
})
