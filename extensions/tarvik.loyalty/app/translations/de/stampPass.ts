import type { stampPass as english } from '../en/stampPass'

export const stampPass: typeof english = {
  stampPassDetailsScreen: {
    errorMessage: 'Deine Stempel können gerade nicht geladen werden. Bitte versuche es später noch einmal.',
    scanButtonText: 'QR-Code scannen',
    checkinButtonText: 'Vor Ort einchecken',
    retryButtonText: 'Erneut versuchen',
    collectedStamps: {
      zero: 'Du hast {{stamps}} Stempel.',
      one: 'Du hast {{stamps}} Stempel.',
      other: 'Du hast {{stamps}} Stempel.',
    },
  },
  stampPassScanScreen: {
    instructions: 'Scanne den QR-Code des Coupons mit deiner Kamera.',
    couponAlertGenericTitle: 'Hinweis',
    unexpectedErrorTitle: 'Fehler',
    couponBadCodeTitle: 'Ungültiger Code',
    couponBadCodeMessage: 'Dieser Coupon ist nicht gültig. Scanne ihn noch einmal oder nimm einen anderen.',
    couponRedeemedTitle: 'Coupon eingelöst',
    couponRedeemedMessage: 'Gratulation! Du hast den Stempelcoupon eingelöst.',
    couponAlreadyRedeemedMessage: 'Dieser Stempelcoupon wurde schon eingelöst.',
    couponDoesNotExistMessage: 'Diesen Stempelcoupon gibt es nicht.',
    couponNotActiveMessage: 'Dieser Stempelcoupon ist nicht mehr gültig.',
    couponNotValidMessage: 'Dieser Stempelcoupon ist abgelaufen.',
    couponLimitReachedMessage: 'Du hast zu viele Coupons gescannt. Bitte versuche es später noch einmal.',
    unexpectedError: 'Dein Coupon kann gerade nicht eingelöst werden. Heb ihn auf und versuche es später noch einmal.',
  },
  qeCodeLinkScanScreen: {
    instructions: 'Scanne jetzt den QR-Code!',
    invalidQrCodeAlertTitle: 'Hinweis',
    invalidQrCodeAlertText: 'Der QR-Code ist ungültig oder enthält keinen gültigen Link.',
  },
}
