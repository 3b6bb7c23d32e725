import type { en } from './en'

export const pt: typeof en = {
  noContentScreenName: 'Sem conteúdo',
  noScreensMessage: 'Lamentamos, esta aplicação não tem ecrãs para abrir.',
  androidExitMessage: 'Prima novamente o botão Voltar para sair.',
  headerBackButtonLabel: 'Voltar',
  headerCloseButtonLabel: 'Fechar',
  headerMenuButtonLabel: 'Menu',
}
