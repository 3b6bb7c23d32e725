/** What a customer sees after he has collected points, and the offer to archive his receipt. */
export const congratulations = {
  congratsModal: {
    clientBountyPointsName: '{{pointNamePlural}}',
    neededPointsText: '{{bountyCrPoints}}/{{bountyNeededPoints}}',
    nextClientBountyCaption: 'Your next reward',
    nextShopBountyCaption: 'Your next {{shopName}} reward',
    redeemBountyButtonText: 'REDEEM',
    shopBountyPointsName: '{{shopName}} - {{pointNamePlural}}',
    title: 'Congratulations',
    challengesCaption: 'Challenges',
  },
  congratsSubtitle: {
    one: 'You collected {{count}} {{pointNameSingular}}',
    other: 'You collected {{count}} {{pointNamePlural}}',
  },
  congratsShopSubtitle: {
    one: 'You have successfully collected {{count}} {{shopName}} {{pointNameSingular}}!',
    other: 'You have successfully collected {{count}} {{shopName}} {{pointNamePlural}}!',
  },
  congratsPointsWithShopPointsSubtitle: {
    one: 'And you also collected {{count}} Vrelmont {{pointNameSingular}}!',
    other: 'And you also collected {{count}} Vrelmont {{pointNamePlural}}!',
  },
  congratsOnNextButtonText: 'Next',
  genericPointPoolAlert: { title: 'Congratulations', message: 'You have collected {{count}} {{pointNamePlural}} at {{name}}!' },
  stampCuponSuccessMessage: 'Congratulations. You have successfully redeemed a stamp coupon.',
  zeroPointsCongratsTitle: 'Attention',
  zeroPointsCongratsText: 'Unfortunately we were not able to award any {{pointNamePlural}} for your action',
  receiptArchiveModalTitle: 'Archive receipt?',
  receiptArchiveModalMessage:
    'After purchasing, the receipt can be stored here so that it can be used in the future, e.g. to use it for warranty claims. Simply click on "Archive receipt" and then upload a photo of the receipt.',
  scanReceiptButtonText: 'Archive receipt',
  dontArchiveReceiptButtonText: 'Not now',
}
