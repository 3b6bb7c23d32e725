import type { SomeTexts } from 'brivola.i18n/app/texts'
import type { en } from './en'

/** Texts in other languages. Texts that are missing here are shown in the app's default language. */
export const further: Record<string, SomeTexts<typeof en>> = {
  cs: {
    bountyDetailsScreen: {
      needLoginRequirementsText: 'Přihlášení/registrace',
      accessibility: {
        fulfilledStatusLabel: 'splněno',
        unfulfilledStatusLabel: 'nesplněno',
      },
    },
    friendInviteRedeemModalDescriptionDeviceUser: {
      zero: 'Uplatněte svou pozvánku',
      one: 'Uplatněte svou pozvánku a získejte {{count}} bod. Připíšeme ho, jakmile se zaregistrujete a ověříte svůj e-mail.',
      other: 'Uplatněte svou pozvánku a získejte body: {{count}}. Připíšeme je, jakmile se zaregistrujete a ověříte svůj e-mail.',
    },
    friendInviteRedeemValidationAlertTitle: 'Info',
    friendInviteRedeemValidationAlertMessage: 'Zadejte prosím kód pozvánky!',
    friendInviteCongratsNeedsSignupEmailVerificationTitle: 'Info',
    friendInviteCongratsNeedsSignupEmailVerificationText:
      'Pozvánka byla uplatněna. Zaregistrujte se a ověřte svůj e-mail, abyste získali body.',
    passwordChange: {
      noPasswordMessage: 'Nemáte heslo, proto ho nelze změnit.',
    },
    rewardFreeUsages: {
      title: 'Bezplatná uplatnění',
      itemLabel: 'Bez data platnosti',
      itemExpireLabel: 'Platí do {{expirationDate}}',
      errorMessage: 'Data se nepodařilo načíst. Zkuste to prosím později.',
    },
    friendInviteButtonPointText: {
      zero: 'Pozvat',
      one: 'Pozvat a získat {{count}} bod',
      other: 'Pozvat a získat body: {{count}}',
    },
    accessibilityLabels: {
      headerEditButtonLabel: 'Upravit',
    },
    accessibility: {
      currentDateTimeLabel: 'Aktuální datum a čas: {{dateTime}}',
    },
    editProfileScreen: {
      accessibility: {
        profileImageEditButtonLabel: 'Upravit profilový obrázek',
      },
    },
    genericProfileComponent: {
      accessibility: {
        openProfileButtonLabel: 'Otevřít profil',
        setProfilePictureButtonLabel: 'Nastavit profilový obrázek',
      },
    },
    promoModal: {
      accessibility: {
        copyCodeButtonLabel: 'Kopírovat kód',
      },
    },
    voucherModal: {
      accessibility: {
        countdownMinutesLabel: {
          zero: 'Minuty: {{count}}',
          one: '{{count}} minuta',
          other: 'Minuty: {{count}}',
        },
        countdownSecondsLabel: {
          zero: 'Sekundy: {{count}}',
          one: '{{count}} sekunda',
          other: 'Sekundy: {{count}}',
        },
      },
    },
    newsletter: {
      label: 'Newsletter',
      buttonTextEnable: 'Odebírat',
      buttonTextDisable: 'Zrušit odběr',
      errorTitle: 'Chyba',
      errorMessage: 'Nastavení newsletteru se nepodařilo uložit.',
    },
  },
  es: {
    bountyDetailsScreen: {
      needLoginRequirementsText: 'Inicio de sesión/registro',
      accessibility: {
        fulfilledStatusLabel: 'cumplido',
        unfulfilledStatusLabel: 'no cumplido',
      },
    },
    friendInviteRedeemModalDescriptionDeviceUser: {
      zero: 'Canjea ahora tu invitación',
      one: 'Canjea ahora tu invitación y consigue {{count}} punto. Lo recibirás cuando te registres y verifiques tu correo electrónico.',
      other:
        'Canjea ahora tu invitación y consigue {{count}} puntos. Los recibirás cuando te registres y verifiques tu correo electrónico.',
    },
    friendInviteRedeemValidationAlertTitle: 'Información',
    friendInviteRedeemValidationAlertMessage: '¡Introduce el código de invitación!',
    friendInviteCongratsNeedsSignupEmailVerificationTitle: 'Información',
    friendInviteCongratsNeedsSignupEmailVerificationText:
      'Has canjeado la invitación. Regístrate y verifica tu correo electrónico para recibir los puntos.',
    passwordChange: {
      noPasswordMessage: 'No tienes contraseña, por eso no puedes cambiarla.',
    },
    rewardFreeUsages: {
      title: 'Canjes gratis',
      itemLabel: 'Sin fecha de caducidad',
      itemExpireLabel: 'Caduca el {{expirationDate}}',
      errorMessage: 'No se han podido cargar los datos. Inténtalo de nuevo más tarde.',
    },
    friendInviteButtonPointText: {
      zero: 'Invitar',
      one: 'Invita y gana {{count}} punto',
      other: 'Invita y gana {{count}} puntos',
    },
    accessibilityLabels: {
      headerEditButtonLabel: 'Editar',
    },
    accessibility: {
      currentDateTimeLabel: 'Fecha y hora actuales: {{dateTime}}',
    },
    editProfileScreen: {
      accessibility: {
        profileImageEditButtonLabel: 'Editar la foto de perfil',
      },
    },
    genericProfileComponent: {
      accessibility: {
        openProfileButtonLabel: 'Abrir el perfil',
        setProfilePictureButtonLabel: 'Elegir una foto de perfil',
      },
    },
    promoModal: {
      accessibility: {
        copyCodeButtonLabel: 'Copiar el código',
      },
    },
    voucherModal: {
      accessibility: {
        countdownMinutesLabel: {
          zero: '{{count}} minutos',
          one: '{{count}} minuto',
          other: '{{count}} minutos',
        },
        countdownSecondsLabel: {
          zero: '{{count}} segundos',
          one: '{{count}} segundo',
          other: '{{count}} segundos',
        },
      },
    },
    newsletter: {
      label: 'Boletín',
      buttonTextEnable: 'Suscribirse',
      buttonTextDisable: 'Darse de baja',
      errorTitle: 'Error',
      errorMessage: 'No se ha podido guardar tu preferencia sobre el boletín.',
    },
  },
  fr: {
    bountyDetailsScreen: {
      needLoginRequirementsText: 'Connexion/inscription',
      accessibility: {
        fulfilledStatusLabel: 'rempli',
        unfulfilledStatusLabel: 'non rempli',
      },
    },
    friendInviteRedeemModalDescriptionDeviceUser: {
      zero: 'Utilisez votre invitation maintenant',
      one: 'Utilisez votre invitation et recevez {{count}} point. Il sera crédité après votre inscription et la confirmation de votre adresse e-mail.',
      other:
        'Utilisez votre invitation et recevez {{count}} points. Ils seront crédités après votre inscription et la confirmation de votre adresse e-mail.',
    },
    friendInviteRedeemValidationAlertTitle: 'Info',
    friendInviteRedeemValidationAlertMessage: 'Veuillez saisir le code d’invitation !',
    friendInviteCongratsNeedsSignupEmailVerificationTitle: 'Info',
    friendInviteCongratsNeedsSignupEmailVerificationText:
      'L’invitation a été utilisée. Inscrivez-vous et confirmez votre adresse e-mail pour recevoir vos points.',
    passwordChange: {
      noPasswordMessage: 'Vous n’avez pas de mot de passe, vous ne pouvez donc pas le modifier.',
    },
    rewardFreeUsages: {
      title: 'Utilisations gratuites',
      itemLabel: 'Sans date d’expiration',
      itemExpireLabel: 'Expire le {{expirationDate}}',
      errorMessage: 'Impossible de charger les données. Veuillez réessayer plus tard.',
    },
    friendInviteButtonPointText: {
      zero: 'Inviter',
      one: 'Invitez et gagnez {{count}} point',
      other: 'Invitez et gagnez {{count}} points',
    },
    accessibilityLabels: {
      headerEditButtonLabel: 'Modifier',
    },
    accessibility: {
      currentDateTimeLabel: 'Date et heure actuelles : {{dateTime}}',
    },
    editProfileScreen: {
      accessibility: {
        profileImageEditButtonLabel: 'Modifier la photo de profil',
      },
    },
    genericProfileComponent: {
      accessibility: {
        openProfileButtonLabel: 'Ouvrir le profil',
        setProfilePictureButtonLabel: 'Choisir une photo de profil',
      },
    },
    promoModal: {
      accessibility: {
        copyCodeButtonLabel: 'Copier le code',
      },
    },
    voucherModal: {
      accessibility: {
        countdownMinutesLabel: {
          zero: '{{count}} minute',
          one: '{{count}} minute',
          other: '{{count}} minutes',
        },
        countdownSecondsLabel: {
          zero: '{{count}} seconde',
          one: '{{count}} seconde',
          other: '{{count}} secondes',
        },
      },
    },
    newsletter: {
      label: 'Newsletter',
      buttonTextEnable: 'S’abonner',
      buttonTextDisable: 'Se désabonner',
      errorTitle: 'Erreur',
      errorMessage: 'Impossible d’enregistrer votre choix pour la newsletter.',
    },
  },
  hr: {
    bountyDetailsScreen: {
      needLoginRequirementsText: 'Prijava/registracija',
      accessibility: {
        fulfilledStatusLabel: 'ispunjeno',
        unfulfilledStatusLabel: 'nije ispunjeno',
      },
    },
    friendInviteRedeemModalDescriptionDeviceUser: {
      zero: 'Iskoristite svoju pozivnicu',
      one: 'Iskoristite svoju pozivnicu i osvojite {{count}} bod. Dobit ćete ga kada se registrirate i potvrdite svoju e-adresu.',
      other:
        'Iskoristite svoju pozivnicu i osvojite bodove: {{count}}. Dobit ćete ih kada se registrirate i potvrdite svoju e-adresu.',
    },
    friendInviteRedeemValidationAlertTitle: 'Info',
    friendInviteRedeemValidationAlertMessage: 'Unesite kod pozivnice!',
    friendInviteCongratsNeedsSignupEmailVerificationTitle: 'Info',
    friendInviteCongratsNeedsSignupEmailVerificationText:
      'Pozivnica je iskorištena. Registrirajte se i potvrdite svoju e-adresu da biste dobili bodove.',
    passwordChange: {
      noPasswordMessage: 'Nemate lozinku pa je ne možete promijeniti.',
    },
    rewardFreeUsages: {
      title: 'Besplatna korištenja',
      itemLabel: 'Bez datuma isteka',
      itemExpireLabel: 'Istječe {{expirationDate}}',
      errorMessage: 'Podatke nije moguće učitati. Pokušajte ponovno kasnije.',
    },
    friendInviteButtonPointText: {
      zero: 'Pozovi',
      one: 'Pozovi i osvoji {{count}} bod',
      other: 'Pozovi i osvoji bodove: {{count}}',
    },
    accessibilityLabels: {
      headerEditButtonLabel: 'Uredi',
    },
    accessibility: {
      currentDateTimeLabel: 'Trenutačni datum i vrijeme: {{dateTime}}',
    },
    editProfileScreen: {
      accessibility: {
        profileImageEditButtonLabel: 'Uredi sliku profila',
      },
    },
    genericProfileComponent: {
      accessibility: {
        openProfileButtonLabel: 'Otvori profil',
        setProfilePictureButtonLabel: 'Postavi sliku profila',
      },
    },
    promoModal: {
      accessibility: {
        copyCodeButtonLabel: 'Kopiraj kod',
      },
    },
    voucherModal: {
      accessibility: {
        countdownMinutesLabel: {
          zero: 'Minute: {{count}}',
          one: '{{count}} minuta',
          other: 'Minute: {{count}}',
        },
        countdownSecondsLabel: {
          zero: 'Sekunde: {{count}}',
          one: '{{count}} sekunda',
          other: 'Sekunde: {{count}}',
        },
      },
    },
    newsletter: {
      label: 'Newsletter',
      buttonTextEnable: 'Pretplati se',
      buttonTextDisable: 'Odjavi se',
      errorTitle: 'Greška',
      errorMessage: 'Postavku newslettera nije moguće spremiti.',
    },
  },
  hu: {
    bountyDetailsScreen: {
      needLoginRequirementsText: 'Bejelentkezés/regisztráció',
      accessibility: {
        fulfilledStatusLabel: 'teljesítve',
        unfulfilledStatusLabel: 'nincs teljesítve',
      },
    },
    friendInviteRedeemModalDescriptionDeviceUser: {
      zero: 'Váltsa be a meghívóját',
      one: 'Váltsa be a meghívóját, és szerezzen {{count}} pontot. Jóváírjuk, amint regisztrált, és megerősítette az e-mail-címét.',
      other:
        'Váltsa be a meghívóját, és szerezzen {{count}} pontot. Jóváírjuk, amint regisztrált, és megerősítette az e-mail-címét.',
    },
    friendInviteRedeemValidationAlertTitle: 'Infó',
    friendInviteRedeemValidationAlertMessage: 'Adja meg a meghívó kódját!',
    friendInviteCongratsNeedsSignupEmailVerificationTitle: 'Infó',
    friendInviteCongratsNeedsSignupEmailVerificationText:
      'A meghívót beváltottuk. Regisztráljon, és erősítse meg az e-mail-címét, hogy megkapja a pontokat.',
    passwordChange: {
      noPasswordMessage: 'Nincs jelszava, ezért nem tudja módosítani.',
    },
    rewardFreeUsages: {
      title: 'Ingyenes beváltások',
      itemLabel: 'Lejárati dátum nélkül',
      itemExpireLabel: 'Lejár: {{expirationDate}}',
      errorMessage: 'Az adatokat nem sikerült betölteni. Próbálja újra később.',
    },
    friendInviteButtonPointText: {
      zero: 'Meghívás',
      one: 'Hívjon meg valakit, és szerezzen {{count}} pontot',
      other: 'Hívjon meg valakit, és szerezzen {{count}} pontot',
    },
    accessibilityLabels: {
      headerEditButtonLabel: 'Szerkesztés',
    },
    accessibility: {
      currentDateTimeLabel: 'Aktuális dátum és idő: {{dateTime}}',
    },
    editProfileScreen: {
      accessibility: {
        profileImageEditButtonLabel: 'Profilkép szerkesztése',
      },
    },
    genericProfileComponent: {
      accessibility: {
        openProfileButtonLabel: 'Profil megnyitása',
        setProfilePictureButtonLabel: 'Profilkép beállítása',
      },
    },
    promoModal: {
      accessibility: {
        copyCodeButtonLabel: 'Kód másolása',
      },
    },
    voucherModal: {
      accessibility: {
        countdownMinutesLabel: {
          zero: '{{count}} perc',
          one: '{{count}} perc',
          other: '{{count}} perc',
        },
        countdownSecondsLabel: {
          zero: '{{count}} másodperc',
          one: '{{count}} másodperc',
          other: '{{count}} másodperc',
        },
      },
    },
    newsletter: {
      label: 'Hírlevél',
      buttonTextEnable: 'Feliratkozás',
      buttonTextDisable: 'Leiratkozás',
      errorTitle: 'Hiba',
      errorMessage: 'A hírlevél-beállítást nem sikerült menteni.',
    },
  },
  it: {
    bountyDetailsScreen: {
      needLoginRequirementsText: 'Accesso/registrazione',
      accessibility: {
        fulfilledStatusLabel: 'soddisfatto',
        unfulfilledStatusLabel: 'non soddisfatto',
      },
    },
    friendInviteRedeemModalDescriptionDeviceUser: {
      zero: 'Riscatta ora il tuo invito',
      one: 'Riscatta ora il tuo invito e ottieni {{count}} punto. Lo riceverai dopo la registrazione e la conferma del tuo indirizzo e-mail.',
      other:
        'Riscatta ora il tuo invito e ottieni {{count}} punti. Li riceverai dopo la registrazione e la conferma del tuo indirizzo e-mail.',
    },
    friendInviteRedeemValidationAlertTitle: 'Info',
    friendInviteRedeemValidationAlertMessage: 'Inserisci il codice d’invito!',
    friendInviteCongratsNeedsSignupEmailVerificationTitle: 'Info',
    friendInviteCongratsNeedsSignupEmailVerificationText:
      'L’invito è stato riscattato. Registrati e conferma il tuo indirizzo e-mail per ricevere i punti.',
    passwordChange: {
      noPasswordMessage: 'Non hai una password, quindi non puoi modificarla.',
    },
    rewardFreeUsages: {
      title: 'Utilizzi gratuiti',
      itemLabel: 'Senza data di scadenza',
      itemExpireLabel: 'Scade il {{expirationDate}}',
      errorMessage: 'Impossibile caricare i dati. Riprova più tardi.',
    },
    friendInviteButtonPointText: {
      zero: 'Invita',
      one: 'Invita e ottieni {{count}} punto',
      other: 'Invita e ottieni {{count}} punti',
    },
    accessibilityLabels: {
      headerEditButtonLabel: 'Modifica',
    },
    accessibility: {
      currentDateTimeLabel: 'Data e ora attuali: {{dateTime}}',
    },
    editProfileScreen: {
      accessibility: {
        profileImageEditButtonLabel: 'Modifica l’immagine del profilo',
      },
    },
    genericProfileComponent: {
      accessibility: {
        openProfileButtonLabel: 'Apri il profilo',
        setProfilePictureButtonLabel: 'Imposta l’immagine del profilo',
      },
    },
    promoModal: {
      accessibility: {
        copyCodeButtonLabel: 'Copia il codice',
      },
    },
    voucherModal: {
      accessibility: {
        countdownMinutesLabel: {
          zero: '{{count}} minuti',
          one: '{{count}} minuto',
          other: '{{count}} minuti',
        },
        countdownSecondsLabel: {
          zero: '{{count}} secondi',
          one: '{{count}} secondo',
          other: '{{count}} secondi',
        },
      },
    },
    newsletter: {
      label: 'Newsletter',
      buttonTextEnable: 'Iscriviti',
      buttonTextDisable: 'Annulla iscrizione',
      errorTitle: 'Errore',
      errorMessage: 'Impossibile salvare la tua preferenza per la newsletter.',
    },
  },
  nl: {
    bountyDetailsScreen: {
      needLoginRequirementsText: 'Inloggen/registreren',
      accessibility: {
        fulfilledStatusLabel: 'voldaan',
        unfulfilledStatusLabel: 'niet voldaan',
      },
    },
    friendInviteRedeemModalDescriptionDeviceUser: {
      zero: 'Verzilver nu je uitnodiging',
      one: 'Verzilver nu je uitnodiging en ontvang {{count}} punt. Je krijgt het zodra je je hebt geregistreerd en je e-mailadres hebt bevestigd.',
      other:
        'Verzilver nu je uitnodiging en ontvang {{count}} punten. Je krijgt ze zodra je je hebt geregistreerd en je e-mailadres hebt bevestigd.',
    },
    friendInviteRedeemValidationAlertTitle: 'Info',
    friendInviteRedeemValidationAlertMessage: 'Voer de uitnodigingscode in!',
    friendInviteCongratsNeedsSignupEmailVerificationTitle: 'Info',
    friendInviteCongratsNeedsSignupEmailVerificationText:
      'De uitnodiging is verzilverd. Registreer je en bevestig je e-mailadres om je punten te ontvangen.',
    passwordChange: {
      noPasswordMessage: 'Je hebt geen wachtwoord en kunt het daarom niet wijzigen.',
    },
    rewardFreeUsages: {
      title: 'Gratis inwisselingen',
      itemLabel: 'Zonder vervaldatum',
      itemExpireLabel: 'Verloopt op {{expirationDate}}',
      errorMessage: 'De gegevens konden niet worden geladen. Probeer het later opnieuw.',
    },
    friendInviteButtonPointText: {
      zero: 'Uitnodigen',
      one: 'Nodig uit en verdien {{count}} punt',
      other: 'Nodig uit en verdien {{count}} punten',
    },
    accessibilityLabels: {
      headerEditButtonLabel: 'Bewerken',
    },
    accessibility: {
      currentDateTimeLabel: 'Huidige datum en tijd: {{dateTime}}',
    },
    editProfileScreen: {
      accessibility: {
        profileImageEditButtonLabel: 'Profielfoto bewerken',
      },
    },
    genericProfileComponent: {
      accessibility: {
        openProfileButtonLabel: 'Profiel openen',
        setProfilePictureButtonLabel: 'Profielfoto instellen',
      },
    },
    promoModal: {
      accessibility: {
        copyCodeButtonLabel: 'Code kopiëren',
      },
    },
    voucherModal: {
      accessibility: {
        countdownMinutesLabel: {
          zero: '{{count}} minuten',
          one: '{{count}} minuut',
          other: '{{count}} minuten',
        },
        countdownSecondsLabel: {
          zero: '{{count}} seconden',
          one: '{{count}} seconde',
          other: '{{count}} seconden',
        },
      },
    },
    newsletter: {
      label: 'Nieuwsbrief',
      buttonTextEnable: 'Aanmelden',
      buttonTextDisable: 'Afmelden',
      errorTitle: 'Fout',
      errorMessage: 'Je voorkeur voor de nieuwsbrief kon niet worden opgeslagen.',
    },
  },
  pl: {
    bountyDetailsScreen: {
      needLoginRequirementsText: 'Logowanie/rejestracja',
      accessibility: {
        fulfilledStatusLabel: 'spełniono',
        unfulfilledStatusLabel: 'nie spełniono',
      },
    },
    friendInviteRedeemModalDescriptionDeviceUser: {
      zero: 'Wykorzystaj swoje zaproszenie',
      one: 'Wykorzystaj swoje zaproszenie i zdobądź {{count}} punkt. Otrzymasz go po rejestracji i potwierdzeniu adresu e-mail.',
      other:
        'Wykorzystaj swoje zaproszenie i zdobądź punkty: {{count}}. Otrzymasz je po rejestracji i potwierdzeniu adresu e-mail.',
    },
    friendInviteRedeemValidationAlertTitle: 'Info',
    friendInviteRedeemValidationAlertMessage: 'Wpisz kod zaproszenia!',
    friendInviteCongratsNeedsSignupEmailVerificationTitle: 'Info',
    friendInviteCongratsNeedsSignupEmailVerificationText:
      'Zaproszenie zostało wykorzystane. Zarejestruj się i potwierdź adres e-mail, aby otrzymać punkty.',
    passwordChange: {
      noPasswordMessage: 'Nie masz hasła, dlatego nie możesz go zmienić.',
    },
    rewardFreeUsages: {
      title: 'Darmowe wykorzystania',
      itemLabel: 'Bez daty ważności',
      itemExpireLabel: 'Ważne do {{expirationDate}}',
      errorMessage: 'Nie udało się wczytać danych. Spróbuj ponownie później.',
    },
    friendInviteButtonPointText: {
      zero: 'Zaproś',
      one: 'Zaproś i zdobądź {{count}} punkt',
      other: 'Zaproś i zdobądź punkty: {{count}}',
    },
    accessibilityLabels: {
      headerEditButtonLabel: 'Edytuj',
    },
    accessibility: {
      currentDateTimeLabel: 'Aktualna data i godzina: {{dateTime}}',
    },
    editProfileScreen: {
      accessibility: {
        profileImageEditButtonLabel: 'Edytuj zdjęcie profilowe',
      },
    },
    genericProfileComponent: {
      accessibility: {
        openProfileButtonLabel: 'Otwórz profil',
        setProfilePictureButtonLabel: 'Ustaw zdjęcie profilowe',
      },
    },
    promoModal: {
      accessibility: {
        copyCodeButtonLabel: 'Kopiuj kod',
      },
    },
    voucherModal: {
      accessibility: {
        countdownMinutesLabel: {
          zero: 'Minuty: {{count}}',
          one: '{{count}} minuta',
          other: 'Minuty: {{count}}',
        },
        countdownSecondsLabel: {
          zero: 'Sekundy: {{count}}',
          one: '{{count}} sekunda',
          other: 'Sekundy: {{count}}',
        },
      },
    },
    newsletter: {
      label: 'Newsletter',
      buttonTextEnable: 'Zapisz się',
      buttonTextDisable: 'Wypisz się',
      errorTitle: 'Błąd',
      errorMessage: 'Nie udało się zapisać ustawienia newslettera.',
    },
  },
  pt: {
    bountyDetailsScreen: {
      needLoginRequirementsText: 'Login/registo',
      accessibility: {
        fulfilledStatusLabel: 'cumprido',
        unfulfilledStatusLabel: 'não cumprido',
      },
    },
    friendInviteRedeemModalDescriptionDeviceUser: {
      zero: 'Resgate agora o seu convite',
      one: 'Resgate agora o seu convite e receba {{count}} ponto. Será creditado depois de se registar e confirmar o seu e-mail.',
      other:
        'Resgate agora o seu convite e receba {{count}} pontos. Serão creditados depois de se registar e confirmar o seu e-mail.',
    },
    friendInviteRedeemValidationAlertTitle: 'Informação',
    friendInviteRedeemValidationAlertMessage: 'Introduza o código de convite!',
    friendInviteCongratsNeedsSignupEmailVerificationTitle: 'Informação',
    friendInviteCongratsNeedsSignupEmailVerificationText:
      'O convite foi resgatado. Registe-se e confirme o seu e-mail para receber os pontos.',
    passwordChange: {
      noPasswordMessage: 'Não tem palavra-passe, por isso não a pode alterar.',
    },
    rewardFreeUsages: {
      title: 'Utilizações gratuitas',
      itemLabel: 'Sem data de validade',
      itemExpireLabel: 'Válido até {{expirationDate}}',
      errorMessage: 'Não foi possível carregar os dados. Tente novamente mais tarde.',
    },
    friendInviteButtonPointText: {
      zero: 'Convidar',
      one: 'Convide e ganhe {{count}} ponto',
      other: 'Convide e ganhe {{count}} pontos',
    },
    accessibilityLabels: {
      headerEditButtonLabel: 'Editar',
    },
    accessibility: {
      currentDateTimeLabel: 'Data e hora atuais: {{dateTime}}',
    },
    editProfileScreen: {
      accessibility: {
        profileImageEditButtonLabel: 'Editar a foto de perfil',
      },
    },
    genericProfileComponent: {
      accessibility: {
        openProfileButtonLabel: 'Abrir o perfil',
        setProfilePictureButtonLabel: 'Definir a foto de perfil',
      },
    },
    promoModal: {
      accessibility: {
        copyCodeButtonLabel: 'Copiar o código',
      },
    },
    voucherModal: {
      accessibility: {
        countdownMinutesLabel: {
          zero: '{{count}} minutos',
          one: '{{count}} minuto',
          other: '{{count}} minutos',
        },
        countdownSecondsLabel: {
          zero: '{{count}} segundos',
          one: '{{count}} segundo',
          other: '{{count}} segundos',
        },
      },
    },
    newsletter: {
      label: 'Newsletter',
      buttonTextEnable: 'Subscrever',
      buttonTextDisable: 'Cancelar subscrição',
      errorTitle: 'Erro',
      errorMessage: 'Não foi possível guardar a sua preferência de newsletter.',
    },
  },
  ro: {
    bountyDetailsScreen: {
      needLoginRequirementsText: 'Autentificare/înregistrare',
      accessibility: {
        fulfilledStatusLabel: 'îndeplinit',
        unfulfilledStatusLabel: 'neîndeplinit',
      },
    },
    friendInviteRedeemModalDescriptionDeviceUser: {
      zero: 'Folosește-ți acum invitația',
      one: 'Folosește-ți acum invitația și primești {{count}} punct. Îl primești după ce te înregistrezi și îți confirmi adresa de e-mail.',
      other:
        'Folosește-ți acum invitația și primești puncte: {{count}}. Le primești după ce te înregistrezi și îți confirmi adresa de e-mail.',
    },
    friendInviteRedeemValidationAlertTitle: 'Info',
    friendInviteRedeemValidationAlertMessage: 'Introdu codul de invitație!',
    friendInviteCongratsNeedsSignupEmailVerificationTitle: 'Info',
    friendInviteCongratsNeedsSignupEmailVerificationText:
      'Invitația a fost folosită. Înregistrează-te și confirmă-ți adresa de e-mail ca să primești punctele.',
    passwordChange: {
      noPasswordMessage: 'Nu ai parolă, de aceea nu o poți schimba.',
    },
    rewardFreeUsages: {
      title: 'Utilizări gratuite',
      itemLabel: 'Fără dată de expirare',
      itemExpireLabel: 'Expiră la {{expirationDate}}',
      errorMessage: 'Datele nu au putut fi încărcate. Încearcă din nou mai târziu.',
    },
    friendInviteButtonPointText: {
      zero: 'Invită',
      one: 'Invită și câștigă {{count}} punct',
      other: 'Invită și câștigă puncte: {{count}}',
    },
    accessibilityLabels: {
      headerEditButtonLabel: 'Editează',
    },
    accessibility: {
      currentDateTimeLabel: 'Data și ora curente: {{dateTime}}',
    },
    editProfileScreen: {
      accessibility: {
        profileImageEditButtonLabel: 'Editează poza de profil',
      },
    },
    genericProfileComponent: {
      accessibility: {
        openProfileButtonLabel: 'Deschide profilul',
        setProfilePictureButtonLabel: 'Alege poza de profil',
      },
    },
    promoModal: {
      accessibility: {
        copyCodeButtonLabel: 'Copiază codul',
      },
    },
    voucherModal: {
      accessibility: {
        countdownMinutesLabel: {
          zero: 'Minute: {{count}}',
          one: '{{count}} minut',
          other: 'Minute: {{count}}',
        },
        countdownSecondsLabel: {
          zero: 'Secunde: {{count}}',
          one: '{{count}} secundă',
          other: 'Secunde: {{count}}',
        },
      },
    },
    newsletter: {
      label: 'Newsletter',
      buttonTextEnable: 'Abonează-te',
      buttonTextDisable: 'Dezabonează-te',
      errorTitle: 'Eroare',
      errorMessage: 'Preferința pentru newsletter nu a putut fi salvată.',
    },
  },
  sl: {
    bountyDetailsScreen: {
      needLoginRequirementsText: 'Prijava/registracija',
      accessibility: {
        fulfilledStatusLabel: 'izpolnjeno',
        unfulfilledStatusLabel: 'ni izpolnjeno',
      },
    },
    friendInviteRedeemModalDescriptionDeviceUser: {
      zero: 'Unovčite svoje povabilo',
      one: 'Unovčite svoje povabilo in prejmite {{count}} točko. Dobili jo boste, ko se registrirate in potrdite svoj e-naslov.',
      other:
        'Unovčite svoje povabilo in prejmite točke: {{count}}. Dobili jih boste, ko se registrirate in potrdite svoj e-naslov.',
    },
    friendInviteRedeemValidationAlertTitle: 'Info',
    friendInviteRedeemValidationAlertMessage: 'Vnesite kodo povabila!',
    friendInviteCongratsNeedsSignupEmailVerificationTitle: 'Info',
    friendInviteCongratsNeedsSignupEmailVerificationText:
      'Povabilo je unovčeno. Registrirajte se in potrdite svoj e-naslov, da prejmete točke.',
    passwordChange: {
      noPasswordMessage: 'Nimate gesla, zato ga ne morete spremeniti.',
    },
    rewardFreeUsages: {
      title: 'Brezplačne uporabe',
      itemLabel: 'Brez datuma poteka',
      itemExpireLabel: 'Velja do {{expirationDate}}',
      errorMessage: 'Podatkov ni bilo mogoče naložiti. Poskusite znova pozneje.',
    },
    friendInviteButtonPointText: {
      zero: 'Povabi',
      one: 'Povabi in prejmi {{count}} točko',
      other: 'Povabi in prejmi točke: {{count}}',
    },
    accessibilityLabels: {
      headerEditButtonLabel: 'Uredi',
    },
    accessibility: {
      currentDateTimeLabel: 'Trenutni datum in ura: {{dateTime}}',
    },
    editProfileScreen: {
      accessibility: {
        profileImageEditButtonLabel: 'Uredi profilno sliko',
      },
    },
    genericProfileComponent: {
      accessibility: {
        openProfileButtonLabel: 'Odpri profil',
        setProfilePictureButtonLabel: 'Nastavi profilno sliko',
      },
    },
    promoModal: {
      accessibility: {
        copyCodeButtonLabel: 'Kopiraj kodo',
      },
    },
    voucherModal: {
      accessibility: {
        countdownMinutesLabel: {
          zero: 'Minute: {{count}}',
          one: '{{count}} minuta',
          other: 'Minute: {{count}}',
        },
        countdownSecondsLabel: {
          zero: 'Sekunde: {{count}}',
          one: '{{count}} sekunda',
          other: 'Sekunde: {{count}}',
        },
      },
    },
    newsletter: {
      label: 'Novice',
      buttonTextEnable: 'Naroči se',
      buttonTextDisable: 'Odjavi se',
      errorTitle: 'Napaka',
      errorMessage: 'Nastavitve novic ni bilo mogoče shraniti.',
    },
  },
  sr: {
    bountyDetailsScreen: {
      needLoginRequirementsText: 'Prijava/registracija',
      accessibility: {
        fulfilledStatusLabel: 'ispunjeno',
        unfulfilledStatusLabel: 'nije ispunjeno',
      },
    },
    friendInviteRedeemModalDescriptionDeviceUser: {
      zero: 'Iskoristite svoju pozivnicu',
      one: 'Iskoristite svoju pozivnicu i osvojite {{count}} poen. Dobićete ga kada se registrujete i potvrdite svoju imejl adresu.',
      other:
        'Iskoristite svoju pozivnicu i osvojite poene: {{count}}. Dobićete ih kada se registrujete i potvrdite svoju imejl adresu.',
    },
    friendInviteRedeemValidationAlertTitle: 'Info',
    friendInviteRedeemValidationAlertMessage: 'Unesite kod pozivnice!',
    friendInviteCongratsNeedsSignupEmailVerificationTitle: 'Info',
    friendInviteCongratsNeedsSignupEmailVerificationText:
      'Pozivnica je iskorišćena. Registrujte se i potvrdite svoju imejl adresu da biste dobili poene.',
    passwordChange: {
      noPasswordMessage: 'Nemate lozinku, pa ne možete da je promenite.',
    },
    rewardFreeUsages: {
      title: 'Besplatna korišćenja',
      itemLabel: 'Bez datuma isteka',
      itemExpireLabel: 'Ističe {{expirationDate}}',
      errorMessage: 'Podaci nisu mogli da se učitaju. Pokušajte ponovo kasnije.',
    },
    friendInviteButtonPointText: {
      zero: 'Pozovi',
      one: 'Pozovi i osvoji {{count}} poen',
      other: 'Pozovi i osvoji poene: {{count}}',
    },
    accessibilityLabels: {
      headerEditButtonLabel: 'Izmeni',
    },
    accessibility: {
      currentDateTimeLabel: 'Trenutni datum i vreme: {{dateTime}}',
    },
    editProfileScreen: {
      accessibility: {
        profileImageEditButtonLabel: 'Izmeni sliku profila',
      },
    },
    genericProfileComponent: {
      accessibility: {
        openProfileButtonLabel: 'Otvori profil',
        setProfilePictureButtonLabel: 'Postavi sliku profila',
      },
    },
    promoModal: {
      accessibility: {
        copyCodeButtonLabel: 'Kopiraj kod',
      },
    },
    voucherModal: {
      accessibility: {
        countdownMinutesLabel: {
          zero: 'Minuti: {{count}}',
          one: '{{count}} minut',
          other: 'Minuti: {{count}}',
        },
        countdownSecondsLabel: {
          zero: 'Sekunde: {{count}}',
          one: '{{count}} sekunda',
          other: 'Sekunde: {{count}}',
        },
      },
    },
    newsletter: {
      label: 'Bilten',
      buttonTextEnable: 'Prijavi se',
      buttonTextDisable: 'Odjavi se',
      errorTitle: 'Greška',
      errorMessage: 'Podešavanje biltena nije moglo da se sačuva.',
    },
  },
  sv: {
    bountyDetailsScreen: {
      needLoginRequirementsText: 'Inloggning/registrering',
      accessibility: {
        fulfilledStatusLabel: 'uppfyllt',
        unfulfilledStatusLabel: 'ej uppfyllt',
      },
    },
    friendInviteRedeemModalDescriptionDeviceUser: {
      zero: 'Lös in din inbjudan nu',
      one: 'Lös in din inbjudan nu och få {{count}} poäng. Du får den när du har registrerat dig och bekräftat din e-postadress.',
      other:
        'Lös in din inbjudan nu och få {{count}} poäng. Du får dem när du har registrerat dig och bekräftat din e-postadress.',
    },
    friendInviteRedeemValidationAlertTitle: 'Info',
    friendInviteRedeemValidationAlertMessage: 'Ange inbjudningskoden!',
    friendInviteCongratsNeedsSignupEmailVerificationTitle: 'Info',
    friendInviteCongratsNeedsSignupEmailVerificationText:
      'Inbjudan har lösts in. Registrera dig och bekräfta din e-postadress för att få poängen.',
    passwordChange: {
      noPasswordMessage: 'Du har inget lösenord och kan därför inte ändra det.',
    },
    rewardFreeUsages: {
      title: 'Gratis inlösningar',
      itemLabel: 'Utan utgångsdatum',
      itemExpireLabel: 'Gäller till {{expirationDate}}',
      errorMessage: 'Det gick inte att hämta data. Försök igen senare.',
    },
    friendInviteButtonPointText: {
      zero: 'Bjud in',
      one: 'Bjud in och få {{count}} poäng',
      other: 'Bjud in och få {{count}} poäng',
    },
    accessibilityLabels: {
      headerEditButtonLabel: 'Redigera',
    },
    accessibility: {
      currentDateTimeLabel: 'Aktuellt datum och tid: {{dateTime}}',
    },
    editProfileScreen: {
      accessibility: {
        profileImageEditButtonLabel: 'Redigera profilbilden',
      },
    },
    genericProfileComponent: {
      accessibility: {
        openProfileButtonLabel: 'Öppna profilen',
        setProfilePictureButtonLabel: 'Välj profilbild',
      },
    },
    promoModal: {
      accessibility: {
        copyCodeButtonLabel: 'Kopiera koden',
      },
    },
    voucherModal: {
      accessibility: {
        countdownMinutesLabel: {
          zero: '{{count}} minuter',
          one: '{{count}} minut',
          other: '{{count}} minuter',
        },
        countdownSecondsLabel: {
          zero: '{{count}} sekunder',
          one: '{{count}} sekund',
          other: '{{count}} sekunder',
        },
      },
    },
    newsletter: {
      label: 'Nyhetsbrev',
      buttonTextEnable: 'Prenumerera',
      buttonTextDisable: 'Avsluta prenumerationen',
      errorTitle: 'Fel',
      errorMessage: 'Det gick inte att spara ditt val för nyhetsbrevet.',
    },
  },
}
