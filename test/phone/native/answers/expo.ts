import { createHash, randomUUID } from 'node:crypto'
import { existsSync, writeFileSync } from 'node:fs'
import { pathToFileURL } from 'node:url'
import type { Answers } from '../modules'
import { fileSystems } from './files'
import { fetchModule, type Surroundings } from './network'
import { location } from './permissions'
import { photos } from './photos'

const later = setTimeout

const keyChainRules = [
  'AFTER_FIRST_UNLOCK',
  'AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY',
  'ALWAYS',
  'WHEN_PASSCODE_SET_THIS_DEVICE_ONLY',
  'ALWAYS_THIS_DEVICE_ONLY',
  'WHEN_UNLOCKED',
  'WHEN_UNLOCKED_THIS_DEVICE_ONLY',
]

/** Returns the fake methods and values of Expo's native modules. */
export function expoAnswers(surroundings: Surroundings): Answers {
  const { device, report } = surroundings
  const { platform, insets, manifest, locale } = device
  const isAndroid = platform === 'android'
  const shown = (what: string, ...values: unknown[]) => {
    report('shown', `${what} ${JSON.stringify(values)}`)
    return true
  }
  const hideSplash = () => report('splash', 'hidden')

  return {
    ...fileSystems(surroundings),
    ...photos(surroundings),
    ExpoFetchModule: fetchModule(surroundings),
    ExpoSecureStore: secureStore(device.secrets),
    ExpoLocalization: localization(locale),
    ExponentConstants: {
      executionEnvironment: 'bare',
      debugMode: false,
      isHeadless: false,
      statusBarHeight: insets.top,
      deviceName: 'Phone',
      systemFonts: [],
      sessionId: randomUUID(),
      manifest: isAndroid ? JSON.stringify(manifest) : manifest,
      getWebViewUserAgentAsync: () => 'Mozilla/5.0 (phone)',
    },
    ExpoApplication: {
      applicationName: manifest.name,
      applicationId: manifest.android?.package,
      nativeApplicationVersion: manifest.version,
      nativeBuildVersion: String(manifest.android?.versionCode ?? 1),
      getAndroidId: 'd3ad',
      getIosIdForVendorAsync: () => randomUUID(),
    },
    ExpoDevice: {
      isDevice: true,
      brand: 'brand',
      manufacturer: 'maker',
      modelName: 'Phone',
      modelId: 'Phone1,1',
      deviceType: 1,
      osName: isAndroid ? 'Android' : 'iOS',
      osVersion: isAndroid ? '16' : '26.0',
      deviceName: 'Phone',
    },
    ExpoCrypto: {
      randomUUID,
      digestStringAsync: (algorithm: string, text: string) =>
        createHash(algorithm.replace('-', '').toLowerCase()).update(text).digest('hex'),
      getRandomValues: (array: unknown) => array,
      getRandomBytes: (count: number) => new Uint8Array(count),
    },
    ExpoSplashScreen: {
      preventAutoHideAsync: () => true,
      internalPreventAutoHideAsync: () => true,
      internalMaybeHideAsync: () => true,
      hide: hideSplash,
      hideAsync: hideSplash,
      setOptions() {},
    },
    ExpoFontLoader: { getLoadedFonts: () => [], loadAsync() {}, unloadAllAsync() {} },
    ExpoLinking: {
      getLinkingURL: () => device.link ?? null,
      clearInitialURL() {
        device.link = undefined
      },
    },
    ExpoBrightness: {
      getBrightnessAsync: () => 0.5,
      setBrightnessAsync: (value: number) => shown('brightness', value),
      restoreSystemBrightnessAsync: () => shown('brightness', 'system'),
    },
    ExpoClipboard: {
      setStringAsync: (text: string) => shown('clipboard', text),
      hasStringAsync: () => false,
      getStringAsync: () => '',
    },
    ExpoImage: { prefetch: () => true, configureCache() {} },
    ExpoStoreReview: { isAvailableAsync: () => true, requestReview: () => shown('review') },
    ExpoAsset: { downloadAsync: (uri: string) => uri },
    ExpoDocumentPicker: {
      getDocumentAsync({ copyToCacheDirectory }: { copyToCacheDirectory: boolean }) {
        const file = `${device.folder}/cloud.jpg`
        writeFileSync(file, 'a photo')
        if (isAndroid && copyToCacheDirectory) report('crash', 'the app freezes until the file is loaded from the cloud')
        const { href } = pathToFileURL(file)
        const uri = isAndroid ? href.replace('file:', 'content:') : href
        return { canceled: false, assets: [{ uri, name: 'receipt.jpg', mimeType: 'image/jpeg', size: isAndroid ? null : 7 }] }
      },
    },
    ExpoCalendar: {
      createEventInCalendarAsync(entry: object) {
        shown('calendar', entry)
        return { action: 'saved', id: '1' }
      },
    },
    ExpoLocation: location(device),
    ExpoSharing: {
      shareAsync(uri: string, options: object) {
        // The promise resolves when the customer has chosen an app, before that app has read the file.
        later(() => existsSync(uri.replace('file://', '')) || report('crash', 'the shared file is gone'), 300)
        return shown('share', uri, options)
      },
    },
  }
}

function secureStore(kept: Record<string, string>) {
  const secrets = new Map(Object.entries(kept))
  return {
    ...Object.fromEntries(keyChainRules.map((name, index) => [name, index])),
    getValueWithKeyAsync: (key: string) => secrets.get(key) ?? null,
    setValueWithKeyAsync: (value: string, key: string) => void secrets.set(key, value),
    deleteValueWithKeyAsync: (key: string) => void secrets.delete(key),
  }
}

const localization = (locale: string) => ({
  getLocales: () => [
    {
      languageTag: locale,
      languageCode: locale.slice(0, 2),
      languageScriptCode: null,
      regionCode: locale.slice(3),
      languageRegionCode: locale.slice(3),
      textDirection: 'ltr',
      decimalSeparator: ',',
      digitGroupingSeparator: '.',
      measurementSystem: 'metric',
      currencyCode: 'EUR',
      currencySymbol: '€',
      languageCurrencyCode: 'EUR',
      languageCurrencySymbol: '€',
      temperatureUnit: 'celsius',
    },
  ],
  getCalendars: () => [{ calendar: 'gregory', timeZone: 'Europe/Berlin', uses24hourClock: true, firstWeekday: 2 }],
})
