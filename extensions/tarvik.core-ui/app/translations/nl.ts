import type { en } from './en'

export const nl: typeof en = {
  bottomSheet: {
    sort: { headerTitle: 'Sorteren', confirmButtonText: 'Bevestigen' },
    accessibility: {
      resetSortingButtonLabel: 'Herstellen',
      closeButtonLabel: 'Sluiten',
      bottomSheetHandleLabel: 'Greep van het paneel',
      bottomSheetHandleHint: 'Sleep omhoog of omlaag om het paneel te vergroten of te verkleinen',
    },
  },
}
