import type { SomeTexts } from 'brivola.i18n/app/texts'
import type { en } from './en'

/** Texts that are missing here are shown in the app's default language. */
export const further: Record<string, SomeTexts<typeof en>> = {
  cs: {
    errorMessages: {
      unverifiedEmail:
        'Zadaná e-mailová adresa je již registrována u jiného uživatelského účtu. Použijte prosím jinou e-mailovou adresu nebo se přihlaste ke stávajícímu účtu. Pokud ke stávajícímu účtu nemáte přístup, kontaktujte prosím podporu.',
    },
    loginFlow: {
      fraudAlertTitle: 'Na tomto zařízení jste si již vytvořili účet',
      fraudAlertMessage:
        'Na jednom zařízení smíte vytvořit nejvýše 1 účet. Přihlaste se prosím ke svému stávajícímu účtu. Možná jste použili jinou e-mailovou adresu.\n\nPokud přesto vytvoříte nový účet, mohou být vaše účty zablokovány',
      fraudAlertContinueButtonText: 'Přesto pokračovat',
      fraudAlertCloseButtonText: 'Přihlásit se',
      entryButtonTextPhoneNumber: 'Pokračovat s telefonním číslem',
      labels: {
        identifierEmail: 'E-mailová adresa',
        identifierPhoneNumber: 'Telefonní číslo',
      },
      placeholders: {
        identifierEmail: 'E-mailová adresa',
        identifierPhoneNumber: 'Telefonní číslo',
      },
      accessibilityStatementLinkText: 'Prohlášení o přístupnosti',
    },
    deviceLogin: {
      consentScreen: {
        accessibilityLinkText: 'Zobrazit prohlášení o přístupnosti',
      },
    },
    accessibility: {
      profileImageLabel: 'Profilový obrázek',
    },
    profileHeader: {
      accessibility: {
        editProfilePictureButtonLabel: 'Změnit profilový obrázek',
      },
    },
  },
  es: {
    errorMessages: {
      unverifiedEmail:
        'La dirección de correo electrónico indicada ya está registrada con otra cuenta de usuario. Utiliza otra dirección de correo electrónico o inicia sesión con la cuenta existente. Si no tienes acceso a la cuenta existente, ponte en contacto con el servicio de asistencia.',
    },
    loginFlow: {
      fraudAlertTitle: 'Ya has creado una cuenta en este dispositivo',
      fraudAlertMessage:
        'Solo puedes crear 1 cuenta como máximo por dispositivo. Inicia sesión con tu cuenta existente. Es posible que hayas utilizado otra dirección de correo electrónico.\n\nSi aun así creas una cuenta nueva, tus cuentas podrían ser bloqueadas',
      fraudAlertContinueButtonText: 'Continuar de todos modos',
      fraudAlertCloseButtonText: 'Iniciar sesión',
      entryButtonTextPhoneNumber: 'Continuar con número de teléfono',
      labels: {
        identifierEmail: 'Correo electrónico',
        identifierPhoneNumber: 'Número de teléfono',
      },
      placeholders: {
        identifierEmail: 'Correo electrónico',
        identifierPhoneNumber: 'Número de teléfono',
      },
      accessibilityStatementLinkText: 'Declaración de accesibilidad',
    },
    deviceLogin: {
      consentScreen: {
        accessibilityLinkText: 'Ver la declaración de accesibilidad',
      },
    },
    accessibility: {
      profileImageLabel: 'Imagen de perfil',
    },
    profileHeader: {
      accessibility: {
        editProfilePictureButtonLabel: 'Cambiar la imagen de perfil',
      },
    },
  },
  fr: {
    errorMessages: {
      unverifiedEmail:
        "L'adresse e-mail indiquée est déjà enregistrée avec un autre compte utilisateur. Veuillez utiliser une autre adresse e-mail ou vous connecter avec le compte existant. Si vous n'avez pas accès au compte existant, veuillez contacter le support.",
    },
    loginFlow: {
      fraudAlertTitle: 'Vous avez déjà créé un compte sur cet appareil',
      fraudAlertMessage:
        "Vous ne pouvez créer qu'un seul compte par appareil. Veuillez vous connecter avec votre compte existant. Vous avez peut-être utilisé une autre adresse e-mail.\n\nSi vous créez tout de même un nouveau compte, vos comptes risquent d'être bloqués",
      fraudAlertContinueButtonText: 'Continuer quand même',
      fraudAlertCloseButtonText: 'Se connecter',
      entryButtonTextPhoneNumber: 'Continuer avec le numéro de téléphone',
      labels: {
        identifierEmail: 'Adresse e-mail',
        identifierPhoneNumber: 'Numéro de téléphone',
      },
      placeholders: {
        identifierEmail: 'Adresse e-mail',
        identifierPhoneNumber: 'Numéro de téléphone',
      },
      accessibilityStatementLinkText: "Déclaration d'accessibilité",
    },
    deviceLogin: {
      consentScreen: {
        accessibilityLinkText: "Voir la déclaration d'accessibilité",
      },
    },
    accessibility: {
      profileImageLabel: 'Photo de profil',
    },
    profileHeader: {
      accessibility: {
        editProfilePictureButtonLabel: 'Modifier la photo de profil',
      },
    },
  },
  hr: {
    errorMessages: {
      unverifiedEmail:
        'Navedena adresa e-pošte već je registrirana s drugim korisničkim računom. Upotrijebite drugu adresu e-pošte ili se prijavite postojećim računom. Ako nemate pristup postojećem računu, obratite se podršci.',
    },
    loginFlow: {
      fraudAlertTitle: 'Na ovom uređaju već ste izradili račun',
      fraudAlertMessage:
        'Dopušteno je izraditi najviše 1 račun po uređaju. Prijavite se svojim postojećim računom. Možda ste upotrijebili drugu adresu e-pošte.\n\nAko ipak izradite novi račun, vaši računi mogu biti blokirani',
      fraudAlertContinueButtonText: 'Svejedno nastavi',
      fraudAlertCloseButtonText: 'Prijava',
      entryButtonTextPhoneNumber: 'Nastavi s telefonskim brojem',
      labels: {
        identifierEmail: 'Adresa e-pošte',
        identifierPhoneNumber: 'Telefonski broj',
      },
      placeholders: {
        identifierEmail: 'Adresa e-pošte',
        identifierPhoneNumber: 'Telefonski broj',
      },
      accessibilityStatementLinkText: 'Izjava o pristupačnosti',
    },
    deviceLogin: {
      consentScreen: {
        accessibilityLinkText: 'Prikaži izjavu o pristupačnosti',
      },
    },
    accessibility: {
      profileImageLabel: 'Profilna slika',
    },
    profileHeader: {
      accessibility: {
        editProfilePictureButtonLabel: 'Promijeni profilnu sliku',
      },
    },
  },
  hu: {
    errorMessages: {
      unverifiedEmail:
        'A megadott e-mail-cím már egy másik felhasználói fiókhoz van regisztrálva. Kérjük, használjon másik e-mail-címet, vagy jelentkezzen be a meglévő fiókkal. Ha nem fér hozzá a meglévő fiókhoz, forduljon az ügyfélszolgálathoz.',
    },
    loginFlow: {
      fraudAlertTitle: 'Ezen az eszközön már létrehozott egy fiókot',
      fraudAlertMessage:
        'Eszközönként legfeljebb 1 fiókot hozhat létre. Kérjük, jelentkezzen be a meglévő fiókjával. Lehet, hogy másik e-mail-címet használt.\n\nHa mégis új fiókot hoz létre, fiókjait letilthatjuk',
      fraudAlertContinueButtonText: 'Folytatás mindenképp',
      fraudAlertCloseButtonText: 'Bejelentkezés',
      entryButtonTextPhoneNumber: 'Folytatás telefonszámmal',
      labels: {
        identifierEmail: 'E-mail-cím',
        identifierPhoneNumber: 'Telefonszám',
      },
      placeholders: {
        identifierEmail: 'E-mail-cím',
        identifierPhoneNumber: 'Telefonszám',
      },
      accessibilityStatementLinkText: 'Akadálymentesítési nyilatkozat',
    },
    deviceLogin: {
      consentScreen: {
        accessibilityLinkText: 'Akadálymentesítési nyilatkozat megtekintése',
      },
    },
    accessibility: {
      profileImageLabel: 'Profilkép',
    },
    profileHeader: {
      accessibility: {
        editProfilePictureButtonLabel: 'Profilkép módosítása',
      },
    },
  },
  it: {
    errorMessages: {
      unverifiedEmail:
        "L'indirizzo e-mail indicato è già registrato con un altro account utente. Usa un altro indirizzo e-mail o accedi con l'account esistente. Se non hai accesso all'account esistente, contatta l'assistenza.",
    },
    loginFlow: {
      fraudAlertTitle: 'Hai già creato un account su questo dispositivo',
      fraudAlertMessage:
        'Puoi creare al massimo 1 account per dispositivo. Accedi con il tuo account esistente. Forse hai usato un altro indirizzo e-mail.\n\nSe crei comunque un nuovo account, i tuoi account potrebbero essere bloccati',
      fraudAlertContinueButtonText: 'Continua comunque',
      fraudAlertCloseButtonText: 'Accedi',
      entryButtonTextPhoneNumber: 'Continua con il numero di telefono',
      labels: {
        identifierEmail: 'Indirizzo e-mail',
        identifierPhoneNumber: 'Numero di telefono',
      },
      placeholders: {
        identifierEmail: 'Indirizzo e-mail',
        identifierPhoneNumber: 'Numero di telefono',
      },
      accessibilityStatementLinkText: 'Dichiarazione di accessibilità',
    },
    deviceLogin: {
      consentScreen: {
        accessibilityLinkText: 'Visualizza la dichiarazione di accessibilità',
      },
    },
    accessibility: {
      profileImageLabel: 'Immagine del profilo',
    },
    profileHeader: {
      accessibility: {
        editProfilePictureButtonLabel: "Cambia l'immagine del profilo",
      },
    },
  },
  nl: {
    errorMessages: {
      unverifiedEmail:
        'Het opgegeven e-mailadres is al geregistreerd bij een ander gebruikersaccount. Gebruik een ander e-mailadres of log in met het bestaande account. Neem contact op met de klantenservice als je geen toegang hebt tot het bestaande account.',
    },
    loginFlow: {
      fraudAlertTitle: 'Je hebt op dit apparaat al een account aangemaakt',
      fraudAlertMessage:
        'Je mag maximaal 1 account per apparaat aanmaken. Log in met je bestaande account. Misschien heb je een ander e-mailadres gebruikt.\n\nAls je toch een nieuw account aanmaakt, kunnen je accounts worden geblokkeerd',
      fraudAlertContinueButtonText: 'Toch doorgaan',
      fraudAlertCloseButtonText: 'Inloggen',
      entryButtonTextPhoneNumber: 'Doorgaan met telefoonnummer',
      labels: {
        identifierEmail: 'E-mailadres',
        identifierPhoneNumber: 'Telefoonnummer',
      },
      placeholders: {
        identifierEmail: 'E-mailadres',
        identifierPhoneNumber: 'Telefoonnummer',
      },
      accessibilityStatementLinkText: 'Toegankelijkheidsverklaring',
    },
    deviceLogin: {
      consentScreen: {
        accessibilityLinkText: 'Toegankelijkheidsverklaring bekijken',
      },
    },
    accessibility: {
      profileImageLabel: 'Profielfoto',
    },
    profileHeader: {
      accessibility: {
        editProfilePictureButtonLabel: 'Profielfoto wijzigen',
      },
    },
  },
  pl: {
    errorMessages: {
      unverifiedEmail:
        'Podany adres e-mail jest już zarejestrowany na innym koncie użytkownika. Użyj innego adresu e-mail lub zaloguj się na istniejące konto. Jeśli nie masz dostępu do istniejącego konta, skontaktuj się z pomocą techniczną.',
    },
    loginFlow: {
      fraudAlertTitle: 'Na tym urządzeniu utworzono już konto',
      fraudAlertMessage:
        'Na jednym urządzeniu można utworzyć maksymalnie 1 konto. Zaloguj się na swoje istniejące konto. Być może użyto innego adresu e-mail.\n\nJeśli mimo to utworzysz nowe konto, Twoje konta mogą zostać zablokowane',
      fraudAlertContinueButtonText: 'Kontynuuj mimo to',
      fraudAlertCloseButtonText: 'Zaloguj się',
      entryButtonTextPhoneNumber: 'Kontynuuj z numerem telefonu',
      labels: {
        identifierEmail: 'Adres e-mail',
        identifierPhoneNumber: 'Numer telefonu',
      },
      placeholders: {
        identifierEmail: 'Adres e-mail',
        identifierPhoneNumber: 'Numer telefonu',
      },
      accessibilityStatementLinkText: 'Deklaracja dostępności',
    },
    deviceLogin: {
      consentScreen: {
        accessibilityLinkText: 'Zobacz deklarację dostępności',
      },
    },
    accessibility: {
      profileImageLabel: 'Zdjęcie profilowe',
    },
    profileHeader: {
      accessibility: {
        editProfilePictureButtonLabel: 'Zmień zdjęcie profilowe',
      },
    },
  },
  pt: {
    errorMessages: {
      unverifiedEmail:
        'O endereço de e-mail indicado já está registado noutra conta de utilizador. Utilize outro endereço de e-mail ou inicie sessão com a conta existente. Se não tiver acesso à conta existente, contacte o apoio ao cliente.',
    },
    loginFlow: {
      fraudAlertTitle: 'Já criou uma conta neste dispositivo',
      fraudAlertMessage:
        'Só pode criar, no máximo, 1 conta por dispositivo. Inicie sessão com a sua conta existente. Talvez tenha utilizado outro endereço de e-mail.\n\nSe, ainda assim, criar uma nova conta, as suas contas poderão ser bloqueadas',
      fraudAlertContinueButtonText: 'Continuar mesmo assim',
      fraudAlertCloseButtonText: 'Iniciar sessão',
      entryButtonTextPhoneNumber: 'Continuar com o número de telefone',
      labels: {
        identifierEmail: 'Endereço de e-mail',
        identifierPhoneNumber: 'Número de telefone',
      },
      placeholders: {
        identifierEmail: 'Endereço de e-mail',
        identifierPhoneNumber: 'Número de telefone',
      },
      accessibilityStatementLinkText: 'Declaração de acessibilidade',
    },
    deviceLogin: {
      consentScreen: {
        accessibilityLinkText: 'Ver a declaração de acessibilidade',
      },
    },
    accessibility: {
      profileImageLabel: 'Imagem de perfil',
    },
    profileHeader: {
      accessibility: {
        editProfilePictureButtonLabel: 'Alterar a imagem de perfil',
      },
    },
  },
  ro: {
    errorMessages: {
      unverifiedEmail:
        'Adresa de e-mail indicată este deja înregistrată la un alt cont de utilizator. Folosește o altă adresă de e-mail sau conectează-te cu contul existent. Dacă nu ai acces la contul existent, contactează serviciul de asistență.',
    },
    loginFlow: {
      fraudAlertTitle: 'Ai creat deja un cont pe acest dispozitiv',
      fraudAlertMessage:
        'Poți crea cel mult 1 cont pe dispozitiv. Conectează-te cu contul tău existent. Poate ai folosit o altă adresă de e-mail.\n\nDacă totuși creezi un cont nou, conturile tale pot fi blocate',
      fraudAlertContinueButtonText: 'Continuă oricum',
      fraudAlertCloseButtonText: 'Conectare',
      entryButtonTextPhoneNumber: 'Continuă cu numărul de telefon',
      labels: {
        identifierEmail: 'Adresă de e-mail',
        identifierPhoneNumber: 'Număr de telefon',
      },
      placeholders: {
        identifierEmail: 'Adresă de e-mail',
        identifierPhoneNumber: 'Număr de telefon',
      },
      accessibilityStatementLinkText: 'Declarație de accesibilitate',
    },
    deviceLogin: {
      consentScreen: {
        accessibilityLinkText: 'Vezi declarația de accesibilitate',
      },
    },
    accessibility: {
      profileImageLabel: 'Imagine de profil',
    },
    profileHeader: {
      accessibility: {
        editProfilePictureButtonLabel: 'Schimbă imaginea de profil',
      },
    },
  },
  sl: {
    errorMessages: {
      unverifiedEmail:
        'Navedeni e-poštni naslov je že registriran z drugim uporabniškim računom. Uporabite drug e-poštni naslov ali se prijavite z obstoječim računom. Če nimate dostopa do obstoječega računa, se obrnite na podporo.',
    },
    loginFlow: {
      fraudAlertTitle: 'V tej napravi ste že ustvarili račun',
      fraudAlertMessage:
        'Na napravo lahko ustvarite največ 1 račun. Prijavite se s svojim obstoječim računom. Morda ste uporabili drug e-poštni naslov.\n\nČe kljub temu ustvarite nov račun, so lahko vaši računi blokirani',
      fraudAlertContinueButtonText: 'Vseeno nadaljuj',
      fraudAlertCloseButtonText: 'Prijava',
      entryButtonTextPhoneNumber: 'Nadaljuj s telefonsko številko',
      labels: {
        identifierEmail: 'E-poštni naslov',
        identifierPhoneNumber: 'Telefonska številka',
      },
      placeholders: {
        identifierEmail: 'E-poštni naslov',
        identifierPhoneNumber: 'Telefonska številka',
      },
      accessibilityStatementLinkText: 'Izjava o dostopnosti',
    },
    deviceLogin: {
      consentScreen: {
        accessibilityLinkText: 'Prikaži izjavo o dostopnosti',
      },
    },
    accessibility: {
      profileImageLabel: 'Profilna slika',
    },
    profileHeader: {
      accessibility: {
        editProfilePictureButtonLabel: 'Spremeni profilno sliko',
      },
    },
  },
  sr: {
    errorMessages: {
      unverifiedEmail:
        'Navedena adresa e-pošte je već registrovana sa drugim korisničkim nalogom. Upotrebite drugu adresu e-pošte ili se prijavite postojećim nalogom. Ako nemate pristup postojećem nalogu, obratite se podršci.',
    },
    loginFlow: {
      fraudAlertTitle: 'Na ovom uređaju ste već napravili nalog',
      fraudAlertMessage:
        'Dozvoljeno je napraviti najviše 1 nalog po uređaju. Prijavite se svojim postojećim nalogom. Možda ste upotrebili drugu adresu e-pošte.\n\nAko ipak napravite novi nalog, vaši nalozi mogu biti blokirani',
      fraudAlertContinueButtonText: 'Ipak nastavi',
      fraudAlertCloseButtonText: 'Prijava',
      entryButtonTextPhoneNumber: 'Nastavi sa brojem telefona',
      labels: {
        identifierEmail: 'Adresa e-pošte',
        identifierPhoneNumber: 'Broj telefona',
      },
      placeholders: {
        identifierEmail: 'Adresa e-pošte',
        identifierPhoneNumber: 'Broj telefona',
      },
      accessibilityStatementLinkText: 'Izjava o pristupačnosti',
    },
    deviceLogin: {
      consentScreen: {
        accessibilityLinkText: 'Prikaži izjavu o pristupačnosti',
      },
    },
    accessibility: {
      profileImageLabel: 'Profilna slika',
    },
    profileHeader: {
      accessibility: {
        editProfilePictureButtonLabel: 'Promeni profilnu sliku',
      },
    },
  },
  sv: {
    errorMessages: {
      unverifiedEmail:
        'Den angivna e-postadressen är redan registrerad på ett annat användarkonto. Använd en annan e-postadress eller logga in med det befintliga kontot. Kontakta supporten om du inte har tillgång till det befintliga kontot.',
    },
    loginFlow: {
      fraudAlertTitle: 'Du har redan skapat ett konto på den här enheten',
      fraudAlertMessage:
        'Du får skapa högst 1 konto per enhet. Logga in med ditt befintliga konto. Du kanske har använt en annan e-postadress.\n\nOm du ändå skapar ett nytt konto kan dina konton spärras',
      fraudAlertContinueButtonText: 'Fortsätt ändå',
      fraudAlertCloseButtonText: 'Logga in',
      entryButtonTextPhoneNumber: 'Fortsätt med telefonnummer',
      labels: {
        identifierEmail: 'E-postadress',
        identifierPhoneNumber: 'Telefonnummer',
      },
      placeholders: {
        identifierEmail: 'E-postadress',
        identifierPhoneNumber: 'Telefonnummer',
      },
      accessibilityStatementLinkText: 'Tillgänglighetsredogörelse',
    },
    deviceLogin: {
      consentScreen: {
        accessibilityLinkText: 'Visa tillgänglighetsredogörelsen',
      },
    },
    accessibility: {
      profileImageLabel: 'Profilbild',
    },
    profileHeader: {
      accessibility: {
        editProfilePictureButtonLabel: 'Ändra profilbild',
      },
    },
  },
  sk: {
    errorMessages: {
      unverifiedEmail:
        'Zadaná e-mailová adresa je už zaregistrovaná s iným používateľským účtom. Použite prosím inú e-mailovú adresu alebo sa prihláste existujúcim účtom. Ak nemáte prístup k existujúcemu účtu, kontaktujte prosím podporu.',
    },
  },
}
