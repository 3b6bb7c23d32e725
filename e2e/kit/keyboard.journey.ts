import type { Locator } from '@playwright/test'
import { expect, test } from './kitTest'

test.use({ sections: 'VrelButton,TextInput,Dialog,FeatureSlider,BottomSheet,AmountPicker' })

const STOPS = ['button', 'input', 'a[href]', '[tabindex="0"]'].map(stop => `${stop}:not([inert] *, [tabindex="-1"])`).join()

const halves = [
  'Button,TextInput,Card,EmptyStateView,Carousel,ListView,VrelButton,FastImage,BannerSwiper',
  'VrelHtml,FeatureSlider,GenericFilter,BottomSheet,RewardCard,TabBar,AmountPicker,Dialog,OfflineNotice',
]

for (const sections of halves) {
  test.describe(sections, () => {
    test.use({ sections })

    test('every element that the Tab key reaches has a role and a name, and shows the focus', async ({ components }) => {
      for (const name of sections.split(',')) await expect(components.getByTestId(`components.${name}`)).toBeAttached()
      const stops = await components.locator(STOPS).all()
      expect(stops.length).toBeGreaterThan(30)
      for (const stop of stops) await expect.soft(stop).toHaveAccessibleName(/\S/)

      await components.keyboard.press('Tab')
      const faulty = await components.evaluate(selector => {
        const isFaulty = (stop: HTMLElement) => {
          stop.focus({ preventScroll: true })
          const { outlineStyle, outlineWidth } = getComputedStyle(stop)
          return (stop.tagName === 'DIV' && !stop.role) || outlineStyle === 'none' || outlineWidth === '0px'
        }
        return [...document.querySelectorAll<HTMLElement>(selector)].filter(isFaulty).map(stop => stop.outerHTML.slice(0, 200))
      }, STOPS)
      expect(faulty).toEqual([])
    })
  })
}

test('check boxes tell screen readers their state, and the space bar ticks them', async ({ components }) => {
  const partly = components.getByRole('checkbox', { name: 'Teilweise gewählt' })
  await expect(partly).toHaveAttribute('aria-checked', 'mixed')
  await partly.press(' ')
  await expect(partly).toBeChecked()
  const espresso = components.getByRole('radio', { name: 'Espresso' })
  await espresso.press(' ')
  await expect(espresso).toBeChecked()
})

async function expectToKeepFocus(layer: Locator) {
  await expect(layer.locator(':focus')).toHaveCount(1)
  for (let press = 0; press < 6; press++) {
    await layer.page().keyboard.press('Tab')
    await expect(layer.locator(':focus')).toHaveCount(1)
  }
}

for (const opener of ['components.dialog', 'components.fullScreenModal', 'components.intro']) {
  test(`the keyboard focus stays inside the layer that ${opener} opens, until Escape closes it`, async ({ components }) => {
    await components.getByTestId(opener).press('Enter')
    const layer = components.getByRole('dialog')
    await expectToKeepFocus(layer)
    await components.keyboard.press('Escape')
    await expect(layer).toHaveCount(0)
    await expect(components.getByTestId(opener)).toBeFocused()
  })
}

test('Escape closes a sheet first, and then the page that contains it', async ({ components }) => {
  await components.getByTestId('components.sheet.sort').press('Enter')
  const page = components.getByRole('dialog', { name: 'Filialen' })
  const opener = page.getByTestId('button.sort')
  await opener.focus()
  const returns = await opener.evaluateHandle(button => {
    const events: Event[] = []
    button.addEventListener('focus', event => events.push(event))
    return events
  })
  await opener.press('Enter')
  const lastChoice = page.getByRole('checkbox', { name: 'Entfernung' })
  await expect(lastChoice).toBeVisible()
  await expect(page.getByRole('button', { name: 'Schließen' }).last()).toBeFocused()
  await components.keyboard.press('Shift+Tab')
  await expect(lastChoice).toBeFocused()
  await components.keyboard.press('Escape')
  await expect(opener).toBeFocused()
  // The focus must return only once, after the sheet has closed, and not while it was opening.
  expect(await returns.evaluate(events => events.length)).toBe(1)
  await components.keyboard.press('Escape')
  await expect(page).toHaveCount(0)
})

test('a dialog with terms takes the keyboard focus, and nothing happens until the customer accepts the terms', async ({
  components,
}) => {
  await components.getByTestId('components.contest').press('Enter')
  const opener = components.getByTestId('components.takePart')
  await opener.press('Enter')
  const consent = components.getByRole('checkbox', { name: 'Ich habe die Teilnahmebedingungen gelesen' })
  await expect(consent).toBeFocused()
  await components.keyboard.press('Escape')
  await expect(opener).toBeFocused()

  await opener.press('Enter')
  await components.getByRole('button', { name: 'Jetzt teilnehmen' }).press('Enter')
  const alert = components.getByRole('alertdialog')
  await expect(alert).toHaveText(/Bitte stimme zuerst/)
  await expect(alert.getByRole('button')).toBeFocused()
  // Alerts ignore key presses for a moment, because nobody can have read them yet.
  await components.waitForTimeout(400)
  await components.keyboard.press('Enter')
  await expect(alert).toHaveCount(0)
  await consent.press(' ')
  await components.getByRole('button', { name: 'Jetzt teilnehmen' }).press('Enter')
  await expect(components.getByText('Du nimmst teil.')).toBeVisible()
})
