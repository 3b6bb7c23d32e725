export const en = {
  deferredLinking: {
    modalTitle: 'Welcome',
    modalMessage:
      'It looks like you found the app through a friend invitation or redirect to app content.\n\nJust paste the invitation code using "Paste" button.',
  },
}
