import { serve } from '../../../test/fakeServer'
import { startStore } from '../../../test/startStore'
import { registerResources } from '../../state/resources'
import { createForm } from '../form/flowForm'
import { registrationActions } from './registrationActions'

test("a step for missing data doesn't send saved answers again, because the customer may have changed them elsewhere", async () => {
  const store = startStore()
  registerResources()
  store.signIn({ custom_fields: [{ key: 'newsletter', value: true }] })
  const fetch = serve({})
  const form = createForm()
  form.addField('custom_fields.newsletter', { settings: {} }, true)
  form.addField('custom_fields.size', { settings: {} }, 'small')
  const flow = { id: 'step', configurationKey: '', params: {}, form }
  await registrationActions.PERFORM_VERIFICATION({ isSignedIn: true, dispatch: store.dispatch, flow } as any)
  const request = fetch.mock.calls.map(([, options]) => options as RequestInit).find(({ method }) => method === 'PATCH')
  expect(JSON.parse(String(request?.body)).data.attributes).toEqual({ custom_fields: [{ key: 'size', value: 'small' }] })
})
