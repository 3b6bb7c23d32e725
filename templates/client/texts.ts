/**
 * The client's own texts, by language, extension and name: they win over those of the extensions. {{pointNamePlural}} stands for
 * the name of his points.
 */
export const clientTranslations = {
  de: {
    // How the login greets.
    'tarvik.auth': { loginFlow: { identifierScreenTitle: 'Willkommen!' } },
    'brivola.cms': { emailButton: 'E-Mail' },
    'tarvik.locations': { emailButton: 'E-Mail' },
    'tarvik.news': { upNext: 'Als Nächstes' },
  },
  en: {
    'tarvik.auth': {
      loginFlow: {
        identifierScreenTitle: 'Welcome!',
        identifierScreenDescriptionEmail: 'Please sign in with your e-mail address.',
      },
    },
    'tarvik.news': { upNext: 'Up next' },
    // The titles of `shortcuts.ts`.
    'brivola.navigation': {
      shortcuts: {
        club: 'Club',
        card: 'Card',
        shops: 'Shops',
        messages: 'Messages',
        more: 'More',
        rewards: 'Rewards',
        contests: 'Prize draws',
        friends: 'Invite friends',
        news: 'News',
        about: 'About us',
        account: 'My account',
        receipts: 'My receipts',
        languages: 'Language',
        licences: 'Licences',
      },
    },
    // Some English headings and buttons come in capitals, which few clients want.
    'brivola.application': { tryAgainButton: 'Try again' },
    'tarvik.invoice': { receiptArchiveListScreen: { receiptListCaption: 'Your receipts' } },
    'tarvik.loyalty': {
      bountyDetailsScreen: {
        descriptionCaption: 'Description',
        requirementsCaption: 'Requirements',
        redeemableAtShopCaption: 'Redeemable at',
        promotionCodeText: 'Show promo codes',
      },
      listBountiesView: { redeemBountyButtonText: 'Redeem', participateContestButtonText: 'Take part' },
      pointsDescriptionTitle: 'How it works',
    },
  },
}
