/**
 * The client's own texts by language, extension and name. They override those of the extensions. {{pointNamePlural}} is replaced
 * with the client's name for points.
 */
export const clientTranslations = {
  de: {
    'tarvik.auth': {
      loginFlow: {
        identifierScreenTitle: 'Willkommen!',
        entryButtonTextEmail: 'Mit E-Mail anmelden oder registrieren',
        identifierScreenDescriptionEmail: 'Zum Anmelden oder Registrieren bitte die E-Mail-Adresse eingeben.',
      },
    },
    'brivola.cms': { emailButton: 'E-Mail', rsvpButton: 'Reservieren' },
    'tarvik.locations': {
      emailButton: 'E-Mail',
      rsvpButton: 'Reservieren',
      androidLocationPermissionDisabled:
        'Der Standort ist ausgeschaltet oder für die App nicht erlaubt. Jetzt einschalten?\n\nIn der App-Info auf „Berechtigungen“ und „Standort“ tippen.',
      iosLocationPermissionDisabled: 'Der Standort ist ausgeschaltet oder für die App nicht erlaubt. Jetzt einschalten?',
    },
    'tarvik.loyalty': {
      // The screens' titles already say what the lists contain.
      bountyListScreen: { bountyCaption: '' },
      contestListScreen: { contestCaption: '' },
      // "Gratulation" sounds as if the customer had won.
      contestParticipateSuccessTitle: 'Viel Glück!',
      // With `require_email_verification`, remove this text here and below: the usual one also asks customers to verify their address.
      friendInviteRedeemModalDescription: {
        one: 'Löse jetzt deine Einladung ein. Nach deinem ersten Einkauf bekommst du {{count}} {{pointNameSingular}}.',
        other: 'Löse jetzt deine Einladung ein. Nach deinem ersten Einkauf bekommst du {{count}} {{pointNamePlural}}.',
      },
      // Friends' invitation codes have a field of their own.
      couponTextInputPlaceholder: 'Aktionscode …',
      accountCancelComponent: { modalDescription: 'Das Konto wird gelöscht. Alles, was darauf gesammelt wurde, verfällt.' },
    },
    // Also appears after customers have deleted all messages.
    'tarvik.messaging-center': { noMessagesPlaceholderText: 'Keine Nachrichten' },
    'tarvik.news': { upNext: 'Als Nächstes' },
    'tarvik.invoice': { receiptArchiveListScreen: { receiptListCaption: 'Belegarchiv' } },
  },
  en: {
    'tarvik.auth': {
      loginFlow: {
        identifierScreenTitle: 'Welcome!',
        entryButtonTextEmail: 'Log in or sign up with email',
        identifierScreenDescriptionEmail: 'Enter your email address to log in or sign up.',
        userLoginScreenDescription: 'Enter your password, or let us email you a code.',
        emailOtpScreenDescription: 'We have sent a code to {{email}}.',
        accessibilityStatementLinkText: 'Accessibility statement',
        labels: { birthday: 'Date of birth', street: 'Street', streetNumber: 'House number' },
        placeholders: { street: 'Hauptstraße', cityCode: '1010', city: 'Vienna', state: 'Vienna' },
      },
      groupedRegisterScreen: {
        tosDescription: 'I have read and accept the terms of use and the privacy policy.',
        conditionsOfPrticipation: 'Terms of use',
      },
      selectLanguageScreen: { alertConfirmMessage: 'The app has to restart to change the language.' },
      errorTitles: { badPassword: 'Choose another password', tosMissing: 'Terms of use' },
      errorMessages: { tosMissing: 'Please accept the terms of use and the privacy policy.' },
    },
    'tarvik.vrelmont': {
      copyToClipboard: { copiedText: 'Copied' },
      featureSlider: {
        notification: { description: 'Be the first to hear about new rewards and offers.', buttonLabel: 'Turn on' },
        friendInviteCode: { description: "Enter your friend's invitation code here.", buttonLabel: 'Enter code' },
      },
    },
    'tarvik.locations': { rsvpButton: 'Book' },
    'tarvik.messaging-center': { noMessagesPlaceholderText: 'No messages' },
    'tarvik.news': { upNext: 'Up next' },
    'brivola.navigation': {
      shortcuts: {
        rewards: 'Rewards',
        club: 'Club',
        shops: 'Shops',
        messages: 'Messages',
        more: 'More',
        codes: 'My codes',
        contests: 'Prize draws',
        friends: 'Invite friends',
        news: 'News',
        about: 'About us',
        account: 'My account',
        receipts: 'My receipts',
        languages: 'Language',
        design: 'Appearance',
        privacy: 'Privacy policy',
        imprint: 'Legal notice',
        licences: 'Licences',
      },
    },
    // By default, some English headings and buttons are in capitals, which few clients want.
    'brivola.application': { tryAgainButton: 'Try again' },
    'brivola.cms': { descriptionTitle: 'Information', mapTitle: 'Where we are', openHours: 'Opening hours', rsvpButton: 'Book' },
    'tarvik.invoice': {
      receiptArchiveListScreen: {
        receiptListCaption: 'Your receipts',
        receiptListDescription: 'Keep photos of your receipts here, for example for warranty claims.',
      },
    },
    'tarvik.loyalty': {
      bountyDetailsScreen: {
        descriptionCaption: 'Description',
        requirementsCaption: 'Requirements',
        redeemableAtShopCaption: 'Redeemable at',
        promotionCodeText: 'Show promo codes',
        promotionCodeButtonText: 'Show activated promo code',
        bountyActivatedSuccessTitle: 'Congratulations',
        bountyRedeemLimit: { limitCaption: 'Availability' },
      },
      bountyListScreen: { bountyCaption: '' },
      couponTextInputPlaceholder: 'Coupon code …',
      accountCancelComponent: {
        modalDescription: 'Your account will be deleted, and you will lose everything that you have collected.',
      },
      couponReward: { activate: 'Activate', deactivate: 'Deactivate' },
      rewardFreeUsages: { title: 'Free redemptions' },
      contestListScreen: { contestCaption: '', noContestsMessage: 'There are no prize draws at the moment' },
      contestDetailScreen: { participateButtonText: 'Take part', rewardNotAvailable: 'This prize draw is not available.' },
      contestTitleAlertBox: 'Take part?',
      contestTextAlertBox: {
        one: 'Take part in the prize draw for {{neededPoints}} {{pointNameSingular}}',
        other: 'Take part in the prize draw for {{neededPoints}} {{pointNamePlural}}',
      },
      youAreParticipating: 'You are taking part!',
      contestParticipateSuccessTitle: 'Good luck!',
      contestParticipateSuccessText: 'You are taking part in the prize draw.',
      listBountiesView: { redeemBountyButtonText: 'Redeem', participateContestButtonText: 'Take part' },
      pointsDescriptionTitle: 'How it works',
      friendInviteButtonText: 'Invite friends',
      friendInviteScreen: {
        title: 'Invite friends, get {{pointNamePlural}}',
        text: {
          zero: 'Tell your friends about our app.',
          one: "Tell your friends about our app. You get {{inviterAcceptPoints}} {{pointNameSingular}} after a friend's first purchase.",
          other:
            "Tell your friends about our app. You get {{inviterAcceptPoints}} {{pointNamePlural}} after a friend's first purchase.",
        },
      },
      friendInviteRedeemModalDescription: {
        one: 'Redeem your invitation now. You get {{count}} {{pointNameSingular}} after your first purchase.',
        other: 'Redeem your invitation now. You get {{count}} {{pointNamePlural}} after your first purchase.',
      },
      friendInviteShareSubject: 'Invitation to the {{clientName}} app',
      friendInviteShareMessage: {
        zero: 'Sign up in the app with my invitation code: {{inviteCode}}',
        one: 'Sign up in the app, and get {{count}} {{pointNameSingular}} after your first purchase. My invitation code: {{inviteCode}}',
        other:
          'Sign up in the app, and get {{count}} {{pointNamePlural}} after your first purchase. My invitation code: {{inviteCode}}',
      },
      accountScreen: {
        activityFeedText: 'History',
        voucherCodeText: 'My codes',
        termsOfUseText: 'Terms of use',
        privacyPolicyText: 'Privacy policy',
      },
    },
  },
}
