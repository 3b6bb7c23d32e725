import type { en } from './en'

export const hu: typeof en = {
  bottomSheet: {
    sort: { headerTitle: 'Rendezés', confirmButtonText: 'Megerősítés' },
    accessibility: {
      resetSortingButtonLabel: 'Visszaállítás',
      closeButtonLabel: 'Bezárás',
      bottomSheetHandleLabel: 'A panel fogantyúja',
      bottomSheetHandleHint: 'Húzd felfelé vagy lefelé a panel nagyításához vagy kicsinyítéséhez',
    },
  },
}
