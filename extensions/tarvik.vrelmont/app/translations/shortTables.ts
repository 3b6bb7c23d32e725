import type { en } from './en'

type Short = Pick<typeof en, 'htmlToggle' | 'onlineAlert' | 'accessibility'> & {
  featureSlider: Pick<(typeof en)['featureSlider'], 'notification' | 'friendInviteCode' | 'signup' | 'friendInvite'>
}

const slide = (title: string, description: string, buttonLabel: string) => ({ title, description, buttonLabel })

/** Languages in which only what every customer may meet is translated; the rest comes from the default language. */
export const shortTables: Record<string, Short> = {
  cs: {
    htmlToggle: { showMoreText: 'Zobrazit více', showLessText: 'Zobrazit méně' },
    featureSlider: {
      notification: slide('Zapněte oznámení', 'Dozvíte se o nových odměnách a získáte body.', 'Zapnout'),
      friendInviteCode: slide('Pozval vás přítel?', 'Zde můžete zadat jeho kód!', 'Zadat kód'),
      signup: slide('Zaregistrujte se a zabezpečte svůj účet', 'Účet vám zůstane i na novém zařízení.', 'Registrovat'),
      friendInvite: slide(
        'Pozvěte přátele a získejte body',
        'Řekněte přátelům o aplikaci a získejte body za každou registraci!',
        'Pozvat',
      ),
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
    htmlToggle: { showMoreText: 'Mostrar más', showLessText: 'Mostrar menos' },
    featureSlider: {
      notification: slide('Activa las notificaciones', 'Entérate de las nuevas recompensas y gana puntos.', 'Activar'),
      friendInviteCode: slide('¿Te ha invitado un amigo?', '¡Aquí puedes introducir su código!', 'Introducir código'),
      signup: slide('Regístrate y protege tu cuenta', 'Así conservarás tu cuenta aunque cambies de dispositivo.', 'Registrarse'),
      friendInvite: slide(
        'Invita a amigos y consigue puntos',
        '¡Habla a tus amigos de la app y consigue puntos por cada registro!',
        'Invitar',
      ),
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
    htmlToggle: { showMoreText: 'Afficher plus', showLessText: 'Afficher moins' },
    featureSlider: {
      notification: slide('Activez les notifications', 'Découvrez nos nouvelles récompenses et gagnez des points.', 'Activer'),
      friendInviteCode: slide('Un ami vous a invité ?', 'Saisissez son code ici !', 'Saisir le code'),
      signup: slide(
        'Inscrivez-vous et protégez votre compte',
        'Vous garderez votre compte même en changeant d’appareil.',
        'S’inscrire',
      ),
      friendInvite: slide(
        'Invitez vos amis et gagnez des points',
        'Parlez de l’application à vos amis et gagnez des points pour chaque inscription !',
        'Inviter',
      ),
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
    htmlToggle: { showMoreText: 'Prikaži više', showLessText: 'Prikaži manje' },
    featureSlider: {
      notification: slide('Uključite obavijesti', 'Saznajte za nove nagrade i skupljajte bodove.', 'Uključi'),
      friendInviteCode: slide('Pozvao vas je prijatelj?', 'Ovdje možete unijeti njegov kod!', 'Unesi kod'),
      signup: slide('Registrirajte se i osigurajte svoj račun', 'Račun ostaje vaš i kada promijenite uređaj.', 'Registracija'),
      friendInvite: slide(
        'Pozovite prijatelje i osvojite bodove',
        'Recite prijateljima za aplikaciju i osvojite bodove za svaku registraciju!',
        'Pozovi',
      ),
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
    htmlToggle: { showMoreText: 'Több megjelenítése', showLessText: 'Kevesebb megjelenítése' },
    featureSlider: {
      notification: slide('Kapcsold be az értesítéseket', 'Értesülj az új jutalmakról, és gyűjts pontokat.', 'Bekapcsolás'),
      friendInviteCode: slide('Egy barátod hívott meg?', 'Itt megadhatod a kódját!', 'Kód megadása'),
      signup: slide('Regisztrálj, és biztosítsd a fiókodat', 'Így új készüléken is megmarad a fiókod.', 'Regisztráció'),
      friendInvite: slide(
        'Hívd meg a barátaidat, és szerezz pontokat',
        'Mesélj a barátaidnak az alkalmazásról, és minden regisztrációért pontokat kapsz!',
        'Meghívás',
      ),
    },
    onlineAlert: {
      title: 'Infó',
      message: 'Az alkalmazás ismét online. Átváltasz online módra?',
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
    htmlToggle: { showMoreText: 'Mostra di più', showLessText: 'Mostra meno' },
    featureSlider: {
      notification: slide('Attiva le notifiche', 'Scopri i nuovi premi e raccogli punti.', 'Attiva'),
      friendInviteCode: slide('Ti ha invitato un amico?', 'Qui puoi inserire il suo codice!', 'Inserisci codice'),
      signup: slide('Registrati e proteggi il tuo account', 'Così lo conservi anche quando cambi dispositivo.', 'Registrati'),
      friendInvite: slide(
        'Invita gli amici e ottieni punti',
        'Parla dell’app ai tuoi amici e ottieni punti per ogni registrazione!',
        'Invita',
      ),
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
    htmlToggle: { showMoreText: 'Meer tonen', showLessText: 'Minder tonen' },
    featureSlider: {
      notification: slide('Zet meldingen aan', 'Hoor van onze nieuwste beloningen en spaar punten.', 'Aanzetten'),
      friendInviteCode: slide('Uitgenodigd door een vriend?', 'Hier kun je zijn code invoeren!', 'Code invoeren'),
      signup: slide('Meld je aan en beveilig je account', 'Zo houd je je account ook op een nieuw apparaat.', 'Aanmelden'),
      friendInvite: slide(
        'Nodig vrienden uit en krijg punten',
        'Vertel je vrienden over de app en krijg punten voor elke aanmelding!',
        'Uitnodigen',
      ),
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
    htmlToggle: { showMoreText: 'Pokaż więcej', showLessText: 'Pokaż mniej' },
    featureSlider: {
      notification: slide('Włącz powiadomienia', 'Dowiaduj się o nowych nagrodach i zbieraj punkty.', 'Włącz'),
      friendInviteCode: slide('Zaprosił cię znajomy?', 'Tutaj możesz wpisać jego kod!', 'Wpisz kod'),
      signup: slide('Zarejestruj się i zabezpiecz konto', 'Zachowasz je także na nowym urządzeniu.', 'Zarejestruj się'),
      friendInvite: slide(
        'Zaproś znajomych i zdobądź punkty',
        'Opowiedz znajomym o aplikacji i zdobywaj punkty za każdą rejestrację!',
        'Zaproś',
      ),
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
    htmlToggle: { showMoreText: 'Mostrar mais', showLessText: 'Mostrar menos' },
    featureSlider: {
      notification: slide('Ative as notificações', 'Saiba das novas recompensas e ganhe pontos.', 'Ativar'),
      friendInviteCode: slide('Foi convidado por um amigo?', 'Pode introduzir aqui o código dele!', 'Introduzir código'),
      signup: slide('Registe-se e proteja a sua conta', 'Assim mantém a conta quando mudar de dispositivo.', 'Registar'),
      friendInvite: slide(
        'Convide amigos e ganhe pontos',
        'Fale da aplicação aos seus amigos e ganhe pontos por cada registo!',
        'Convidar',
      ),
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
    htmlToggle: { showMoreText: 'Afișează mai mult', showLessText: 'Afișează mai puțin' },
    featureSlider: {
      notification: slide('Activează notificările', 'Află despre noile recompense și câștigă puncte.', 'Activează'),
      friendInviteCode: slide('Te-a invitat un prieten?', 'Aici poți introduce codul lui!', 'Introdu codul'),
      signup: slide('Înregistrează-te și protejează-ți contul', 'Îl păstrezi și când schimbi dispozitivul.', 'Înregistrare'),
      friendInvite: slide(
        'Invită prieteni și primește puncte',
        'Spune-le prietenilor despre aplicație și primești puncte pentru fiecare înregistrare!',
        'Invită',
      ),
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
    htmlToggle: { showMoreText: 'Pokaži več', showLessText: 'Pokaži manj' },
    featureSlider: {
      notification: slide('Vklopite obvestila', 'Izvedite za nove nagrade in zbirajte točke.', 'Vklopi'),
      friendInviteCode: slide('Vas je povabil prijatelj?', 'Tukaj lahko vnesete njegovo kodo!', 'Vnesi kodo'),
      signup: slide('Registrirajte se in zavarujte svoj račun', 'Račun ostane vaš tudi na novi napravi.', 'Registracija'),
      friendInvite: slide(
        'Povabite prijatelje in prejmite točke',
        'Povejte prijateljem za aplikacijo in prejmite točke za vsako registracijo!',
        'Povabi',
      ),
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
    htmlToggle: { showMoreText: 'Prikaži više', showLessText: 'Prikaži manje' },
    featureSlider: {
      notification: slide('Uključite obaveštenja', 'Saznajte za nove nagrade i skupljajte poene.', 'Uključi'),
      friendInviteCode: slide('Pozvao vas je prijatelj?', 'Ovde možete uneti njegov kod!', 'Unesi kod'),
      signup: slide('Registrujte se i osigurajte svoj nalog', 'Nalog ostaje vaš i kada promenite uređaj.', 'Registracija'),
      friendInvite: slide(
        'Pozovite prijatelje i osvojite poene',
        'Recite prijateljima za aplikaciju i osvojite poene za svaku registraciju!',
        'Pozovi',
      ),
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
    htmlToggle: { showMoreText: 'Visa mer', showLessText: 'Visa mindre' },
    featureSlider: {
      notification: slide('Slå på aviseringar', 'Få veta om nya belöningar och samla poäng.', 'Slå på'),
      friendInviteCode: slide('Har en vän bjudit in dig?', 'Här kan du ange din väns kod!', 'Ange kod'),
      signup: slide('Registrera dig och skydda ditt konto', 'Då behåller du kontot även på en ny enhet.', 'Registrera dig'),
      friendInvite: slide(
        'Bjud in vänner och få poäng',
        'Berätta för dina vänner om appen och få poäng för varje registrering!',
        'Bjud in',
      ),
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
