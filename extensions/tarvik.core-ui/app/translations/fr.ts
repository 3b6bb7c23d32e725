import type { en } from './en'

export const fr: typeof en = {
  bottomSheet: {
    sort: { headerTitle: 'Tri', confirmButtonText: 'Confirmer' },
    accessibility: {
      resetSortingButtonLabel: 'Réinitialiser',
      closeButtonLabel: 'Fermer',
      bottomSheetHandleLabel: 'Poignée du panneau',
      bottomSheetHandleHint: 'Faites glisser vers le haut ou vers le bas pour agrandir ou réduire le panneau',
    },
  },
}
