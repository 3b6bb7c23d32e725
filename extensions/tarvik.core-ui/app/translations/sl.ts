import type { en } from './en'

export const sl: typeof en = {
  bottomSheet: {
    sort: { headerTitle: 'Razvrščanje', confirmButtonText: 'Potrdi' },
    accessibility: {
      resetSortingButtonLabel: 'Ponastavi',
      closeButtonLabel: 'Zapri',
      bottomSheetHandleLabel: 'Ročaj plošče',
      bottomSheetHandleHint: 'Povlecite navzgor ali navzdol, da ploščo povečate ali pomanjšate',
    },
  },
}
