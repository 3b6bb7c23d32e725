import { answerWith, serve } from '../../../test/fakeServer'
import { startStore } from '../../../test/startStore'
import { registerResources } from '../../state/resources'
import { createForm } from '../form/flowForm'
import * as steps from './openStep'
import { registrationActions } from './registrationActions'

test("after a step that a client's button has opened, missing data is sent instead of being asked for again", async () => {
  const store = startStore()
  registerResources()
  store.signIn({})
  const fetch = serve({})
  const form = createForm()
  form.addField('email', { settings: {}, step: 'register_screen_0' }, 'mila@dorva.example')
  const flow = { id: 'step', configurationKey: 'register_screen_1', params: {}, form }
  const context = { isSignedIn: true, steps: ['register_screen_0'], dispatch: store.dispatch, flow }
  await registrationActions.PERFORM_NEXT_ACTION(context as any)
  expect(fetch.mock.calls.map(([, options]) => (options as RequestInit).method)).toContain('PATCH')
})

test('if the server demands a name, the registration asks for the first and the last name', async () => {
  jest.spyOn(console, 'warn').mockImplementation()
  const open = jest.spyOn(steps, 'openStep').mockImplementation()
  const store = startStore()
  registerResources()
  serve({ '/users/create/': answerWith(400, { name: ['This field is required.'] }) })
  const form = createForm()
  form.addField('email', { settings: {} }, 'mila@dorva.example')
  const flow = { id: 'step', configurationKey: 'register_screen_0', params: {}, form }
  const context = { isSignedIn: false, dispatch: store.dispatch, flow, signUp: store.dispatch }
  await registrationActions.PERFORM_EMAIL_REGISTER(context as any)
  expect(open).toHaveBeenCalledWith(expect.anything(), expect.anything(), 'first_name,last_name')
})
