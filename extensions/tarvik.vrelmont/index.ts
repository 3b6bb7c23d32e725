// Components with a heavy library behind them (sheets, full-screen modals, everything with slides) are imported from their
// own files, so that they load with the screens that draw them.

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
export { AmountPicker } from './app/buttons/AmountPicker'
export { convertToNumber, sanitizeByCurrencyFormat, sanitizeByIntegerFormat } from './app/buttons/amountText'
export { StepNavigator } from './app/buttons/StepNavigator'
export { VrelButton } from './app/buttons/VrelButton'
export { VrelCardSection } from './app/buttons/VrelCardSection'
export { VrelCheckBox } from './app/buttons/VrelCheckBox'
export { VrelIcon } from './app/buttons/VrelIcon'
export { AsyncStorageUtils } from './app/device/AsyncStorageUtils'
export { copyToClipboard } from './app/device/copyToClipboard'
export { downloadFileFromUrl } from './app/device/downloadFileFromUrl'
export { FileDownloadButton } from './app/device/FileDownloadButton'
export { getBasicDeviceInfo, getDeviceBuildNumber, getDeviceInfo } from './app/device/getDeviceInfo'
export { delay, executeOnce, useIsForeground } from './app/device/timing'
export { BrightnessToggleModes, useAutoBrightness, withAutoBrightness } from './app/device/useAutoBrightness'
export { delayedAlert, showAlertWithTime } from './app/dialogs/alerts'
export { sendVerificationEmail, verifyEmailAddress } from './app/dialogs/emailVerification'
export { FullScreenSpinner } from './app/dialogs/FullScreenSpinner'
export {
  modalQueueAdd,
  modalQueueDisable,
  modalQueueEnable,
  openInGlobalModal,
  registerGlobalModalComponents,
} from './app/dialogs/globalModals'
export { TermsComponent } from './app/dialogs/TermsComponent'
export { useToastMessage } from './app/dialogs/useToastMessage'
export { getErrorMessage, getErrorTitle, getStatusCode } from './app/errors/errorTexts'
export { getDeepLinkAction } from './app/links/getDeepLinkAction'
export { navigateToShortcut } from './app/links/navigateToShortcut'
export { navigateToAccountEditScreen, navigateToWebviewScreen, openPhoneLink } from './app/links/openScreen'
export {
  addQueryParam,
  addTokenPlaceholder,
  addTokenPlaceholderOnWhiteListMatch,
  resolveUrlPlaceholders,
  WEBVIEW_TOKEN_PASS_QUERY_PLACEHOLDER,
} from './app/links/placeholders'
export { REFRESHABLE_RESOURCES, registeForResourceRefresing } from './app/links/registry'
export { resolveDeepLinkNavigation, runSideEffects } from './app/links/runDeepLinkAction'
export { GenericFilter } from './app/lists/GenericFilter'
export { GenericSort } from './app/lists/GenericSort'
export { SortButton } from './app/lists/SortButton'
export { GenericNavigationBarItem, getNavBarItemComponent, globalNavigationBarItems } from './app/navigation/headerItems'
export { getShortcutForScreen, hasScreen, isScreenActive } from './app/navigation/screensOfShortcuts'
export { fetchNetInfoStatus } from './app/offline/connection'
export { OfflineNotice } from './app/offline/OfflineNotice'
export { BaseImageComponent } from './app/pictures/BaseImageComponent'
export { convertToSolidColor, rgbStringToHex } from './app/pictures/convertColour'
export { FastImage, FastImageBackground } from './app/pictures/FastImage'
export { FILTER_OFF_ICON, FILTER_ON_ICON, QR_CODE_ICON, QR_CODE_SCAN_ICON } from './app/pictures/packaged'
export { ScalableImage } from './app/pictures/ScalableImage'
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
export {
  decodeHtmlEntities,
  formatNumberWithLocale,
  getDateFormat,
  getFormattedAddress,
  setDateFormat,
} from './app/texts/formats'
export { isNonEmptyArray, isNonEmptyString, parseTemplate } from './app/texts/settingsTexts'
export { ToggleHtml } from './app/texts/ToggleHtml'
export { VrelHtml } from './app/texts/VrelHtml'

// Passed on from the platform and the application extension

export { getDeviceLocale } from '@app/device/locale'
export * as Permissions from '@app/device/permissions'
export { getAndroidUserAgent, shouldAddCustomUserAgent } from '@app/device/user-agent'
export { getExtension, hasExtension } from '@app/framework'
export { restartApp } from 'brivola.application/app/restart/restartApp'
