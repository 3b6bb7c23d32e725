export const de = {
  deferredLinking: {
    modalTitle: 'Willkommen',
    modalMessage:
      'Du hast die App anscheinend über eine Einladung oder einen Link gefunden.\n\nFüge den Einladungscode einfach mit dem Button „Einsetzen“ ein.',
  },
}
