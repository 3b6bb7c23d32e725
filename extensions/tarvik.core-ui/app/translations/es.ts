import type { en } from './en'

export const es: typeof en = {
  bottomSheet: {
    sort: { headerTitle: 'Ordenar', confirmButtonText: 'Confirmar' },
    accessibility: {
      resetSortingButtonLabel: 'Restablecer',
      closeButtonLabel: 'Cerrar',
      bottomSheetHandleLabel: 'Tirador del panel',
      bottomSheetHandleHint: 'Arrastra hacia arriba o hacia abajo para ampliar o reducir el panel',
    },
  },
}
