/** Inviting friends, and redeeming an invitation. */
export const inviteFriends = {
  friendInviteButtonPointText: {
    zero: 'Invite',
    one: 'Invite and earn {{count}} Point',
    other: 'Invite and earn {{count}} Points',
  },
  friendInviteModalTitle: 'Invite friends!',
  friendInviteModalDescription:
    'Tell your friends from our App. If a friend sign up with your invite code, you will get {{inviterAcceptPoints}} {{pointNamePlural}}.',
  friendInviteModalButtonText: 'Send invite',
  friendInviteShareSubject: 'Invite to {{clientName}} app',
  friendInviteShareMessage: {
    zero: 'Download the App now and start collecting rewards. Your invite code: {{inviteCode}}',
    one: 'Download the App now and start collecting rewards. Start off with {{count}} {{pointNameSingular}} with the following invite code: {{inviteCode}}',
    other:
      'Download the App now and start collecting rewards. Start off with {{count}} {{pointNamePlural}} with the following invite code: {{inviteCode}}',
  },
  friendInviteRedeemModalTitle: {
    zero: 'Redeem invite!',
    one: 'Redeem invite {{pointNamePlural}}!',
    other: 'Redeem invite {{pointNamePlural}}!',
  },
  friendInviteRedeemModalDescription: {
    zero: 'Redeem your received invite now',
    one: 'Redeem your received invite now and get {{count}} {{pointNameSingular}}. The {{pointNameSingular}} will be awarded after you have verified your email address.',
    other:
      'Redeem your received invite now and get {{count}} {{pointNamePlural}}. The {{pointNamePlural}} will be awarded after you have verified your email address.',
  },
  friendInviteRedeemModalDescriptionDeviceUser: {
    zero: 'Redeem your received invite now',
    one: 'Redeem your received invite now and get {{count}} {{pointNameSingular}}. The {{pointNameSingular}} will be awarded after you sign up and have verified your email address.',
    other:
      'Redeem your received invite now and get {{count}} {{pointNamePlural}}. The {{pointNamePlural}} will be awarded after you sign up and have verified your email address.',
  },
  friendInviteRedeemModalButtonText: {
    zero: 'Redeem invite',
    one: 'Redeem invite {{pointNamePlural}}',
    other: 'Redeem invite {{pointNamePlural}}',
  },
  friendInviteRedeemPlacholderText: 'Enter invite code ...',
  friendInviteRedeemValidationAlertTitle: 'Info',
  friendInviteRedeemValidationAlertMessage: 'Please enter invitation code!',
  friendInviteCongratsTitle: 'Thank You',
  friendInviteCongratsText: 'The invite code was successfully redeemed',
  friendInviteCongratsWithPointsTitle: 'Congratulations',
  friendInviteCongratsWithPointsText: {
    one: 'You have successfully collected {{count}} {{pointNameSingular}}',
    other: 'You have successfully collected {{count}} {{pointNamePlural}}',
  },
  friendInviteCongratsNeedsEmailVerificationTitle: 'Info',
  friendInviteCongratsNeedsEmailVerificationText:
    'The invite was successfully redeemed. Please verify your email address in order to get {{pointNamePlural}} for the invite.',
  friendInviteCongratsNeedsSignupEmailVerificationTitle: 'Info',
  friendInviteCongratsNeedsSignupEmailVerificationText:
    'The invite was successfully redeemed. Please sign up and verify your email address in order to get {{pointNamePlural}} for the invite.',
  friendInviteCongratsNeedsPurchaseVerificationTitle: 'Info',
  friendInviteCongratsNeedsPurchaseVerificationText:
    'The invite was successfully redeemed. The {{pointNamePlural}} will be awareded after your first purchase.',
  friendInviteScreen: {
    buttonText: 'Invite friends',
    navBarTitle: 'Invite friends',
    title: 'Invite & Get {{pointNamePlural}}',
    text: 'Also tell your friends about our app and for each friend that signs up, you will get {{inviterAcceptPoints}} {{pointNamePlural}}.',
    errorTitle: 'Error',
    invalidInviteUrl: 'Invite URL is not configured.',
    noInviteCode:
      'Unfortunately an error occurred while retrieving the invite code. Please make sure that you are logged into the app and restart the app.',
  },
}
