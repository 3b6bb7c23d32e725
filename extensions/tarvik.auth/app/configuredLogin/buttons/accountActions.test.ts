import { dev } from '@app/device/dev'
import { I18n } from 'brivola.i18n/app/I18n'
import { en as loyalty } from 'tarvik.loyalty/app/translations/en'
import { REFRESHABLE_RESOURCES, registeForResourceRefresing } from 'tarvik.vrelmont/app/links/registry'
import { answerWith, serve } from '../../../test/fakeServer'
import { startStore } from '../../../test/startStore'
import { registerResources } from '../../state/resources'
import { USER_PROFILE_SCHEMA } from '../../state/schemas'
import { answersOf, createForm } from '../form/flowForm'
import { accountActions } from './accountActions'

test('customers who sign in with Google have to confirm a new email address, and see the points that they get for it', async () => {
  I18n.translations = { en: { tarvik: { loyalty } } }
  const store = startStore()
  registerResources()
  store.signIn({ email: 'mila@dorva.example', is_logged_in_with_google: true })
  const profile = { type: USER_PROFILE_SCHEMA, id: '7', attributes: { email: 'berger@dorva.example' } }
  const fetch = serve({ '/users/profile/': answerWith(200, { data: profile }) })
  const reloadPoints = jest.fn(() => () => undefined)
  registeForResourceRefresing(REFRESHABLE_RESOURCES.POINTS, reloadPoints)
  const changes = () => fetch.mock.calls.filter(([, options]) => (options as RequestInit).method === 'PATCH')
  const form = createForm({ email: 'mila@dorva.example' })
  form.addField('email', { settings: {} })
  form.enter({ email: 'berger@dorva.example' })
  const flow = { id: 'profile', configurationKey: '', params: {}, form }
  const save = () => accountActions.PERFORM_PROFILE_UPDATE({ dispatch: store.dispatch, flow } as any)

  const cancelled = save()
  expect(dev.alert.shown?.message).toContain('Google')
  dev.alert.press('Cancel')
  await cancelled
  expect(changes()).toEqual([])

  const confirmed = save()
  dev.alert.press('OK')
  await confirmed
  expect(changes()).toHaveLength(1)
  expect(reloadPoints).toHaveBeenCalledTimes(1)
})

test("on a client's own step, customers who correct their email address sign in with the new one", async () => {
  startStore()
  serve({ '/users/check-identifier/': answerWith(200, { is_email: true, has_password: true }) })
  const form = createForm()
  const flow = { id: 'login', configurationKey: '', params: {}, form }
  for (const identifier of ['mla@dorva.example', 'mila@dorva.example']) {
    form.enter({ identifier })
    await accountActions.PERFORM_IDENTIFIER_CHECK({ actionData: {}, flow } as any)
    expect(answersOf(form.state()).email).toBe(identifier)
  }
})
