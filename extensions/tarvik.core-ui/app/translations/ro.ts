import type { en } from './en'

export const ro: typeof en = {
  bottomSheet: {
    sort: { headerTitle: 'Sortare', confirmButtonText: 'Confirmă' },
    accessibility: {
      resetSortingButtonLabel: 'Resetează',
      closeButtonLabel: 'Închide',
      bottomSheetHandleLabel: 'Mânerul panoului',
      bottomSheetHandleHint: 'Trage în sus sau în jos pentru a mări sau a micșora panoul',
    },
  },
}
