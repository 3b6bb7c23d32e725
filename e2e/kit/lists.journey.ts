import { expect, test } from './kitTest'

test.use({ sections: 'GenericFilter,BottomSheet,AmountPicker' })

test('a filter sends the values that the customer has chosen or typed', async ({ components }) => {
  const filter = components.getByTestId('components.GenericFilter')
  const sent = components.getByTestId('components.filter.sent')
  const apply = filter.getByRole('button', { name: 'Filter anwenden' })
  await expect(sent).toHaveText('{}')
  await filter.getByRole('checkbox', { name: 'Getränke' }).click()
  await apply.click()
  await expect(sent).toHaveText('{"category":["drinks"]}')

  await filter.getByRole('checkbox', { name: 'Kurse' }).click()
  await filter.getByRole('checkbox', { name: 'Kaffeebohnen' }).click()
  await filter.getByRole('checkbox', { name: 'Getränke' }).click()
  await filter.getByTestId('filter.name').fill(' „Süß" & 100 % ☕ ')
  await filter.getByTestId('filter.points.min').fill('007')
  await filter.getByTestId('filter.points.max').fill('1e3')
  await filter.getByRole('radio', { name: 'Ring' }).click()
  await apply.click()
  const values = { category: ['workshops', 'beans'], name: '„Süß" & 100 % ☕', points: { min: '007', max: '1e3' }, shop: 2 }
  await expect.poll(() => sent.textContent()).toBe(JSON.stringify(values))

  await filter.getByRole('button', { name: 'Zurücksetzen' }).click()
  await expect(sent).toHaveText('{}')
  await expect(filter.getByRole('checkbox', { name: 'Kurse' })).not.toBeChecked()
})

test('a list is only sorted after the customer has confirmed the order', async ({ components }) => {
  await components.getByTestId('components.sheet.sort').click()
  const shops = components.getByTestId('components.shops')
  const sheet = components.getByRole('dialog')
  const choice = (name: string) => sheet.getByRole('checkbox', { name })
  const open = () => shops.getByRole('button', { name: 'Sortieren' }).click()
  await open()
  await choice('Name').click()
  await choice('Absteigend').click()
  await expect(shops).toHaveText(/Neubau.*Mitte.*Ring/)
  await sheet.getByRole('button', { name: 'Bestätigen' }).click()
  await expect(shops).toHaveText(/Ring.*Neubau.*Mitte/)
  await open()
  for (const name of ['Name', 'Absteigend']) await expect(choice(name)).toBeChecked()
  for (const name of ['Entfernung', 'Aufsteigend']) await expect(choice(name)).not.toBeChecked()
})

test('a typed amount above the maximum is replaced with the maximum', async ({ components }) => {
  const stars = components.getByTestId('components.amount')
  await stars.pressSequentially('150')
  await expect(stars).toHaveValue('100')
  await stars.fill('042')
  await expect(stars).toHaveValue('42')
  const price = components.getByLabel('Betrag')
  await price.fill('')
  await price.pressSequentially('7.509')
  await expect(price).toHaveValue('7,50')
})
