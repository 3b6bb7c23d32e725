import type { Screen } from '../../screen/screen'
import type { Device } from '../../types'
import type { Answers } from '../modules'
import { accounts } from './accounts'
import { dialogs } from './dialogs'
import { firebase } from './firebase'
import { connectionOf, networking, type Surroundings } from './network'
import { permissions } from './permissions'
import { sizeOfPicture } from './pictures'

const later = setTimeout
const { performance, queueMicrotask } = globalThis

const stackOf = ({ stack = [] }: { stack?: any[] }) =>
  stack
    .slice(0, 12)
    .map(at => `    at ${at.methodName} (${at.file}:${at.lineNumber}:${at.column})`)
    .join('\n')

type Done = (...values: unknown[]) => void

/** Returns the sizes of the window and of the display in the form that React Native's native code reports. */
export function dimensionsOf({ platform, width, height, display, scale, letters }: Device) {
  const metrics = { scale, fontScale: letters, densityDpi: scale * 160 }
  const inPixels = (size: Device['display']) => ({ ...metrics, width: size.width * scale, height: size.height * scale })
  return platform === 'android'
    ? { windowPhysicalPixels: inPixels({ width, height }), screenPhysicalPixels: inPixels(display) }
    : { window: { ...metrics, width, height }, screen: { ...metrics, ...display } }
}

/**
 * Returns the fake methods and values of native modules. Methods that are missing here return an empty value, and are logged as
 * "unanswered".
 */
export function reactNativeAnswers(surroundings: Surroundings & { screen: Screen }, flags: Record<string, any>): Answers {
  const { device, guard, report, screen } = surroundings
  const { platform, width, height, insets, assets, locale, link } = device
  const isAndroid = platform === 'android'
  const stored = new Map(Object.entries(device.stored))
  const soon = (callback?: Done, ...values: unknown[]) => void later(() => guard(() => callback?.(...values), 'callback'), 1)
  const shown = (what: string, ...values: unknown[]) => {
    report('shown', `${what} ${JSON.stringify(values)}`)
    return true
  }
  const no = (done: Done) => soon(done, false)
  const links = {
    getInitialURL: async () => link ?? null,
    openURL: async (url: string) => {
      device.openedUrl = url
      // iPhones ask before they call, and this customer always cancels.
      if (!isAndroid && url.startsWith('tel:')) throw new Error(`Unable to open URL: ${url}`)
      return shown('open', url)
    },
    canOpenURL: async () => true,
  }

  return {
    ...dialogs(surroundings),
    ...permissions(surroundings, shown),
    ...firebase(surroundings),
    ...accounts(surroundings),
    Networking: networking(surroundings),
    PlatformConstants: {
      getConstants: () => ({
        isTesting: false,
        reactNativeVersion: { major: 0, minor: 88, patch: 1, prerelease: null },
        ...(isAndroid
          ? {
              Version: 36,
              Release: '16',
              Fingerprint: '',
              Model: 'Phone',
              Brand: 'brand',
              Manufacturer: 'maker',
              uiMode: 'normal',
            }
          : { osVersion: '26.0', systemName: 'iOS', interfaceIdiom: 'phone', isMacCatalyst: false, forceTouchAvailable: false }),
      }),
    },
    DeviceInfo: {
      getConstants: () => ({
        Dimensions: dimensionsOf(device),
        isIPhoneX_deprecated: !isAndroid,
        isEdgeToEdge: true,
      }),
    },
    SourceCode: {
      getConstants: () => ({ scriptURL: isAndroid ? 'assets://index.android.bundle' : `file://${assets}/main.jsbundle` }),
    },
    I18nManager: {
      getConstants: () => ({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: locale.replace('-', '_') }),
    },
    AppState: {
      getConstants: () => ({ initialAppState: device.state }),
      getCurrentAppState: (done: Done) => soon(done, { app_state: device.state }),
    },
    Appearance: { getColorScheme: () => device.scheme, setColorScheme() {} },
    UIManager: { getConstants: () => ({}) },
    StatusBarManager: {
      getConstants: () => ({ HEIGHT: insets.top, DEFAULT_BACKGROUND_COLOR: 0 }),
      getHeight: (done: Done) => soon(done, { height: insets.top }),
      setStyle(style: string) {
        device.statusBar = style
      },
      setHidden() {},
      setColor() {},
      setTranslucent() {},
      setNetworkActivityIndicatorVisible() {},
    },
    ExceptionsManager: {
      reportException: (data: any) =>
        report(data.isFatal ? 'crash' : 'error', `${data.originalMessage ?? data.message}\n${stackOf(data)}`),
      reportFatalException: (message: string, stack: any[]) => report('crash', `${message}\n${stackOf({ stack })}`),
      reportSoftException: (message: string, stack: any[]) => report('error', `${message}\n${stackOf({ stack })}`),
      dismissRedbox() {},
    },
    NativeMicrotasksCxx: { queueMicrotask: (callback: () => void) => queueMicrotask(() => guard(callback, 'microtask')) },
    NativeIdleCallbacksCxx: {
      requestIdleCallback(callback: (deadline: object) => void) {
        later(() => guard(() => callback({ didTimeout: false, timeRemaining: () => 10 }), 'idle'), 5)
        return {}
      },
      cancelIdleCallback() {},
    },
    NativeReactNativeFeatureFlagsCxx: flags,
    NativePerformanceCxx: {
      now: () => performance.now(),
      timeOrigin: () => performance.timeOrigin,
      getSupportedPerformanceEntryTypes: () => [],
    },
    NativeDOMCxx: screen.dom,
    AccessibilityInfo: {
      isReduceMotionEnabled: no,
      isTouchExplorationEnabled: no,
      isAccessibilityServiceEnabled: no,
      isInvertColorsEnabled: no,
      isGrayscaleEnabled: no,
      isHighTextContrastEnabled: no,
      announceForAccessibility() {},
    },
    AccessibilityManager: {
      getCurrentBoldTextState: no,
      getCurrentGrayscaleState: no,
      getCurrentInvertColorsState: no,
      getCurrentReduceMotionState: no,
      getCurrentReduceTransparencyState: no,
      getCurrentVoiceOverState: no,
      getCurrentPrefersCrossFadeTransitionsState: no,
      getCurrentDarkerSystemColorsState: no,
      announceForAccessibilityWithOptions() {},
    },
    ToastAndroid: {
      getConstants: () => ({ SHORT: 0, LONG: 1, TOP: 49, BOTTOM: 81, CENTER: 17 }),
      show: (text: string) => shown('toast', text),
    },
    ShareModule: {
      async share(content: object) {
        shown('share', content)
        return { action: 'sharedAction' }
      },
    },
    LinkingManager: links,
    IntentAndroid: links,
    ImageLoader: {
      getSize: async (uri: string) => {
        const size = await sizeOfPicture(uri, surroundings)
        return isAndroid ? size : [size.width, size.height]
      },
      getSizeWithHeaders: (uri: string) => sizeOfPicture(uri, surroundings),
      prefetchImage: async () => true,
      queryCache: async () => ({}),
    },
    BlobModule: { getConstants: () => ({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blob' }), addNetworkingHandler() {} },
    KeyboardController: { getConstants: () => ({ keyboardBorderRadius: 0 }) },
    RNCSafeAreaContext: {
      getConstants: () => ({
        // Android returns null if the app's code is loaded before the window has been laid out.
        initialWindowMetrics: isAndroid
          ? null
          : { insets: { left: 0, right: 0, ...insets }, frame: { x: 0, y: 0, width, height } },
      }),
    },
    RNCWebViewModule: {
      shouldStartLoadWithLockIdentifier(mayLoad: boolean) {
        device.mayLoad = mayLoad
      },
    },
    // Loads PDF files. The phone can't show them, so only failures matter here.
    ReactNativeBlobUtil: {
      unlink: (_path: string, done: Done) => soon(done, null),
      fetchBlob(...values: unknown[]) {
        if (device.connection === 'offline') soon(values.at(-1) as Done, 'The server cannot be reached')
      },
    },
    RNCNetInfo: { getCurrentState: async () => connectionOf(device), configure() {} },
    RNCAsyncStorage: {
      multiGet: (keys: string[], done: Done) =>
        soon(
          done,
          null,
          keys.map(key => [key, stored.get(key) ?? null]),
        ),
      multiSet(pairs: [string, string][], done: Done) {
        for (const [key, value] of pairs) stored.set(key, value)
        soon(done, null)
      },
      multiRemove(keys: string[], done: Done) {
        for (const key of keys) stored.delete(key)
        soon(done, null)
      },
      getAllKeys: (done: Done) => soon(done, null, [...stored.keys()]),
      clear(done: Done) {
        stored.clear()
        soon(done, null)
      },
    },
    RNGestureHandlerModule: screen.gestures.module,
  }
}
