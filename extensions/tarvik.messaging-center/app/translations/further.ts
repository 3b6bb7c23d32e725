export const further = {
  cs: {
    loadMessageError: 'Při načítání zprávy došlo k chybě.',
    mostRecentPush: {
      openButtonText: 'Otevřít',
      closeButtonText: 'Zavřít',
    },
  },
  es: {
    loadMessageError: 'Se produjo un error al cargar el mensaje.',
    mostRecentPush: {
      openButtonText: 'Abrir',
      closeButtonText: 'Cerrar',
    },
  },
  fr: {
    loadMessageError: "Une erreur s'est produite lors du chargement du message.",
    mostRecentPush: {
      openButtonText: 'Ouvrir',
      closeButtonText: 'Fermer',
    },
  },
  hr: {
    loadMessageError: 'Došlo je do pogreške tijekom učitavanja poruke.',
    mostRecentPush: {
      openButtonText: 'Otvori',
      closeButtonText: 'Zatvori',
    },
  },
  hu: {
    loadMessageError: 'Hiba történt az üzenet betöltése közben.',
    mostRecentPush: {
      openButtonText: 'Megnyitás',
      closeButtonText: 'Bezárás',
    },
  },
  it: {
    loadMessageError: 'Si è verificato un errore durante il caricamento del messaggio.',
    mostRecentPush: {
      openButtonText: 'Apri',
      closeButtonText: 'Chiudi',
    },
  },
  nl: {
    loadMessageError: 'Er is een fout opgetreden bij het laden van het bericht.',
    mostRecentPush: {
      openButtonText: 'Openen',
      closeButtonText: 'Sluiten',
    },
  },
  pl: {
    loadMessageError: 'Wystąpił błąd podczas ładowania wiadomości.',
    mostRecentPush: {
      openButtonText: 'Otwórz',
      closeButtonText: 'Zamknij',
    },
  },
  pt: {
    loadMessageError: 'Ocorreu um erro ao carregar a mensagem.',
    mostRecentPush: {
      openButtonText: 'Abrir',
      closeButtonText: 'Fechar',
    },
  },
  ro: {
    loadMessageError: 'A apărut o eroare în timp ce se încărca mesajul.',
    mostRecentPush: {
      openButtonText: 'Deschide',
      closeButtonText: 'Închide',
    },
  },
  sl: {
    loadMessageError: 'Pri nalaganju sporočila je prišlo do napake.',
    mostRecentPush: {
      openButtonText: 'Odpri',
      closeButtonText: 'Zapri',
    },
  },
  sr: {
    loadMessageError: 'Došlo je do greške prilikom učitavanja poruke.',
    mostRecentPush: {
      openButtonText: 'Otvori',
      closeButtonText: 'Zatvori',
    },
  },
  sv: {
    loadMessageError: 'Ett fel uppstod när meddelandet laddades.',
    mostRecentPush: {
      openButtonText: 'Öppna',
      closeButtonText: 'Stäng',
    },
  },
}
