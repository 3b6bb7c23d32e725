import type { en } from './en'

export const cs: typeof en = {
  bottomSheet: {
    sort: { headerTitle: 'Řazení', confirmButtonText: 'Potvrdit' },
    accessibility: {
      resetSortingButtonLabel: 'Obnovit',
      closeButtonLabel: 'Zavřít',
      bottomSheetHandleLabel: 'Úchyt panelu',
      bottomSheetHandleHint: 'Tažením nahoru nebo dolů panel zvětšíte nebo zmenšíte',
    },
  },
}
