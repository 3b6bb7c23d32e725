import { expect, linkTo, test } from './accountTest'

const congratulation = (title: string) => linkTo({ open_type: 'congrats_modal', title, body: 'Danke!' })

test('congratulations come after the start and one by one; a double press closes one only', async ({ app, page }) => {
  const title = page.getByTestId('congrats.title')
  const next = page.getByTestId('congrats.next')
  await app.signIn('mila')
  await app.open(congratulation('Erster Kaffee'))
  await expect(title).toHaveText(['Erster Kaffee'])

  await page.evaluate(
    link => (globalThis as any).dev.receivedLinks.open(`https://dorva.example${link}`),
    congratulation('Zweiter Kaffee'),
  )
  await expect(title).toHaveText(['Erster Kaffee'])
  await next.dblclick()
  await expect(title).toHaveText(['Zweiter Kaffee'])
  await next.click()
  await expect(title).toHaveCount(0)
})
