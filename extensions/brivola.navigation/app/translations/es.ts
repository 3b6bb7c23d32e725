import type { en } from './en'

export const es: typeof en = {
  noContentScreenName: 'Sin contenido',
  noScreensMessage: 'Lo sentimos, esta aplicación no tiene pantallas que abrir.',
  androidExitMessage: 'Pulsa de nuevo el botón Atrás para salir.',
  headerBackButtonLabel: 'Atrás',
  headerCloseButtonLabel: 'Cerrar',
  headerMenuButtonLabel: 'Menú',
}
