import { expect, german, samplePassword, test } from './accountScreens'

const { passwordChange: texts } = german

test('customers need their old password to set a new one', async ({ app, page, account }) => {
  // The client's settings contain an empty set of password rules, which must have no effect.
  await app.control('PATCH', 'settings', { auth: { password_validator: {} } })
  await app.signIn('mila')
  await app.open()
  await page.getByTestId('account.accountScreen.changePasswordText').click()
  const save = page.getByTestId('button.save').filter({ visible: true })
  const oldPassword = page.getByTestId('input.oldPassword')
  await oldPassword.fill('falsch')
  await page.getByTestId('input.newPassword').fill('neuer kaffee')
  await page.getByTestId('input.newPasswordRepeat').fill('neuer kaffee')
  await save.click()
  await account.answerAlert(texts.oldPasswordWrong)

  await oldPassword.fill(samplePassword)
  await app.control('POST', 'rules', { match: 'POST users/change-password', status: 503, body: {}, times: 2 })
  await save.click()
  await account.answerAlert(german.errorMessages.serverUnavailable)
  await save.click()
  await account.answerAlert(texts.changeSuccess)
  await expect(oldPassword).toHaveCount(0)
  await expect(page.getByTestId('account.email')).toBeVisible()
})

test('if the response to a password change is lost, the app checks whether the new password works', async ({
  app,
  page,
  account,
}) => {
  const change = async (from: string, to: string) => {
    await page.getByTestId('account.accountScreen.changePasswordText').click()
    await page.getByTestId('input.oldPassword').fill(from)
    await page.getByTestId('input.newPassword').fill(to)
    await page.getByTestId('input.newPasswordRepeat').fill(to)
    await save.click()
  }
  const save = page.getByTestId('button.save').filter({ visible: true })
  await app.signIn('mila')
  await app.open()
  await app.loseResponse('POST', /change-password/)
  await change(samplePassword, 'neuer kaffee')
  await account.answerAlert(texts.changeSuccess)

  await page.route(/change-password/, route => route.abort())
  await app.loseResponse('POST', /change-password/)
  await change('neuer kaffee', 'frischer kaffee')
  await account.answerAlert(texts.maybeChanged)
  await page.unroute(/change-password/)
  await save.click()
  await account.answerAlert(texts.changeSuccess)
})

test('customers who sign in with a service such as Google can set a first password', async ({ app, page, account }) => {
  await app.signIn('nora')
  await app.open()
  await page.getByTestId('account.accountScreen.setPasswordText').click()
  await page.getByTestId('input.newPassword').fill('neuer kaffee')
  await page.getByTestId('input.newPasswordRepeat').fill('neuer kaffee')
  await page.getByTestId('button.save').filter({ visible: true }).click()
  await account.answerAlert(texts.setSuccess)
  await expect(page.getByTestId('account.accountScreen.changePasswordText')).toBeVisible()
})
