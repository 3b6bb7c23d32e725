import type { en } from './en'

export const it: typeof en = {
  bottomSheet: {
    sort: { headerTitle: 'Ordinamento', confirmButtonText: 'Conferma' },
    accessibility: {
      resetSortingButtonLabel: 'Reimposta',
      closeButtonLabel: 'Chiudi',
      bottomSheetHandleLabel: 'Maniglia del pannello',
      bottomSheetHandleHint: 'Trascina verso l’alto o verso il basso per ingrandire o ridurre il pannello',
    },
  },
}
