import './app/register'

// For the framework

export { appDidFinishLaunching, appDidMount, appWillMount, appWillUnmount } from './app/lifecycle/lifecycle'
export { middleware } from './app/middleware'
export { renderProvider } from './app/queries/renderProvider'
export { render } from './app/render'
export { screens } from './app/screens'
export { reducer } from './app/state/reducer'
export { brivola } from './app/translations'

// For other extensions; components are imported from their own files, so that they load with the screens that draw them.

export { getFormattedAddress } from './app/addresses/getFormattedAddress'
export { delayedAlert } from './app/alerts/delayedAlert'
export { sendVerificationEmail, verifyEmailAddress } from './app/alerts/emailVerification'
export { showAlertWithTime } from './app/alerts/showAlertWithTime'
export { convertToNumber } from './app/amount/amountText'
export { Analytics, AnalyticsEvents, AnalyticsManager } from './app/analytics/AnalyticsManager'
export { BrightnessToggleModes, useAutoBrightness } from './app/brightness/useAutoBrightness'
export { withAutoBrightness } from './app/brightness/withAutoBrightness'
export { copyToClipboard } from './app/clipboard/copyToClipboard'
export { convertToSolidColor, rgbStringToHex } from './app/colours/convertColour'
export { getDateFormat, setDateFormat } from './app/dates/dateFormat'
export { printChangedProps } from './app/debugging/printChangedProps'
export { getBasicDeviceInfo, getDeviceBuildNumber, getDeviceInfo } from './app/deviceRecord/getDeviceInfo'
export { getErrorMessage, getErrorTitle } from './app/errors/errorTexts'
export { getStatusCode } from './app/errors/getStatusCode'
export { getShortcutForScreen, hasScreen, isScreenActive } from './app/extensions/screensOfShortcuts'
export { downloadFileFromUrl } from './app/files/downloadFileFromUrl'
export { useIsForeground } from './app/foreground/useIsForeground'
export { getDeepLinkAction } from './app/links/getDeepLinkAction'
export { navigateToAccountEditScreen } from './app/links/navigateToAccountEditScreen'
export { navigateToShortcut } from './app/links/navigateToShortcut'
export { navigateToWebviewScreen } from './app/links/navigateToWebviewScreen'
export { openPhoneLink } from './app/links/openPhoneLink'
export {
  addQueryParam,
  addTokenPlaceholder,
  addTokenPlaceholderOnWhiteListMatch,
  resolveUrlPlaceholders,
  WEBVIEW_TOKEN_PASS_QUERY_PLACEHOLDER,
} from './app/links/placeholders'
export { REFRESHABLE_RESOURCES, registeForResourceRefresing } from './app/links/refreshResources'
export { resolveDeepLinkNavigation } from './app/links/resolveDeepLinkNavigation'
export { runSideEffects } from './app/links/runSideEffects'
export { modalQueueAdd, modalQueueDisable, modalQueueEnable } from './app/modal/modalQueue'
export { openInGlobalModal } from './app/modal/openInGlobalModal'
export { registerGlobalModalComponents } from './app/modal/registry'
export {
  dispatchRewardViewEvent,
  enableDataCollection,
  finishSpan,
  finishTransaction,
  getSpan,
  getTransaction,
  logFirebaseAnalytics,
  logSentryError,
  startSpan,
  startTransaction,
} from './app/monitoring/monitoring'
export { GenericNavigationBarItem } from './app/navigationBar/GenericNavigationBarItem'
export { getNavBarItemComponent, globalNavigationBarItems } from './app/navigationBar/globalNavigationBarItems'
export { formatNumberWithLocale } from './app/numbers/formatNumberWithLocale'
export { fetchNetInfoStatus } from './app/offline/netInfo'
export { FILTER_OFF_ICON, FILTER_ON_ICON, QR_CODE_ICON, QR_CODE_SCAN_ICON } from './app/pictures/packaged'
export { queryClient } from './app/queries/queryClient'
export { withQueryClient } from './app/queries/withQueryClient'
export { fetchWithRetry } from './app/requests/fetchWithRetry'
export { getQueryParams } from './app/requests/getQueryParams'
export { isCollectionValid } from './app/requests/isCollectionValid'
export { isSuccessful, resolveResponse } from './app/responses/resolveResponse'
export { isNonEmptyArray, isNonEmptyString } from './app/settings/isNonEmpty'
export {
  invalidateCongratsModal,
  OFFLINE_MODE,
  OPEN_CONGRATS_MODAL,
  offlineModeAlert,
  openCongratsModal,
  setNetInfoStatus,
} from './app/state/actions'
export { forceStateRehydration } from './app/state/forceStateRehydration'
export { oneGroupedBy } from './app/state/oneGroupedBy'
export { getCongratsModalData, getIsInternetAvailable, getNetInfoStatus } from './app/state/selectors'
export { AsyncStorageUtils } from './app/storage/AsyncStorageUtils'
export { parseTemplate } from './app/templates/parseTemplate'
export { getTestProps } from './app/testing/getTestProps'
export { decodeHtmlEntities } from './app/texts/decodeHtmlEntities'
export { delay } from './app/timing/delay'
export { executeOnce } from './app/timing/executeOnce'
export { useToastMessage } from './app/toasts/useToastMessage'

// Passed on from the platform and the application extension

export { getDeviceLocale } from '@app/device/locale'
export * as Permissions from '@app/device/permissions'
export { getAndroidUserAgent, shouldAddCustomUserAgent } from '@app/device/user-agent'
export { getExtension, hasExtension } from '@app/framework'
export { restartApp } from 'brivola.application/app/restart/restartApp'
