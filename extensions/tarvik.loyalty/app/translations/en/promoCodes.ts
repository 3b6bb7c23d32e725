/** The promotion codes a customer has activated. */
export const promoCodes = {
  promoCodeListScreen: {
    noPromoBounties: 'You do not have any promotion codes yet',
    noPromoBountiesRedeemed: 'You did not redeem any promotion codes yet',
    noPromoBountiesActive: 'You did not activate any promotion codes yet',
    tabNameActivated: 'Activated',
    tabNameFetched: 'Redeemed',
    promoCodeExpired: 'Expired',
    expirationDateText: 'Valid until: {{expirationDate}}',
    createdDateText: 'Redeemed on: {{createdDate}}',
  },
  promoModal: {
    linkButtonText: 'Open',
    closeButtonText: 'Close',
    expirationDateText: 'Valid until {{expirationDate}}',
    redeemedDateText: 'Redeemed on: {{redeemDate}}',
    title: 'Voucher',
    promoInfoText: '',
    accessibility: { copyCodeButtonLabel: 'Copy code' },
    expiredText: 'Expired',
  },
  fetchedPromoBountyCodesLabel: { zero: 'No promotion codes available', one: 'Promotion code:', other: 'Promotion codes:' },
}
