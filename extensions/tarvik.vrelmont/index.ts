// Components are imported from their own files, so that they load with the screens that draw them.

export { Analytics, AnalyticsEvents, AnalyticsManager } from './app/analytics/AnalyticsManager'
export { getTestProps, printChangedProps } from './app/analytics/debugging'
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
} from './app/analytics/monitoring'
export { convertToNumber } from './app/buttons/amountText'
export { AsyncStorageUtils } from './app/device/AsyncStorageUtils'
export { copyToClipboard } from './app/device/copyToClipboard'
export { downloadFileFromUrl } from './app/device/downloadFileFromUrl'
export { getBasicDeviceInfo, getDeviceBuildNumber, getDeviceInfo } from './app/device/getDeviceInfo'
export { delay, executeOnce, useIsForeground } from './app/device/timing'
export { BrightnessToggleModes, useAutoBrightness, withAutoBrightness } from './app/device/useAutoBrightness'
export { delayedAlert, showAlertWithTime } from './app/dialogs/alerts'
export { sendVerificationEmail, verifyEmailAddress } from './app/dialogs/emailVerification'
export {
  modalQueueAdd,
  modalQueueDisable,
  modalQueueEnable,
  openInGlobalModal,
  registerGlobalModalComponents,
} from './app/dialogs/globalModals'
export { useToastMessage } from './app/dialogs/useToastMessage'
export { getErrorMessage, getErrorTitle } from './app/errors/errorTexts'
export { getStatusCode } from './app/errors/getStatusCode'
export { getDeepLinkAction } from './app/links/getDeepLinkAction'
export { navigateToShortcut } from './app/links/navigateToShortcut'
export { openPhoneLink } from './app/links/openPhoneLink'
export { navigateToAccountEditScreen, navigateToWebviewScreen } from './app/links/openScreen'
export {
  addQueryParam,
  addTokenPlaceholder,
  addTokenPlaceholderOnWhiteListMatch,
  resolveUrlPlaceholders,
  WEBVIEW_TOKEN_PASS_QUERY_PLACEHOLDER,
} from './app/links/placeholders'
export { REFRESHABLE_RESOURCES, registeForResourceRefresing } from './app/links/registry'
export { resolveDeepLinkNavigation, runSideEffects } from './app/links/runDeepLinkAction'
export { GenericNavigationBarItem, getNavBarItemComponent, globalNavigationBarItems } from './app/navigation/headerItems'
export { getShortcutForScreen, hasScreen, isScreenActive } from './app/navigation/screensOfShortcuts'
export { fetchNetInfoStatus } from './app/offline/connection'
export { convertToSolidColor, rgbStringToHex } from './app/pictures/convertColour'
export { FILTER_OFF_ICON, FILTER_ON_ICON, QR_CODE_ICON, QR_CODE_SCAN_ICON } from './app/pictures/packaged'
export { queryClient, withQueryClient } from './app/requests/queryClient'
export { fetchWithRetry, getQueryParams, isCollectionValid, isSuccessful, resolveResponse } from './app/requests/responses'
export {
  invalidateCongratsModal,
  OFFLINE_MODE,
  OPEN_CONGRATS_MODAL,
  offlineModeAlert,
  openCongratsModal,
  setNetInfoStatus,
} from './app/state/actions'
export { forceStateRehydration, oneGroupedBy } from './app/state/reducerParts'
export { getCongratsModalData, getIsInternetAvailable, getNetInfoStatus } from './app/state/selectors'
export { decodeHtmlEntities } from './app/texts/decodeHtmlEntities'
export { formatNumberWithLocale, getDateFormat, getFormattedAddress, setDateFormat } from './app/texts/formats'
export { isNonEmptyArray, isNonEmptyString, parseTemplate } from './app/texts/settingsTexts'

// Passed on from the platform and the application extension

export { getDeviceLocale } from '@app/device/locale'
export * as Permissions from '@app/device/permissions'
export { getAndroidUserAgent, shouldAddCustomUserAgent } from '@app/device/user-agent'
export { getExtension, hasExtension } from '@app/framework'
export { restartApp } from 'brivola.application/app/restart/restartApp'
