import type { promoCodes as english } from '../en/promoCodes'

export const promoCodes: typeof english = {
  promoCodeListScreen: {
    noPromoBounties: 'Du hast noch keine Aktionscodes',
    noPromoBountiesRedeemed: 'Du hast noch keine Aktionscodes eingelöst',
    noPromoBountiesActive: 'Du hast noch keine Aktionscodes aktiviert',
    tabNameActivated: 'Aktiviert',
    tabNameFetched: 'Eingelöst',
    promoCodeExpired: 'Abgelaufen',
    expirationDateText: 'Gültig bis: {{expirationDate}}',
    createdDateText: 'Eingelöst am: {{createdDate}}',
  },
  promoModal: {
    linkButtonText: 'Öffnen',
    closeButtonText: 'Schließen',
    expirationDateText: 'Gültig bis {{expirationDate}}',
    redeemedDateText: 'Eingelöst am: {{redeemDate}}',
    title: 'Gutschein',
    promoInfoText: '',
    accessibility: { copyCodeButtonLabel: 'Code kopieren' },
    expiredText: 'Abgelaufen',
  },
  fetchedPromoBountyCodesLabel: { zero: 'Keine Aktionscodes verfügbar', one: 'Aktionscode:', other: 'Aktionscodes:' },
}
