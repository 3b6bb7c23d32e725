import type { Locator } from '@playwright/test'
import { expect, test } from './kitTest'

test.use({ sections: 'VrelButton,TextInput,Dialog,FeatureSlider,BottomSheet,AmountPicker' })

const STOPS = ['button', 'input', 'a[href]', '[tabindex="0"]'].map(stop => `${stop}:not([inert] *, [tabindex="-1"])`).join()

const pages = {
  'buttons, fields, cards and lists': 'Button,TextInput,Card,EmptyStateView,Carousel,ListView,VrelButton,FastImage,BannerSwiper',
  'texts, filters, sheets and dialogs':
    'VrelHtml,FeatureSlider,GenericFilter,BottomSheet,RewardCard,TabBar,AmountPicker,Dialog,OfflineNotice',
}

for (const [content, sections] of Object.entries(pages)) {
  test.describe(`on a page with ${content}`, () => {
    test.use({ sections })

    test('every element that the Tab key reaches has a name for screen readers, and a visible focus', async ({ components }) => {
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

test('check boxes and radio buttons can be selected with the space bar', async ({ components }) => {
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

for (const [name, opener] of [
  ['a dialog', 'components.dialog'],
  ['a full-screen page', 'components.fullScreenModal'],
  ['an introduction', 'components.intro'],
] as const) {
  test(`the keyboard focus stays inside ${name} until the customer closes it with Escape`, async ({ components }) => {
    await components.getByTestId(opener).press('Enter')
    const layer = components.getByRole('dialog')
    await expectToKeepFocus(layer)
    await components.keyboard.press('Escape')
    await expect(layer).toHaveCount(0)
    await expect(components.getByTestId(opener)).toBeFocused()
  })
}

test('a field that customers tap while a dialog closes keeps the focus', async ({ components }) => {
  await components.getByTestId('components.dialog').press('Enter')
  const dialog = components.getByRole('dialog')
  await expect(dialog.locator(':focus')).toHaveCount(1)
  const field = components.getByTestId('components.input')
  await components.keyboard.press('Escape')
  await field.focus()
  await expect(dialog).toHaveCount(0)
  await expect(field).toBeFocused()
})

test('pressing Escape closes only the open sheet, and pressing it again closes the page below', async ({ components }) => {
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
  // The button gets the focus back exactly once: when the sheet has closed.
  expect(await returns.evaluate(events => events.length)).toBe(1)
  await components.keyboard.press('Escape')
  await expect(page).toHaveCount(0)
})

test('customers who use the keyboard can only take part in a contest after accepting its terms', async ({ components }) => {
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
  // Alerts ignore presses for a moment, so that nobody answers them before reading. This waits until the button accepts them.
  await alert.getByRole('button').click({ trial: true })
  await components.keyboard.press('Enter')
  await expect(alert).toHaveCount(0)
  await consent.press(' ')
  await components.getByRole('button', { name: 'Jetzt teilnehmen' }).press('Enter')
  await expect(components.getByText('Du nimmst teil.')).toBeVisible()
})
