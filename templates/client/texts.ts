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
      // The tab's title already says what the list contains.
      bountyListScreen: { bountyCaption: '' },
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
        design: 'Design',
        privacy: 'Privacy policy',
        imprint: 'Legal notice',
        licences: 'Licences',
      },
    },
    // By default, some English headings and buttons are in capitals, which few clients want.
    'brivola.application': { tryAgainButton: 'Try again' },
    'brivola.cms': { descriptionTitle: 'Information', mapTitle: 'Where we are', openHours: 'Opening hours', rsvpButton: 'Book' },
    'tarvik.invoice': { receiptArchiveListScreen: { receiptListCaption: 'Your receipts' } },
    'tarvik.loyalty': {
      bountyDetailsScreen: {
        descriptionCaption: 'Description',
        requirementsCaption: 'Requirements',
        redeemableAtShopCaption: 'Redeemable at',
        promotionCodeText: 'Show promo codes',
        bountyRedeemLimit: { limitCaption: 'Availability' },
      },
      bountyListScreen: { bountyCaption: '' },
      couponTextInputPlaceholder: 'Coupon code …',
      accountCancelComponent: {
        modalDescription: 'Your account will be deleted, and you will lose everything that you have collected.',
      },
      contestListScreen: { contestCaption: 'Your prize draws' },
      listBountiesView: { redeemBountyButtonText: 'Redeem', participateContestButtonText: 'Take part' },
      pointsDescriptionTitle: 'How it works',
    },
  },
}
