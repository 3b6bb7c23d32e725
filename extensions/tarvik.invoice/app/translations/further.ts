import type { SomeTexts } from 'brivola.i18n/app/texts'
import type { de } from './de'

export const further: Record<string, SomeTexts<typeof de>> = {
  cs: {
    errorMessages: {
      rksvSecurityCheckFailedTitle: 'Upozornění',
      rksvSecurityCheckFailedText: 'Bezpečnostní funkce je dočasně nedostupná. Vaše účtenka bude brzy zkontrolována.',
    },
    favouriteReceipt: {
      markErrorTitle: 'Chyba',
      markErrorMessage: 'Účtenku se nepodařilo označit jako oblíbenou',
      unmarkErrorTitle: 'Chyba',
      unmarkErrorMessage: 'Účtenku se nepodařilo odebrat z oblíbených',
    },
    savingsText: 'Úspory {{savings}}',
  },
  es: {
    errorMessages: {
      rksvSecurityCheckFailedTitle: 'Aviso',
      rksvSecurityCheckFailedText:
        'Función de seguridad temporalmente no disponible. Su recibo será revisado por nosotros en breve.',
    },
    favouriteReceipt: {
      markErrorTitle: 'Error',
      markErrorMessage: 'El recibo no se pudo marcar como favorito',
      unmarkErrorTitle: 'Error',
      unmarkErrorMessage: 'El recibo no pudo ser eliminado de los favoritos',
    },
    savingsText: 'Ahorros {{savings}}',
  },
  fr: {
    errorMessages: {
      rksvSecurityCheckFailedTitle: 'Remarque',
      rksvSecurityCheckFailedText:
        'Fonction de sécurité temporairement indisponible. Votre reçu sera vérifié par nos soins sous peu.',
    },
    favouriteReceipt: {
      markErrorTitle: 'Erreur',
      markErrorMessage: "Le reçu n'a pas pu être marqué comme favori",
      unmarkErrorTitle: 'Erreur',
      unmarkErrorMessage: "Le reçu n'a pas pu être retiré des favoris",
    },
    savingsText: 'Économies {{savings}}',
  },
  hr: {
    errorMessages: {
      rksvSecurityCheckFailedTitle: 'Obaveštenje',
      rksvSecurityCheckFailedText: 'Bezbjednosna funkcija je privremeno nedostupna. Vaš račun će uskoro biti pregledan.',
    },
    favouriteReceipt: {
      markErrorTitle: 'Greška',
      markErrorMessage: 'Račun nije mogao biti označen kao favorit',
      unmarkErrorTitle: 'Greška',
      unmarkErrorMessage: 'Račun nije bilo moguće ukloniti iz favorita',
    },
    savingsText: 'Ušteda {{savings}}',
  },
  hu: {
    errorMessages: {
      rksvSecurityCheckFailedTitle: 'Figyelmeztetés',
      rksvSecurityCheckFailedText: 'Biztonsági funkció átmenetileg nem elérhető. Nyugtáját hamarosan ellenőrizzük.',
    },
    favouriteReceipt: {
      markErrorTitle: 'Hiba',
      markErrorMessage: 'A nyugta nem jelölhető meg kedvencként',
      unmarkErrorTitle: 'Hiba',
      unmarkErrorMessage: 'A nyugta nem távolítható el a kedvencek közül',
    },
    savingsText: 'Megtakarítások {{savings}}',
  },
  it: {
    errorMessages: {
      rksvSecurityCheckFailedTitle: 'Nota',
      rksvSecurityCheckFailedText:
        'Funzionalità di sicurezza temporaneamente non disponibile. La tua ricevuta sarà esaminata da noi a breve.',
    },
    favouriteReceipt: {
      markErrorTitle: 'Errore',
      markErrorMessage: 'Lo scontrino non ha potuto essere contrassegnato come preferito',
      unmarkErrorTitle: 'Errore',
      unmarkErrorMessage: 'Lo scontrino non è stato possibile rimuoverlo dai preferiti',
    },
    savingsText: 'Risparmi {{savings}}',
  },
  nl: {
    errorMessages: {
      rksvSecurityCheckFailedTitle: 'Mededeling',
      rksvSecurityCheckFailedText:
        'Beveiligingsfunctie tijdelijk niet beschikbaar. Uw bon wordt binnenkort door ons gecontroleerd.',
    },
    favouriteReceipt: {
      markErrorTitle: 'Fout',
      markErrorMessage: 'De bon kon niet als favoriet worden gemarkeerd',
      unmarkErrorTitle: 'Fout',
      unmarkErrorMessage: 'De bon kon niet uit de favorieten worden verwijderd',
    },
    savingsText: 'Besparingen {{savings}}',
  },
  pl: {
    errorMessages: {
      rksvSecurityCheckFailedTitle: 'Uwaga',
      rksvSecurityCheckFailedText: 'Funkcja bezpieczeństwa tymczasowo niedostępna. Twój paragon zostanie wkrótce sprawdzony.',
    },
    favouriteReceipt: {
      markErrorTitle: 'Błąd',
      markErrorMessage: 'Paragonu nie można było oznaczyć jako ulubiony',
      unmarkErrorTitle: 'Błąd',
      unmarkErrorMessage: 'Nie udało się usunąć paragonu z ulubionych',
    },
    savingsText: 'Oszczędności {{savings}}',
  },
  pt: {
    errorMessages: {
      rksvSecurityCheckFailedTitle: 'Aviso',
      rksvSecurityCheckFailedText:
        'Recurso de segurança temporariamente indisponível. O seu recibo será verificado por nós em breve.',
    },
    favouriteReceipt: {
      markErrorTitle: 'Erro',
      markErrorMessage: 'O recibo não pôde ser marcado como favorito',
      unmarkErrorTitle: 'Erro',
      unmarkErrorMessage: 'O recibo não pôde ser removido dos favoritos',
    },
    savingsText: 'Poupanças {{savings}}',
  },
  ro: {
    errorMessages: {
      rksvSecurityCheckFailedTitle: 'Notificare',
      rksvSecurityCheckFailedText: 'Funcția de securitate este temporar indisponibilă. Chitanța dvs. va fi verificată în curând.',
    },
    favouriteReceipt: {
      markErrorTitle: 'Eroare',
      markErrorMessage: 'Chitanța nu a putut fi marcată ca favorită',
      unmarkErrorTitle: 'Eroare',
      unmarkErrorMessage: 'Chitanța nu a putut fi eliminată din favorite',
    },
    savingsText: 'Economii {{savings}}',
  },
  sl: {
    errorMessages: {
      rksvSecurityCheckFailedTitle: 'Obvestilo',
      rksvSecurityCheckFailedText: 'Varnostna funkcija trenutno ni na voljo. Vaš račun bo kmalu pregledan.',
    },
    favouriteReceipt: {
      markErrorTitle: 'Napaka',
      markErrorMessage: 'Potrdila ni bilo mogoče označiti kot priljubljeno',
      unmarkErrorTitle: 'Napaka',
      unmarkErrorMessage: 'Potrdila ni bilo mogoče odstraniti iz priljubljenih',
    },
    savingsText: 'Prihranki {{savings}}',
  },
  sr: {
    errorMessages: {
      rksvSecurityCheckFailedTitle: 'Obaveštenje',
      rksvSecurityCheckFailedText: 'Bezbednosna funkcija je privremeno nedostupna. Vaš račun će uskoro biti pregledan.',
    },
    favouriteReceipt: {
      markErrorTitle: 'Greška',
      markErrorMessage: 'Račun nije mogao biti označen kao favorit',
      unmarkErrorTitle: 'Greška',
      unmarkErrorMessage: 'Račun nije mogao biti uklonjen iz favorita',
    },
    savingsText: 'Ušteda {{savings}}',
  },
  sv: {
    errorMessages: {
      rksvSecurityCheckFailedTitle: 'Notis',
      rksvSecurityCheckFailedText: 'Säkerhetsfunktionen är tillfälligt otillgänglig. Ditt kvitto kommer att granskas inom kort.',
    },
    favouriteReceipt: {
      markErrorTitle: 'Fel',
      markErrorMessage: 'Kvitto kunde inte markeras som favorit',
      unmarkErrorTitle: 'Fel',
      unmarkErrorMessage: 'Kvitto kunde inte tas bort från favoriter',
    },
    savingsText: 'Besparingar {{savings}}',
  },
}
