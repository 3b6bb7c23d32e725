/** Stamp passes and links behind QR codes. */
export const stampPass = {
  stampPassDetailsScreen: {
    errorMessage: 'We are not able to get your stamps at the moment. Please, try again later.',
    scanButtonText: 'Scan QR code',
    checkinButtonText: 'Location Checkin',
    retryButtonText: 'Try again',
    collectedStamps: {
      zero: 'You currently have {{stamps}} stamps.',
      one: 'You currently have {{stamps}} stamp.',
      other: 'You currently have {{stamps}} stamps.',
    },
  },
  stampPassScanScreen: {
    instructions: 'Scan the coupon QR Code with your camera.',
    couponAlertGenericTitle: 'Info',
    unexpectedErrorTitle: 'Error',
    couponBadCodeTitle: 'Bad coupon code',
    couponBadCodeMessage: 'Scanned coupon is not valid. Please, try scanning again or use different coupon.',
    couponRedeemedTitle: 'Coupon redeemed',
    couponRedeemedMessage: 'Congratulations. You have successfully redeemed a stamp coupon.',
    couponAlreadyRedeemedMessage: 'Scanned stamp coupon is already redeemed.',
    couponDoesNotExistMessage: 'Scanned stamp coupon does not exist.',
    couponNotActiveMessage: 'Scanned stamp coupon is not valid anymore.',
    couponNotValidMessage: 'Scanned stamp coupon is expired.',
    couponLimitReachedMessage: 'You have scanned too many coupons. Please, try again later.',
    unexpectedError: 'We have some issues redeeming your coupon. Please, save your coupon and try again later.',
  },
  qeCodeLinkScanScreen: {
    instructions: 'Scan QR Code link now!',
    invalidQrCodeAlertTitle: 'Info',
    invalidQrCodeAlertText: "The QR Code ist not valid or doesn't contain a valid link.",
  },
}
