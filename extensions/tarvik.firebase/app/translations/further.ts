export const further = {
  cs: {
    deferredLinking: {
      modalTitle: 'Vítejte',
      modalMessage:
        'Zdá se, že jste aplikaci našli díky pozvánce od přítele nebo odkazu.\n\nKód pozvánky jednoduše vložte tlačítkem "Vložit".',
    },
  },
  fr: {
    deferredLinking: {
      modalTitle: 'Bienvenue',
      modalMessage:
        'Il semble que vous ayez trouvé l’application grâce à une invitation ou à un lien.\n\nCollez simplement le code d’invitation avec le bouton "Coller".',
    },
  },
  hr: {
    deferredLinking: {
      modalTitle: 'Dobrodošli',
      modalMessage:
        'Čini se da ste aplikaciju pronašli putem pozivnice prijatelja ili poveznice.\n\nKod pozivnice jednostavno zalijepite tipkom "Zalijepi".',
    },
  },
  hu: {
    deferredLinking: {
      modalTitle: 'Üdvözöljük',
      modalMessage:
        'Úgy tűnik, egy meghívó vagy egy hivatkozás vezetett az alkalmazáshoz.\n\nIllessze be a meghívókódot a "Beillesztés" gombbal.',
    },
  },
  it: {
    deferredLinking: {
      modalTitle: 'Ti diamo il benvenuto',
      modalMessage:
        'Sembra che tu abbia trovato l’app tramite l’invito di un amico o un link.\n\nIncolla il codice d’invito con il pulsante "Incolla".',
    },
  },
  nl: {
    deferredLinking: {
      modalTitle: 'Welkom',
      modalMessage:
        'Het lijkt erop dat je de app via een uitnodiging of een link hebt gevonden.\n\nPlak de uitnodigingscode met de knop "Plak".',
    },
  },
  pl: {
    deferredLinking: {
      modalTitle: 'Witamy',
      modalMessage:
        'Wygląda na to, że do aplikacji sprowadziło cię zaproszenie lub link.\n\nWklej kod zaproszenia przyciskiem "Wklej".',
    },
  },
  pt: {
    deferredLinking: {
      modalTitle: 'Boas-vindas',
      modalMessage:
        'Parece que encontrou a aplicação através de um convite ou de um link.\n\nCole o código do convite com o botão "Colar".',
    },
  },
  ro: {
    deferredLinking: {
      modalTitle: 'Bun venit',
      modalMessage:
        'Se pare că ai găsit aplicația printr-o invitație sau un link.\n\nLipește codul invitației cu butonul "Lipește".',
    },
  },
  sl: {
    deferredLinking: {
      modalTitle: 'Dobrodošli',
      modalMessage:
        'Videti je, da ste aplikacijo našli prek povabila prijatelja ali povezave.\n\nKodo povabila preprosto prilepite z gumbom "Prilepi".',
    },
  },
  sr: {
    deferredLinking: {
      modalTitle: 'Dobrodošli',
      modalMessage:
        'Izgleda da ste aplikaciju pronašli preko pozivnice ili linka.\n\nKod pozivnice jednostavno nalepite dugmetom "Nalepi".',
    },
  },
  sv: {
    deferredLinking: {
      modalTitle: 'Välkommen',
      modalMessage:
        'Det verkar som att du hittade appen via en inbjudan eller en länk.\n\nKlistra in inbjudningskoden med knappen "Klistra in".',
    },
  },
}
