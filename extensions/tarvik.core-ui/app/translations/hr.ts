import type { en } from './en'

export const hr: typeof en = {
  bottomSheet: {
    sort: { headerTitle: 'Sortiranje', confirmButtonText: 'Potvrdi' },
    accessibility: {
      resetSortingButtonLabel: 'Poništi',
      closeButtonLabel: 'Zatvori',
      bottomSheetHandleLabel: 'Ručica ploče',
      bottomSheetHandleHint: 'Povucite gore ili dolje kako biste povećali ili smanjili ploču',
    },
  },
}
