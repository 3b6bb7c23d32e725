/**
 * The client's own texts, by language, extension and name: they win over those of the extensions. {{pointNamePlural}} stands for
 * the name of his points.
 */
export const clientTranslations = {
  de: {
    // How the login greets.
    'tarvik.auth': { loginFlow: { identifierScreenTitle: 'Willkommen!' } },
  },
  en: {
    'tarvik.auth': { loginFlow: { identifierScreenTitle: 'Welcome!' } },
    // The titles of `shortcuts.ts`.
    'brivola.navigation': {
      shortcuts: {
        club: 'Club',
        card: 'Card',
        shops: 'Shops',
        messages: 'Messages',
        more: 'More',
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
