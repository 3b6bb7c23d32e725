import type { SomeTexts } from 'brivola.i18n/app/texts'
import type { en } from './en'

/** Texts missing here are shown in the app's default language. */
export const further: Record<string, SomeTexts<typeof en>> = {
  cs: {
    htmlToggle: {
      showMoreText: 'Zobrazit více',
      showLessText: 'Zobrazit méně',
    },
    featureSlider: {
      notification: {
        title: 'Zapněte oznámení',
        description: 'Dozvíte se o nových odměnách a získáte body.',
        buttonLabel: 'Zapnout',
      },
      friendInviteCode: {
        title: 'Pozval vás přítel?',
        description: 'Zde můžete zadat jeho kód!',
        buttonLabel: 'Zadat kód',
      },
      signup: {
        title: 'Zaregistrujte se a zabezpečte svůj účet',
        description: 'Účet vám zůstane i na novém zařízení.',
        buttonLabel: 'Registrovat',
      },
      friendInvite: {
        title: 'Pozvěte přátele a získejte body',
        description: 'Řekněte přátelům o aplikaci a získejte body za každou registraci!',
        buttonLabel: 'Pozvat',
      },
    },
    onlineAlert: {
      title: 'Info',
      message: 'Aplikace je opět online. Chcete přejít do online režimu?',
      yesButtonLabel: 'Ano',
      noButtonLabel: 'Ne',
    },
    accessibility: {
      bannerSwiperLabel: 'Banner',
      backButtonLabel: 'Zpět',
      nextButtonLabel: 'Další',
      headerCloseButtonLabel: 'Zavřít',
      clearButtonLabel: 'Smazat text',
    },
  },
  es: {
    htmlToggle: {
      showMoreText: 'Mostrar más',
      showLessText: 'Mostrar menos',
    },
    featureSlider: {
      notification: {
        title: 'Activa las notificaciones',
        description: 'Entérate de las nuevas recompensas y gana puntos.',
        buttonLabel: 'Activar',
      },
      friendInviteCode: {
        title: '¿Te ha invitado un amigo?',
        description: '¡Aquí puedes introducir su código!',
        buttonLabel: 'Introducir código',
      },
      signup: {
        title: 'Regístrate y protege tu cuenta',
        description: 'Así conservarás tu cuenta aunque cambies de dispositivo.',
        buttonLabel: 'Registrarse',
      },
      friendInvite: {
        title: 'Invita a amigos y consigue puntos',
        description: '¡Habla a tus amigos de la app y consigue puntos por cada registro!',
        buttonLabel: 'Invitar',
      },
    },
    onlineAlert: {
      title: 'Información',
      message: 'La app vuelve a tener conexión. ¿Quieres pasar al modo en línea?',
      yesButtonLabel: 'Sí',
      noButtonLabel: 'No',
    },
    accessibility: {
      bannerSwiperLabel: 'Banner',
      backButtonLabel: 'Atrás',
      nextButtonLabel: 'Siguiente',
      headerCloseButtonLabel: 'Cerrar',
      clearButtonLabel: 'Borrar el texto',
    },
  },
  fr: {
    htmlToggle: {
      showMoreText: 'Afficher plus',
      showLessText: 'Afficher moins',
    },
    featureSlider: {
      notification: {
        title: 'Activez les notifications',
        description: 'Découvrez nos nouvelles récompenses et gagnez des points.',
        buttonLabel: 'Activer',
      },
      friendInviteCode: {
        title: 'Un ami vous a invité ?',
        description: 'Saisissez son code ici !',
        buttonLabel: 'Saisir le code',
      },
      signup: {
        title: 'Inscrivez-vous et protégez votre compte',
        description: 'Vous garderez votre compte même en changeant d’appareil.',
        buttonLabel: 'S’inscrire',
      },
      friendInvite: {
        title: 'Invitez vos amis et gagnez des points',
        description: 'Parlez de l’application à vos amis et gagnez des points pour chaque inscription !',
        buttonLabel: 'Inviter',
      },
    },
    onlineAlert: {
      title: 'Info',
      message: 'L’application est de nouveau en ligne. Passer en mode en ligne ?',
      yesButtonLabel: 'Oui',
      noButtonLabel: 'Non',
    },
    accessibility: {
      bannerSwiperLabel: 'Bannière',
      backButtonLabel: 'Retour',
      nextButtonLabel: 'Suivant',
      headerCloseButtonLabel: 'Fermer',
      clearButtonLabel: 'Effacer le texte',
    },
  },
  hr: {
    htmlToggle: {
      showMoreText: 'Prikaži više',
      showLessText: 'Prikaži manje',
    },
    featureSlider: {
      notification: {
        title: 'Uključite obavijesti',
        description: 'Saznajte za nove nagrade i skupljajte bodove.',
        buttonLabel: 'Uključi',
      },
      friendInviteCode: {
        title: 'Pozvao vas je prijatelj?',
        description: 'Ovdje možete unijeti njegov kod!',
        buttonLabel: 'Unesi kod',
      },
      signup: {
        title: 'Registrirajte se i osigurajte svoj račun',
        description: 'Račun ostaje vaš i kada promijenite uređaj.',
        buttonLabel: 'Registracija',
      },
      friendInvite: {
        title: 'Pozovite prijatelje i osvojite bodove',
        description: 'Recite prijateljima za aplikaciju i osvojite bodove za svaku registraciju!',
        buttonLabel: 'Pozovi',
      },
    },
    onlineAlert: {
      title: 'Info',
      message: 'Aplikacija je ponovno na mreži. Želite li prijeći u mrežni način?',
      yesButtonLabel: 'Da',
      noButtonLabel: 'Ne',
    },
    accessibility: {
      bannerSwiperLabel: 'Banner',
      backButtonLabel: 'Natrag',
      nextButtonLabel: 'Dalje',
      headerCloseButtonLabel: 'Zatvori',
      clearButtonLabel: 'Izbriši tekst',
    },
  },
  hu: {
    htmlToggle: {
      showMoreText: 'Több megjelenítése',
      showLessText: 'Kevesebb megjelenítése',
    },
    featureSlider: {
      notification: {
        title: 'Kapcsolja be az értesítéseket',
        description: 'Értesüljön az új jutalmakról, és gyűjtsön pontokat.',
        buttonLabel: 'Bekapcsolás',
      },
      friendInviteCode: {
        title: 'Egy barátja hívta meg?',
        description: 'Itt megadhatja a kódját!',
        buttonLabel: 'Kód megadása',
      },
      signup: {
        title: 'Regisztráljon, és biztosítsa a fiókját',
        description: 'Így új készüléken is megmarad a fiókja.',
        buttonLabel: 'Regisztráció',
      },
      friendInvite: {
        title: 'Hívja meg a barátait, és szerezzen pontokat',
        description: 'Meséljen a barátainak az alkalmazásról, és minden regisztrációért pontokat kap!',
        buttonLabel: 'Meghívás',
      },
    },
    onlineAlert: {
      title: 'Infó',
      message: 'Az alkalmazás ismét online. Átvált online módra?',
      yesButtonLabel: 'Igen',
      noButtonLabel: 'Nem',
    },
    accessibility: {
      bannerSwiperLabel: 'Banner',
      backButtonLabel: 'Vissza',
      nextButtonLabel: 'Tovább',
      headerCloseButtonLabel: 'Bezárás',
      clearButtonLabel: 'Szöveg törlése',
    },
  },
  it: {
    htmlToggle: {
      showMoreText: 'Mostra di più',
      showLessText: 'Mostra meno',
    },
    featureSlider: {
      notification: {
        title: 'Attiva le notifiche',
        description: 'Scopri i nuovi premi e raccogli punti.',
        buttonLabel: 'Attiva',
      },
      friendInviteCode: {
        title: 'Ti ha invitato un amico?',
        description: 'Qui puoi inserire il suo codice!',
        buttonLabel: 'Inserisci codice',
      },
      signup: {
        title: 'Registrati e proteggi il tuo account',
        description: 'Così lo conservi anche quando cambi dispositivo.',
        buttonLabel: 'Registrati',
      },
      friendInvite: {
        title: 'Invita gli amici e ottieni punti',
        description: 'Parla dell’app ai tuoi amici e ottieni punti per ogni registrazione!',
        buttonLabel: 'Invita',
      },
    },
    onlineAlert: {
      title: 'Info',
      message: 'L’app è di nuovo online. Vuoi passare alla modalità online?',
      yesButtonLabel: 'Sì',
      noButtonLabel: 'No',
    },
    accessibility: {
      bannerSwiperLabel: 'Banner',
      backButtonLabel: 'Indietro',
      nextButtonLabel: 'Avanti',
      headerCloseButtonLabel: 'Chiudi',
      clearButtonLabel: 'Cancella il testo',
    },
  },
  nl: {
    htmlToggle: {
      showMoreText: 'Meer tonen',
      showLessText: 'Minder tonen',
    },
    featureSlider: {
      notification: {
        title: 'Zet meldingen aan',
        description: 'Hoor van onze nieuwste beloningen en spaar punten.',
        buttonLabel: 'Aanzetten',
      },
      friendInviteCode: {
        title: 'Uitgenodigd door een vriend?',
        description: 'Hier kun je zijn code invoeren!',
        buttonLabel: 'Code invoeren',
      },
      signup: {
        title: 'Meld je aan en beveilig je account',
        description: 'Zo houd je je account ook op een nieuw apparaat.',
        buttonLabel: 'Aanmelden',
      },
      friendInvite: {
        title: 'Nodig vrienden uit en krijg punten',
        description: 'Vertel je vrienden over de app en krijg punten voor elke aanmelding!',
        buttonLabel: 'Uitnodigen',
      },
    },
    onlineAlert: {
      title: 'Info',
      message: 'De app is weer online. Wil je overschakelen naar de onlinemodus?',
      yesButtonLabel: 'Ja',
      noButtonLabel: 'Nee',
    },
    accessibility: {
      bannerSwiperLabel: 'Banner',
      backButtonLabel: 'Terug',
      nextButtonLabel: 'Volgende',
      headerCloseButtonLabel: 'Sluiten',
      clearButtonLabel: 'Tekst wissen',
    },
  },
  pl: {
    htmlToggle: {
      showMoreText: 'Pokaż więcej',
      showLessText: 'Pokaż mniej',
    },
    featureSlider: {
      notification: {
        title: 'Włącz powiadomienia',
        description: 'Dowiaduj się o nowych nagrodach i zbieraj punkty.',
        buttonLabel: 'Włącz',
      },
      friendInviteCode: {
        title: 'Zaprosił cię znajomy?',
        description: 'Tutaj możesz wpisać jego kod!',
        buttonLabel: 'Wpisz kod',
      },
      signup: {
        title: 'Zarejestruj się i zabezpiecz konto',
        description: 'Zachowasz je także na nowym urządzeniu.',
        buttonLabel: 'Zarejestruj się',
      },
      friendInvite: {
        title: 'Zaproś znajomych i zdobądź punkty',
        description: 'Opowiedz znajomym o aplikacji i zdobywaj punkty za każdą rejestrację!',
        buttonLabel: 'Zaproś',
      },
    },
    onlineAlert: {
      title: 'Info',
      message: 'Aplikacja jest znów online. Przejść w tryb online?',
      yesButtonLabel: 'Tak',
      noButtonLabel: 'Nie',
    },
    accessibility: {
      bannerSwiperLabel: 'Baner',
      backButtonLabel: 'Wstecz',
      nextButtonLabel: 'Dalej',
      headerCloseButtonLabel: 'Zamknij',
      clearButtonLabel: 'Wyczyść tekst',
    },
  },
  pt: {
    htmlToggle: {
      showMoreText: 'Mostrar mais',
      showLessText: 'Mostrar menos',
    },
    featureSlider: {
      notification: {
        title: 'Ative as notificações',
        description: 'Saiba das novas recompensas e ganhe pontos.',
        buttonLabel: 'Ativar',
      },
      friendInviteCode: {
        title: 'Recebeu um convite de um amigo?',
        description: 'Pode introduzir aqui o código dele!',
        buttonLabel: 'Introduzir código',
      },
      signup: {
        title: 'Registe-se e proteja a sua conta',
        description: 'Assim mantém a conta quando mudar de dispositivo.',
        buttonLabel: 'Registar',
      },
      friendInvite: {
        title: 'Convide amigos e ganhe pontos',
        description: 'Fale da aplicação aos seus amigos e ganhe pontos por cada registo!',
        buttonLabel: 'Convidar',
      },
    },
    onlineAlert: {
      title: 'Info',
      message: 'A aplicação está novamente online. Quer mudar para o modo online?',
      yesButtonLabel: 'Sim',
      noButtonLabel: 'Não',
    },
    accessibility: {
      bannerSwiperLabel: 'Banner',
      backButtonLabel: 'Voltar',
      nextButtonLabel: 'Seguinte',
      headerCloseButtonLabel: 'Fechar',
      clearButtonLabel: 'Limpar o texto',
    },
  },
  ro: {
    htmlToggle: {
      showMoreText: 'Afișează mai mult',
      showLessText: 'Afișează mai puțin',
    },
    featureSlider: {
      notification: {
        title: 'Activează notificările',
        description: 'Află despre noile recompense și câștigă puncte.',
        buttonLabel: 'Activează',
      },
      friendInviteCode: {
        title: 'Te-a invitat un prieten?',
        description: 'Aici poți introduce codul lui!',
        buttonLabel: 'Introdu codul',
      },
      signup: {
        title: 'Înregistrează-te și protejează-ți contul',
        description: 'Îl păstrezi și când schimbi dispozitivul.',
        buttonLabel: 'Înregistrare',
      },
      friendInvite: {
        title: 'Invită prieteni și primește puncte',
        description: 'Spune-le prietenilor despre aplicație și primești puncte pentru fiecare înregistrare!',
        buttonLabel: 'Invită',
      },
    },
    onlineAlert: {
      title: 'Info',
      message: 'Aplicația este din nou online. Vrei să treci în modul online?',
      yesButtonLabel: 'Da',
      noButtonLabel: 'Nu',
    },
    accessibility: {
      bannerSwiperLabel: 'Banner',
      backButtonLabel: 'Înapoi',
      nextButtonLabel: 'Înainte',
      headerCloseButtonLabel: 'Închide',
      clearButtonLabel: 'Șterge textul',
    },
  },
  sl: {
    htmlToggle: {
      showMoreText: 'Pokaži več',
      showLessText: 'Pokaži manj',
    },
    featureSlider: {
      notification: {
        title: 'Vklopite obvestila',
        description: 'Izvedite za nove nagrade in zbirajte točke.',
        buttonLabel: 'Vklopi',
      },
      friendInviteCode: {
        title: 'Vas je povabil prijatelj?',
        description: 'Tukaj lahko vnesete njegovo kodo!',
        buttonLabel: 'Vnesi kodo',
      },
      signup: {
        title: 'Registrirajte se in zavarujte svoj račun',
        description: 'Račun ostane vaš tudi na novi napravi.',
        buttonLabel: 'Registracija',
      },
      friendInvite: {
        title: 'Povabite prijatelje in prejmite točke',
        description: 'Povejte prijateljem za aplikacijo in prejmite točke za vsako registracijo!',
        buttonLabel: 'Povabi',
      },
    },
    onlineAlert: {
      title: 'Info',
      message: 'Aplikacija je spet povezana. Želite preklopiti v spletni način?',
      yesButtonLabel: 'Da',
      noButtonLabel: 'Ne',
    },
    accessibility: {
      bannerSwiperLabel: 'Pasica',
      backButtonLabel: 'Nazaj',
      nextButtonLabel: 'Naprej',
      headerCloseButtonLabel: 'Zapri',
      clearButtonLabel: 'Počisti besedilo',
    },
  },
  sr: {
    htmlToggle: {
      showMoreText: 'Prikaži više',
      showLessText: 'Prikaži manje',
    },
    featureSlider: {
      notification: {
        title: 'Uključite obaveštenja',
        description: 'Saznajte za nove nagrade i skupljajte poene.',
        buttonLabel: 'Uključi',
      },
      friendInviteCode: {
        title: 'Pozvao vas je prijatelj?',
        description: 'Ovde možete uneti njegov kod!',
        buttonLabel: 'Unesi kod',
      },
      signup: {
        title: 'Registrujte se i osigurajte svoj nalog',
        description: 'Nalog ostaje vaš i kada promenite uređaj.',
        buttonLabel: 'Registracija',
      },
      friendInvite: {
        title: 'Pozovite prijatelje i osvojite poene',
        description: 'Recite prijateljima za aplikaciju i osvojite poene za svaku registraciju!',
        buttonLabel: 'Pozovi',
      },
    },
    onlineAlert: {
      title: 'Info',
      message: 'Aplikacija je ponovo na mreži. Želite li da pređete u mrežni režim?',
      yesButtonLabel: 'Da',
      noButtonLabel: 'Ne',
    },
    accessibility: {
      bannerSwiperLabel: 'Baner',
      backButtonLabel: 'Nazad',
      nextButtonLabel: 'Dalje',
      headerCloseButtonLabel: 'Zatvori',
      clearButtonLabel: 'Obriši tekst',
    },
  },
  sv: {
    htmlToggle: {
      showMoreText: 'Visa mer',
      showLessText: 'Visa mindre',
    },
    featureSlider: {
      notification: {
        title: 'Slå på aviseringar',
        description: 'Få veta om nya belöningar och samla poäng.',
        buttonLabel: 'Slå på',
      },
      friendInviteCode: {
        title: 'Har en vän bjudit in dig?',
        description: 'Här kan du ange din väns kod!',
        buttonLabel: 'Ange kod',
      },
      signup: {
        title: 'Registrera dig och skydda ditt konto',
        description: 'Då behåller du kontot även på en ny enhet.',
        buttonLabel: 'Registrera dig',
      },
      friendInvite: {
        title: 'Bjud in vänner och få poäng',
        description: 'Berätta för dina vänner om appen och få poäng för varje registrering!',
        buttonLabel: 'Bjud in',
      },
    },
    onlineAlert: {
      title: 'Info',
      message: 'Appen är online igen. Vill du byta till onlineläge?',
      yesButtonLabel: 'Ja',
      noButtonLabel: 'Nej',
    },
    accessibility: {
      bannerSwiperLabel: 'Banner',
      backButtonLabel: 'Tillbaka',
      nextButtonLabel: 'Nästa',
      headerCloseButtonLabel: 'Stäng',
      clearButtonLabel: 'Rensa texten',
    },
  },
}
