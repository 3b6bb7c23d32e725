/** Customers who are locked out read this number. They can open nothing else in the app. */
const support = '+43 1 5550100'

/**
 * The client's own texts by language, extension and name. They override those of the extensions. {{pointNamePlural}} is replaced
 * with the client's name for points.
 */
export const clientTranslations = {
  de: {
    'tarvik.auth': {
      loginFlow: {
        entryButtonTextEmail: 'Mit E-Mail anmelden oder registrieren',
        identifierScreenDescriptionEmail: 'Zum Anmelden oder Registrieren bitte die E-Mail-Adresse eingeben.',
      },
      otpScreen: { verificationErrorMessage: 'Der Code stimmt nicht oder gilt nicht mehr. Für einen neuen bitte zurückgehen.' },
      // Appears if the app starts slowly. `confirmButtonText` opens the tab with the customer card.
      offlineAlert: {
        title: 'Langsame Verbindung',
        message: 'Die Karte gilt auch ohne Internet.',
        confirmButtonText: 'Karte zeigen',
        cancelButtonText: 'Warten',
      },
      fraudScreen: {
        description: `Zum Entsperren bitte anrufen: ${support}`,
        multipleDevicesUsedDescription: `Dieses Konto wird bereits auf einem anderen Gerät verwendet. Hilfe: ${support}`,
        userPreviouslyDeletedDescription: `Eine Registrierung ist derzeit nicht möglich. Hilfe: ${support}`,
      },
      emailVerificationScreen: { footerContent: `Hilfe: ${support}` },
      errorMessages: {
        unverifiedEmail: `Zu dieser E-Mail-Adresse gibt es schon ein Konto. Bitte damit anmelden. Hilfe: ${support}`,
      },
    },
    'brivola.cms': { emailButton: 'E-Mail', rsvpButton: 'Reservieren' },
    'tarvik.locations': {
      emailButton: 'E-Mail',
      rsvpButton: 'Reservieren',
      placesList: { placesCaption: 'Unsere Standorte' },
      // Appear to customers who have refused to share their location. The first one is for Android.
      androidLocationPermissionDisabled:
        'Der Standort ist für die App nicht erlaubt. Jetzt erlauben?\n\nIn der App-Info auf „Berechtigungen“ und „Standort“ tippen.',
      iosLocationPermissionDisabled: 'Der Standort ist ausgeschaltet oder für die App nicht erlaubt. Jetzt einschalten?',
    },
    'tarvik.loyalty': {
      bounty: { inShop: { redeemAlertText: 'Die Prämie gilt dann nur {{time}}. Bitte erst an der Kasse bestätigen.' } },
      // The tab's title already says what the list contains.
      bountyListScreen: { bountyCaption: '' },
      errorMessages: { userBlocked: `Das Konto ist gesperrt. Bitte anrufen: ${support}` },
      passwordChange: {
        oldPasswordWrong:
          'Das alte Passwort stimmt nicht. Falls es vergessen wurde: zuerst die E-Mail-Adresse im Profil prüfen, dann abmelden und beim Anmelden auf „Passwort vergessen?“ tippen.',
      },
      redeemInShopBountyScreen: { alertBountyNotValid: 'Vielleicht wurde die Prämie schon eingelöst: Der Verlauf zeigt es.' },
    },
    // Also appears after customers have deleted all messages.
    'tarvik.messaging-center': { noMessagesPlaceholderText: 'Keine Nachrichten' },
    'tarvik.news': { upNext: 'Als Nächstes' },
    'tarvik.invoice': { receiptArchiveListScreen: { receiptListCaption: 'Belegarchiv' } },
  },
  en: {
    'brivola.navigation': {
      shortcuts: {
        rewards: 'Rewards',
        club: 'Club',
        shops: 'Shops',
        messages: 'Inbox',
        more: 'More',
        codes: 'Promo codes',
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
    'tarvik.auth': {
      loginFlow: {
        entryButtonTextEmail: 'Log in or sign up with email',
        identifierScreenDescriptionEmail: 'Enter your email address to log in or sign up.',
      },
      otpScreen: { verificationErrorMessage: 'This code is wrong or has expired. To get a new one, please go back.' },
      offlineAlert: {
        title: 'Slow connection',
        message: 'Your card also works without the internet.',
        confirmButtonText: 'Show card',
        cancelButtonText: 'Wait',
      },
      fraudScreen: {
        description: `To unlock it, please call ${support}.`,
        multipleDevicesUsedDescription: `This account is already in use on another device. Help: ${support}`,
        userPreviouslyDeletedDescription: `A registration is not possible at the moment. Help: ${support}`,
      },
      emailVerificationScreen: { footerContent: `Help: ${support}` },
      errorMessages: { unverifiedEmail: `This email address already has an account. Please log in with it. Help: ${support}` },
    },
    'tarvik.vrelmont': { onlineAlert: { message: 'The app is online again. Restart it to see everything?' } },
    'tarvik.locations': { rsvpButton: 'Book', placesList: { placesCaption: 'Our locations' } },
    'tarvik.messaging-center': { noMessagesPlaceholderText: 'No messages' },
    // By default, some English headings and buttons are in capitals, which few clients want.
    'brivola.application': { tryAgainButton: 'Try again' },
    'brivola.cms': { descriptionTitle: 'Information', mapTitle: 'Where we are', openHours: 'Opening hours', rsvpButton: 'Book' },
    'tarvik.news': { upNext: 'Up next' },
    'tarvik.invoice': { receiptArchiveListScreen: { receiptListCaption: 'Your receipts' } },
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
      accountScreen: { voucherCodeText: 'Promo codes' },
      bountyListScreen: { bountyCaption: '' },
      contestListScreen: { contestCaption: 'Your prize draws' },
      couponReward: { activate: 'Activate', deactivate: 'Deactivate' },
      listBountiesView: { redeemBountyButtonText: 'Redeem', participateContestButtonText: 'Take part' },
      pointsDescriptionTitle: 'How it works',
      redeemInShopBountyScreen: { alertBountyNotValid: 'The reward may already have been redeemed: your history shows it.' },
      rewardFreeUsages: { title: 'Free redemptions' },
      // These say more than the usual texts.
      accountCancelComponent: {
        modalDescription: 'Your account will be deleted, and you will lose everything that you have collected.',
      },
      bounty: {
        inShop: { redeemAlertText: 'The reward is then only valid for {{time}}. Please wait until you are at the till.' },
      },
      couponTextInputPlaceholder: 'Coupon code …',
      errorMessages: { userBlocked: `Your account is locked. Please call ${support}.` },
      passwordChange: {
        oldPasswordWrong:
          'The old password is not correct. If you have forgotten it, first check the email address in your profile. Then log out, and press “Forgot your password?” when you log in.',
      },
    },
  },
}
