import type { en } from './en'

export const sv: typeof en = {
  bottomSheet: {
    sort: { headerTitle: 'Sortering', confirmButtonText: 'Bekräfta' },
    accessibility: {
      resetSortingButtonLabel: 'Återställ',
      closeButtonLabel: 'Stäng',
      bottomSheetHandleLabel: 'Panelens handtag',
      bottomSheetHandleHint: 'Dra uppåt eller nedåt för att förstora eller förminska panelen',
    },
  },
}
