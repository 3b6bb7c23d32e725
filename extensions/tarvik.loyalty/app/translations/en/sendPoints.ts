/** Sending points to a friend, and receiving them. */
export const sendPoints = {
  sendPointsScreen: {
    title: 'Give away your {{pointNamePlural}} and send them to a friend',
    text: 'Your friend will need to click the link and install the App. After registering your friend can collect the {{pointNamePlural}}.',
    input: {
      label: 'Choose amount to send',
      points: '{{pointNamePlural}}',
      caption: 'of {{points}} current {{pointNamePlural}}',
    },
    error: {
      title: 'Error',
      message: 'Could not send {{pointNamePlural}}',
      BELOW_MINIMUM_REQUIRED: {
        one: 'You have to send at least {{minPointsToSend}} {{pointNameSingular}}',
        other: 'You have to send at least {{minPointsToSend}} {{pointNamePlural}}',
      },
      NOT_ENOUGH_POINTS: 'You have not enough {{pointNamePlural}}',
      NOT_ENOUGH_REMAINING_POINTS: {
        one: 'At least {{minPointsLeft}} {{pointNameSingular}} has to be left on your account',
        other: 'At least {{minPointsLeft}} {{pointNamePlural}} have to be left on your account',
      },
    },
    button: 'Send {{pointNamePlural}}',
    share: {
      title: 'Receive {{pointNamePlural}}',
      message: {
        one: 'I sent you {{pointNamePlural}}. Open the link to collect {{points}} {{pointNameSingular}}.',
        other: 'I sent you {{pointNamePlural}}. Open the link to collect {{points}} {{pointNamePlural}}.',
      },
    },
    item: {
      points: '{{pointNamePlural}}: {{points}}',
      status: { AVAILABLE: 'available', REDEEMED: 'redeemed', EXPIRED: 'expired' },
      share: 'Share',
      validFor: 'for {{timeValid}}',
      redeemedOn: 'on {{invalidationDate}}',
    },
    list: {
      title: 'Sent {{pointNamePlural}}',
      empty: 'no {{pointNamePlural}} sent yet',
      error: 'Failed to load data',
      retry: 'Retry',
    },
    confirmDialog: {
      title: '',
      text: 'Your selected {{pointNamePlural}} will be deducted from your account and can be sent to another user by sharing a link. Do you want to proceed?',
      confirm: 'Proceed',
      cancel: 'Cancel',
    },
  },
  transferPointsModal: {
    successTitle: {
      zero: '{{points}} {{pointNamePlural}} received',
      one: '{{points}} {{pointNameSingular}} received',
      other: '{{points}} {{pointNamePlural}} received',
    },
    successMessage: {
      zero: 'Congratulations! You have successfully received {{points}} {{pointNamePlural}}. The {{pointNamePlural}} will be added now to your account.',
      one: 'Congratulations! You have successfully received {{points}} {{pointNameSingular}}. The {{pointNamePlural}} will be added now to your account.',
      other:
        'Congratulations! You have successfully received {{points}} {{pointNamePlural}}. The {{pointNamePlural}} will be added now to your account.',
    },
    successButtonText: 'Continue',
    loadingTitle: 'Checking your link ...',
    loadingMessage: 'Please stand by.',
    errorTitle: 'Error',
    errorMessage: 'An unexpected error has occurred. Please, try again later.',
    redeemedTitle: 'Link already redeemed',
    redeemedMessage: 'This link has already been used. No {{pointNamePlural}} have been awarded.',
    expiredTitle: 'Link has expired',
    expiredMessage:
      'This link has already expired. No {{pointNamePlural}} have been awarded. Please ask the sender of the link for a new one.',
    ownLinkTitle: 'Your link does not work',
    ownLinkMessage: 'You are not able to redeem {{pointNamePlural}} yourself which have been sent by you.',
    errorButtonText: 'Ok',
  },
}
