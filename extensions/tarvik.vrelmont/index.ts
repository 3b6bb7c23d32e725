import './app/register'

// For other extensions; components are imported from their own files, so that they load with the screens that draw them.
export { sendVerificationEmail, verifyEmailAddress } from './app/alerts/emailVerification'
export { showAlertWithTime } from './app/alerts/showAlertWithTime'
export { Analytics, AnalyticsEvents, AnalyticsManager } from './app/analytics/AnalyticsManager'

// Small pieces of the shared components

export { openPhoneLink } from './app/links/openPhoneLink'
export { FILTER_OFF_ICON, FILTER_ON_ICON, QR_CODE_ICON, QR_CODE_SCAN_ICON } from './app/pictures/packaged'
export { getTestProps } from './app/testing/getTestProps'
export { useToastMessage } from './app/toasts/useToastMessage'
