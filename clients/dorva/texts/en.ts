/**
 * English texts: the titles of shortcuts, the client's name for points, and some headings and buttons that are in capitals by
 * default.
 */
export const en = {
  'brivola.cms': { mapTitle: 'Where we are', openHours: 'Opening hours', rsvpButton: 'Reserve a seat' },
  'tarvik.invoice': { receiptArchiveListScreen: { receiptListCaption: 'Receipt archive' } },
  'tarvik.locations': { rsvpButton: 'Book a table' },
  'tarvik.loyalty': {
    pointsDescriptionTitle: 'How it works',
    bountyDetailsScreen: { descriptionCaption: 'Description', requirementsCaption: 'Requirements' },
    listBountiesView: { participateContestButtonText: 'Take part', redeemBountyButtonText: 'Redeem' },
    contestListScreen: { contestCaption: 'Your prize draws' },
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
      keptFilms: 'Films you kept',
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
