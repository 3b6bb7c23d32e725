/** The client's own wording in English, and the titles of its shortcuts. */
export const en = {
  'brivola.cms': { mapTitle: 'Where we are', openHours: 'Opening hours', rsvpButton: 'Reserve a seat' },
  'tarvik.invoice': { receiptArchiveListScreen: { receiptListCaption: 'Receipt archive' } },
  'tarvik.locations': { rsvpButton: 'Book a table' },
  'tarvik.news': { upNext: 'Up next' },
  'tarvik.loyalty': {
    pointsDescriptionTitle: 'How it works',
    bountyDetailsScreen: {
      descriptionCaption: 'Description',
      requirementsCaption: 'Requirements',
      redeemableAtShopCaption: 'Redeemable at',
      promotionCodeText: 'Show promo codes',
      bountyRedeemLimit: { limitCaption: 'Availability' },
    },
    rewardFreeUsages: { title: 'Free redemptions' },
    listBountiesView: { participateContestButtonText: 'Take part', redeemBountyButtonText: 'Redeem' },
    contestListScreen: { contestCaption: 'Your prize draws' },
    friendInviteCardSectionDescription:
      'Tell your friends about our app. If a friend makes a first purchase, you will get extra {{pointNamePlural}}.',
    friendInviteCongratsNeedsEmailVerificationText:
      'The invitation has been redeemed. Please verify your email address. You will get your {{pointNamePlural}} after your first purchase.',
    friendInviteModalDescription: {
      one: 'Tell your friends about our app. If a friend redeems your invitation code and makes a first purchase, you will get {{inviterAcceptPoints}} {{pointNameSingular}}.',
      other:
        'Tell your friends about our app. If a friend redeems your invitation code and makes a first purchase, you will get {{inviterAcceptPoints}} {{pointNamePlural}}.',
    },
    friendInviteRedeemModalDescription: {
      one: 'Redeem your invitation now and get {{count}} {{pointNameSingular}} after your first purchase, once your email address is verified.',
      other:
        'Redeem your invitation now and get {{count}} {{pointNamePlural}} after your first purchase, once your email address is verified.',
    },
    friendInviteScreen: {
      text: {
        one: 'Tell your friends about our app, too. If a friend makes a first purchase, you will get {{inviterAcceptPoints}} {{pointNameSingular}}.',
        other:
          'Tell your friends about our app, too. If a friend makes a first purchase, you will get {{inviterAcceptPoints}} {{pointNamePlural}}.',
      },
    },
    shareIncentive: {
      shareMessage: {
        one: 'Look at what I found in the {{clientName}} app. Maybe this is interesting for you too?\nParticipate in sweepstakes and redeem fantastic rewards like: {{url}} Not signed up yet? You will get {{count}} {{pointNameSingular}} after your first purchase.',
        other:
          'Look at what I found in the {{clientName}} app. Maybe this is interesting for you too?\nParticipate in sweepstakes and redeem fantastic rewards like: {{url}} Not signed up yet? You will get {{count}} {{pointNamePlural}} after your first purchase.',
      },
    },
    genericProfileComponent: {
      points: { one: '{{amount}} Star!', other: '{{amount}} Stars!' },
      deviceLogin: { points: { one: '{{amount}} Star!', other: '{{amount}} Stars!' } },
    },
  },
  'brivola.navigation': {
    baseItem: { you: 'All about you', dorva: 'All about Dorva', app: 'This app' },
    shortcuts: {
      club: 'Loyalty club',
      places: 'Cafés',
      discover: 'Discover',
      messages: 'Messages',
      more: 'More',
      rewards: 'All rewards',
      contests: 'Prize draws',
      coffeePass: 'Coffee pass',
      codes: 'My codes',
      sendPoints: 'Give Stars away',
      menu: 'Menu',
      news: 'News',
      events: 'Events',
      beans: 'Our beans',
      roast: 'Our roast',
      films: 'Films',
      ourFilms: 'From our kitchen',
      youtube: 'YouTube',
      vimeo: 'Vimeo',
      keptFilms: 'Saved films',
      baristaTips: 'Tips from the barista',
      account: 'My account',
      receipts: 'My receipts',
      feedback: 'Tell us what you think',
      about: 'About us',
      contact: 'Our first café',
      facebook: 'Facebook',
      instagram: 'Instagram',
      design: 'Design',
      languages: 'Language',
      licences: 'Licences',
    },
  },
}
