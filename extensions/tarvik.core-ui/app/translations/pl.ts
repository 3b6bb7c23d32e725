import type { en } from './en'

export const pl: typeof en = {
  bottomSheet: {
    sort: { headerTitle: 'Sortowanie', confirmButtonText: 'Potwierdź' },
    accessibility: {
      resetSortingButtonLabel: 'Resetuj',
      closeButtonLabel: 'Zamknij',
      bottomSheetHandleLabel: 'Uchwyt panelu',
      bottomSheetHandleHint: 'Przeciągnij w górę lub w dół, aby powiększyć lub zmniejszyć panel',
    },
  },
}
