import { dev } from '@app/device/dev'
import { startStore } from 'tarvik.auth/test/startStore'
import { getDeviceInfo } from './getDeviceInfo'

const settings = {
  'fraud-detection': {
    send_app_device_id: true,
    send_installed_apps_count: true,
    send_device_id_hash: true,
    play_integrity: { enabled: true },
  },
  'tarvik.adjust': { send_adid: true, send_idfa: true, send_google_adid: true },
  application: { send_device_metadata: true },
}
const fails = () => Promise.reject(new Error('no service'))
const extensions = {
  'tarvik.adjust': { getAdid: async () => '', getIdfa: async () => 'idfa', getGoogleAdId: fails },
  'tarvik.safetynet': {
    getPlayServicesEnabled: async () => true,
    getAndroidPlayIntegrityAttestationJwt: async () => 'signed',
    getIac: fails,
    getDeviceIdHashes: async () => ({ hash: 'h' }),
  },
}

beforeEach(() => {
  dev.reset()
  jest.spyOn(console, 'warn').mockImplementation()
})

test('two calls at the same time return the same installation id', async () => {
  startStore().setSettings(settings)
  const ids = (await Promise.all([getDeviceInfo(), getDeviceInfo()]))
    .concat(await getDeviceInfo())
    .map(({ device_info }: any) => device_info.app_device_id)
  expect([...new Set(ids)]).toEqual([expect.any(String)])
  expect(dev.storage.entries.get('app_device_id')).toBe(ids[0])
})

test.each([
  {
    phone: 'Android',
    os: 'android' as const,
    expected: { adid: '', play_integrity_jws: 'signed', play_services_enabled: true, device_meta: { iac: null, hash: 'h' } },
  },
  { phone: 'an iPhone', os: 'ios' as const, expected: { adid: '', idfa: 'idfa' } },
])("on $phone, the device info contains all other values if some can't be read", async ({ os, expected }) => {
  globalThis.devDevice.platform = { os }
  globalThis.devDevice.deviceInfo = {
    model: 'unknown',
    hardwareId: 'X1',
    androidId: async () => null,
    deviceToken: async () => null,
  }
  startStore(extensions).setSettings(settings)
  const { device_info, ...others } = await getDeviceInfo()
  expect(others).toEqual(expected)
  expect(device_info).toMatchObject({ device_model: 'X1' })
})

test("Google's integrity check doesn't run when the device registers for push messages", async () => {
  globalThis.devDevice.platform = { os: 'android' }
  startStore(extensions).setSettings(settings)
  expect(await getDeviceInfo(false)).toMatchObject({ play_integrity_jws: null, play_services_enabled: true })
})
