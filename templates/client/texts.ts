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
        entryRegisterScreenDescription:
          'Hier entsteht ein neues Konto.\n\nSchon ein Konto in dieser App? Dann bitte zurückgehen und die Eingabe prüfen.',
      },
      // Appears if the app starts slowly. `confirmButtonText` opens the tab with the customer card.
      offlineAlert: {
        title: 'Langsame Verbindung',
        message: 'Die Karte gilt auch ohne Internet.',
        confirmButtonText: 'Karte zeigen',
        cancelButtonText: 'Warten',
      },
    },
    'tarvik.vrelmont': {
      // Appears if the app was started without a connection, and there is one now.
      onlineAlert: {
        title: 'Wieder online',
        message: 'Um alles zu zeigen, muss die App neu starten.',
        yesButtonLabel: 'Neu starten',
        noButtonLabel: 'Später',
      },
      // Coupon codes belong into the field below this tip.
      featureSlider: { friendInviteCode: { buttonLabel: 'Einladungscode eingeben' } },
    },
    'brivola.cms': {
      emailButton: 'E-Mail',
      rsvpButton: 'Reservieren',
      iosLocationPermissionDisabled: 'Der Standort ist ausgeschaltet oder für die App nicht erlaubt. Jetzt einschalten?',
    },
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
        one: 'Jetzt die Einladung einlösen! Nach dem ersten Einkauf gibt es {{count}} {{pointNameSingular}}.',
        other: 'Jetzt die Einladung einlösen! Nach dem ersten Einkauf gibt es {{count}} {{pointNamePlural}}.',
      },
      // Friends' invitation codes have a field of their own.
      couponTextInputPlaceholder: 'Aktionscode …',
      bounty: { inShop: { redeemAlertText: 'Die Prämie gilt dann nur {{time}}. Bitte erst an der Kasse bestätigen.' } },
      accountCancelComponent: { modalDescription: 'Das Konto wird gelöscht. Alles, was darauf gesammelt wurde, verfällt.' },
      passwordChange: {
        oldPasswordWrong:
          'Das alte Passwort stimmt nicht. Falls es vergessen wurde: zuerst die E-Mail-Adresse im Profil prüfen, dann abmelden und beim Anmelden auf „Passwort vergessen?“ tippen.',
      },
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
        entryRegisterScreenDescription:
          'This is a new account.\n\nIf you already have one in this app, please go back and check what you have entered.',
      },
      offlineAlert: {
        title: 'Slow connection',
        message: 'Your card also works without the internet.',
        confirmButtonText: 'Show card',
        cancelButtonText: 'Wait',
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
      onlineAlert: {
        title: 'Back online',
        message: 'To show everything, the app has to restart.',
        yesButtonLabel: 'Restart',
        noButtonLabel: 'Later',
      },
      copyToClipboard: { copiedText: 'Copied' },
      featureSlider: {
        notification: { description: 'Be the first to hear about new rewards and offers.', buttonLabel: 'Turn on' },
        friendInviteCode: { description: "Enter your friend's invitation code here.", buttonLabel: 'Enter invitation code' },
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
        messages: 'Inbox',
        more: 'More',
        codes: 'My codes',
        contests: 'Prize draws',
        friends: 'Invite friends',
        news: 'News',
        about: 'About us',
        account: 'My account',
        receipts: 'Receipt photos',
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
      bounty: {
        inShop: { redeemAlertText: 'The reward is then only valid for {{time}}. Please wait until you are at the till.' },
      },
      passwordChange: {
        oldPasswordWrong:
          'The old password is not correct. If you have forgotten it, first check the email address in your profile. Then log out, and press “Forgot your password?” when you log in.',
      },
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
