import { expect, test } from '../app'

const startRequests = [
  '/extensions/',
  '/custom-fields/',
  '/validate-session/',
  '/users/profile/',
  '/customer-relationships/client/',
]

/** The requests that the app sends before anything else, by the paths above. */
const startRequestsOf = (requests: { path: string; headers: Record<string, string> }[]) =>
  requests.flatMap(({ path, headers }) => {
    const name = startRequests.find(part => `${path}/`.includes(part))
    return name ? [{ name, headers }] : []
  })

test('a new visitor sees the first screen, after two requests without a token', async ({ app, page }) => {
  await app.open()
  await expect(page.getByRole('tab', { name: 'Treueclub' })).toBeVisible()
  await expect(page.locator('#splash')).toHaveCount(0)

  const requests = startRequestsOf(await app.requests())
  expect(requests.map(({ name }) => name).sort()).toEqual(['/custom-fields/', '/extensions/'])
  for (const { headers } of requests) {
    expect(headers).toMatchObject({ 'accept-language': 'de', 'vrelmont-client-id': expect.any(String) })
    expect(headers.authorization).toBeUndefined()
  }
})

test('a signed-in customer starts with five requests, three of them with the token', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await expect(page.getByRole('tab', { name: 'Treueclub' })).toBeVisible()

  const requests = startRequestsOf(await app.requests())
  expect(requests.map(({ name }) => name).sort()).toEqual([...startRequests].sort())
  expect(requests.filter(({ headers }) => headers.authorization === 'Token mila')).toHaveLength(3)
})

test('the app opens although the server fails, and the customer stays signed in', async ({ app, page }) => {
  await app.signIn('greta')
  await app.control('POST', 'rules', { match: 'GET *', status: 500, body: { detail: 'Out of order' } })
  await app.open()
  await expect(page.getByRole('tab', { name: 'Treueclub' })).toBeVisible()

  await app.control('DELETE', 'rules')
  await page.reload()
  await expect(page.getByTestId('fab')).toBeVisible()
})

test('the start leaves no error and no warning in the console', async ({ app, page }) => {
  const faults: string[] = []
  page.on('pageerror', error => faults.push(String(error)))
  page.on('console', message => {
    if (['error', 'warning'].includes(message.type())) faults.push(message.text())
  })
  await app.signIn('mila')
  await app.open()
  await expect(page.getByRole('tab', { name: 'Treueclub' })).toBeVisible()
  await expect(page.locator('#splash')).toHaveCount(0)
  await page.waitForLoadState('networkidle')
  // The checks before the first screen close the login, which is not open for customers who are signed in already.
  expect(faults.filter(text => !text.startsWith('Unable to find matching stack to close'))).toEqual([])
})

test('a notice of the status service shows at the start until it is confirmed', async ({ app, page }) => {
  await app.control('PUT', 'status', { enabled: true })
  await app.open()
  await expect(page.getByText('Wir sind gleich wieder da')).toBeInViewport()
  await page.getByText('Verstanden').click()
  await expect(page.getByText('Wir sind gleich wieder da')).not.toBeInViewport()
})
