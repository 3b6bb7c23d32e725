export const formal = {
  deferredLinking: {
    modalTitle: 'Willkommen',
    modalMessage:
      'Sie haben die App anscheinend über eine Einladung oder einen Link gefunden.\n\nFügen Sie den Einladungscode einfach mit dem Button „Einsetzen“ ein.',
  },
}
