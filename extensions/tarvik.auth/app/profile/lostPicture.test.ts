import { dev } from '@app/device/dev'
import '@app/device/image-picker'
import { answerWith, serve } from '../../test/fakeServer'
import { startStore } from '../../test/startStore'
import { middleware } from '../middleware'
import { reducer } from '../state/reducer'
import { registerResources } from '../state/resources'
import { USER_PROFILE_SCHEMA } from '../state/schemas'
import { markPicking, saveLostPicture } from './lostPicture'

const store = startStore({ 'tarvik.auth': { reducer, middleware } })

test('if the phone closes the app while a profile picture is being taken, the next start saves it, but only once', async () => {
  registerResources()
  store.signIn({})
  const profile = { data: { type: USER_PROFILE_SCHEMA, id: '7', attributes: {} } }
  const fetch = serve({ '/users/profile/': answerWith(200, profile) })
  const sent = () =>
    (fetch.mock.calls as unknown as [string, { body?: string }][]).flatMap(
      ([, { body }]) => (body && JSON.parse(body).data.attributes.image) ?? [],
    )
  dev.imagePicker.lost = { uri: '', width: 1, height: 1, fileName: '', type: '', fileSize: 1, base64: 'photo' }

  await saveLostPicture()
  expect(sent()).toEqual([])
  await markPicking(true)
  await saveLostPicture()
  await saveLostPicture()
  expect(sent()).toEqual(['photo'])
})
