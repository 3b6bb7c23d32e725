/** Redeeming a code, and what can go wrong with codes, receipts and passwords. */
export const redeemCode = {
  couponRedeemModal: { processingText: 'Redeeming coupon code...' },
  congratsWithReward: {
    title: 'Congratulations',
    description: 'The coupon code was successfully redeemed and a reward has been issued',
    buttonText: 'Go to reward',
  },
  redeemCouponActionTitle: 'Info',
  couponLimitReachedDialogTitle: 'Limit reached',
  couponLimitReachedDialogText: 'At the moment you reached the limit of allowed scans',
  couponLimitReachedWithTimeWaitDialogText: {
    zero: 'Limit of allowed scans reached. Next scan possible in {{waitTime}} hours.',
    one: 'Limit of allowed scans reached. Next scan possible in {{count}} day and {{waitTime}} hours.',
    other: 'Limit of allowed scans reached. Next scan possible in {{count}} days and {{waitTime}} hours.',
  },
  friendInviteCodeInvalid: 'The invite code is not correct',
  friendInviteMissingCode: 'Unfortunately an error occured while redeeming the invite code',
  friendInviteCannotRedeem: {
    one: 'Unfortunately the invite code is not valid anymore. Overall, it is only possible to redeem 1 invite code within the first 24 hours after signing up.',
    other:
      'Unfortunately the invite code is not valid anymore. Overall, it is only possible to redeem 1 invite code within the first {{count}} days after signing up.',
  },
  errorMessages: {
    userBlocked: 'You were blocked due to submitting invalid receipts',
    throttleLimitReached: 'In the meantime you cannot scan any more receipts',
    couponThrottleLimitReached: 'In the meantime you can not scan any more codes',
    bountyAlreadyParticipated: 'You are already participating in this contest',
    bountyNotParticipated: 'Unfortunately you are not allowed to take part in the contest',
    checkinThrottleLimitReached: 'You are allowed to Check-In only once a day',
    unexpectedError: 'Unexpected error',
    alreadyRedeemed: 'The receipt was already redeemed',
    cashboxNotFound: 'The receipt is not connected with a valid cashbox',
    invalidSignature: 'The receipt is not valid',
    rksvVerifyException: 'Unfortunately an error occured while validating the receipt',
    notValid: 'The receipt could not be verified',
    couponDoesNotExist: 'The entered code does not exist',
    couponAlreadyRedeemed: 'The code was already redeemed',
    invalidPassword: 'The new password has to contain a minimum of 8 characters',
    missingPasswordParams: 'An error occured',
    newPasswordsNoMatch: 'The new passwords do not match',
    incorrectCurrentPassword: 'The current password was not entered correctly',
    emptyFields: 'Please fill out all fields',
    couponNotActive: 'The entered code is not valid anymore',
    checkinBeaconNotFound: 'The beacon you connected with is not known',
    checkinNotEnabled: 'Unfortunately the Check-In feature is not activated',
    couponNotValid: 'The entered code is expired',
    couponNotGiven: 'Please enter the code',
    couponBackendFaultyCredentilas:
      'Unfortunately, an unexpected error occurred while redeeming the QR code. Provided access are not correct.',
    couponBackendFailedRequest:
      'Unfortunately, an unexpected error occurred while redeeming the QR code. Validation request could not be processed.',
    couponBackendFaultyConfig:
      'Unfortunately, an unexpected error occurred while redeeming the QR code. Configuration could not be loaded.',
    couponBackendNoMatchingBundle:
      'Unfortunately, an unexpected error occurred while redeeming the QR code. Suitable article could not be found.',
  },
  errorTitles: {
    statusCode400: 'Info',
    unexpectedError: 'Error',
    throttleLimitReached: 'Info',
    checkinThrottleLimitReached: 'Info',
    couponNotValid: 'Info',
    alreadyRedeemed: 'Info',
    emptyFields: 'Info',
    cannotRedeemInviteCode: 'Info',
    inviteCodeInvalid: 'Info',
  },
}
