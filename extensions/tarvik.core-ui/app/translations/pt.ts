import type { en } from './en'

export const pt: typeof en = {
  bottomSheet: {
    sort: { headerTitle: 'Ordenação', confirmButtonText: 'Confirmar' },
    accessibility: {
      resetSortingButtonLabel: 'Repor',
      closeButtonLabel: 'Fechar',
      bottomSheetHandleLabel: 'Pega do painel',
      bottomSheetHandleHint: 'Arraste para cima ou para baixo para aumentar ou reduzir o painel',
    },
  },
}
