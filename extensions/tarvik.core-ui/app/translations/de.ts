import type { en } from './en'

export const de: typeof en = {
  bottomSheet: {
    sort: { headerTitle: 'Sortierung', confirmButtonText: 'Bestätigen' },
    accessibility: {
      resetSortingButtonLabel: 'Zurücksetzen',
      closeButtonLabel: 'Schließen',
      bottomSheetHandleLabel: 'Griff des Panels',
      bottomSheetHandleHint: 'Nach oben oder unten ziehen, um das Panel zu vergrößern oder zu verkleinern',
    },
  },
}
