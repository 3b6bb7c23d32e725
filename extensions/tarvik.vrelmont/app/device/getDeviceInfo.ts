import { randomId } from '@app/device/crypto'
import { deviceInfo } from '@app/device/device-info'
import { platform } from '@app/device/platform'
import { storage } from '@app/device/storage'
import { getExtension, oneAtATime } from '@app/framework'
import { kindOf } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import type { ServerGroup, ServerSettings } from '@app/settings/server'
import { getStore } from 'brivola.redux/app/store'

type Ask<Answer> = () => Promise<Answer>

interface Attribution {
  getAdid: Ask<string>
  getIdfa: Ask<string>
  getGoogleAdId: Ask<string>
}
interface Integrity {
  getPlayServicesEnabled: Ask<boolean>
  getAndroidPlayIntegrityAttestationJwt: Ask<string>
  getDeviceStats: Ask<object>
  getIac: Ask<number>
  getDeviceIdHashes: Ask<object>
}

/**
 * Reads one value. If that fails, returns null instead of throwing: the value only helps to detect fraud, so it must not block a
 * login.
 */
async function ask<Answer>(what: string, source?: Ask<Answer>): Promise<Answer | null> {
  try {
    return (await source?.()) ?? null
  } catch (error) {
    console.warn(`Error occurred while running function ${what} ->`, kindOf(error))
    return null
  }
}

/** Leaves out empty values. */
const filled = (fields: Record<string, unknown>) =>
  Object.fromEntries(
    Object.entries(fields).filter(([, value]) => value !== null && value !== undefined && value !== '' && value !== false),
  )

const settingsOf = <Group extends ServerGroup>(group: Group): Partial<ServerSettings[Group]> =>
  getVrelSettings(getStore().getState(), group) ?? {}

export const getDeviceBuildNumber = (): string => deviceInfo.buildNumber

export async function getBasicDeviceInfo(): Promise<Record<string, unknown>> {
  const { appVersion, systemName, systemVersion, model, hardwareId, type, buildNumber } = deviceInfo
  const appDeviceId = settingsOf('fraud-detection').send_app_device_id && (await ask('getAppDeviceId', getAppDeviceId))
  return {
    user_agent: await ask('getUserAgent', deviceInfo.userAgent),
    app_version: appVersion,
    system_name: systemName,
    system_version: systemVersion,
    device_model: !model || model === 'unknown' ? hardwareId : model,
    device_type: type,
    build_number: buildNumber,
    ...(appDeviceId && { app_device_id: appDeviceId }),
  }
}

export const getAndroidIdOrDeviceToken = async () =>
  platform.os === 'android'
    ? filled({ android_id: await ask('getAndroidId', deviceInfo.androidId) })
    : filled({ device_token: await ask('getDeviceToken', deviceInfo.deviceToken) })

async function advertisingIds() {
  const settings = settingsOf('tarvik.adjust')
  const attribution = getExtension<Attribution>('tarvik.adjust')
  if (!attribution) return {}
  const adid = settings.send_adid ? await ask('getAdid', attribution.getAdid) : null
  return {
    // Unlike the other ids, this one is also sent if it is empty.
    ...(adid !== null && { adid }),
    ...filled({
      idfa: platform.os === 'ios' && settings.send_idfa && (await ask('getIdfa', attribution.getIdfa)),
      google_ad_id:
        platform.os === 'android' && settings.send_google_adid && (await ask('getGoogleAdId', attribution.getGoogleAdId)),
    }),
  }
}

async function deviceMeta(integrity: Integrity, settings: ServerSettings['fraud-detection']) {
  const count = settings.send_installed_apps_count && { iac: await ask('getIac', integrity.getIac) }
  const stats = settings.send_cache_and_storage_timestamps && (await ask('getDeviceStats', integrity.getDeviceStats))
  const hashes = settings.send_device_id_hash && (await ask('getDeviceIdHashes', integrity.getDeviceIdHashes))
  return { ...count, ...stats, ...hashes }
}

/** Returns the data by which the server checks whether app and device are genuine. Only Android offers it. */
async function integrityFields(mayRequestToken: boolean) {
  if (platform.os !== 'android') return {}
  const settings = settingsOf('fraud-detection')
  const integrity = getExtension<Integrity>('tarvik.safetynet')
  if (!integrity) return { play_integrity_jws: null }
  const isOn = settings.play_integrity?.enabled
  const hasServices = isOn && (await ask('getPlayServicesEnabled', integrity.getPlayServicesEnabled))
  const token =
    hasServices && mayRequestToken
      ? await ask('getAndroidPlayIntegrityAttestationJwt', integrity.getAndroidPlayIntegrityAttestationJwt)
      : null
  const meta = settingsOf('application').send_device_metadata ? await deviceMeta(integrity, settings) : {}
  return {
    ...(Object.keys(meta).length && { device_meta: meta }),
    play_integrity_jws: token,
    ...(typeof hasServices === 'boolean' && isOn && { play_services_enabled: hasServices }),
  }
}

/** Returns data about device and app, from which the server detects fraud. */
export async function getDeviceInfo(mayRequestToken = true): Promise<Record<string, unknown>> {
  return {
    device_info: await getBasicDeviceInfo(),
    ...(await getAndroidIdOrDeviceToken()),
    ...(await advertisingIds()),
    ...(await integrityFields(mayRequestToken)),
  }
}

const KEY = 'app_device_id'

/** Returns the installation's id, and creates it first if necessary. Simultaneous calls share one id. */
export const getAppDeviceId = (): Promise<string> =>
  oneAtATime(KEY, async () => {
    const stored = await storage.getItem(KEY)
    if (stored) return stored
    const id = randomId()
    await storage.setItem(KEY, id)
    return id
  })
