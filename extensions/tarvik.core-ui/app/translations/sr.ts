import type { en } from './en'

export const sr: typeof en = {
  bottomSheet: {
    sort: { headerTitle: 'Sortiranje', confirmButtonText: 'Potvrdi' },
    accessibility: {
      resetSortingButtonLabel: 'Poništi',
      closeButtonLabel: 'Zatvori',
      bottomSheetHandleLabel: 'Ručica panela',
      bottomSheetHandleHint: 'Prevucite nagore ili nadole da biste povećali ili smanjili panel',
    },
  },
}
