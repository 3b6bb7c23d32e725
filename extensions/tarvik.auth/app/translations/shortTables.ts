/** The texts that exist in every language; the app's default language serves for all others. */
export interface ShortTable {
  /**
   * Despite the key's name, the tables here fill this with a text saying that the address is
   * already registered to another account. It offers three ways out: use another address, log in
   * to the existing account, or contact support. A new translation has to carry all of that, not a
   * request to verify an address.
   */
  errorMessages: { unverifiedEmail: string }
  /**
   * Everything below is flat text except labels and placeholders, which are nested by identifier.
   * The four fraudAlert strings belong to one alert and are worded to be read together, so change
   * them as a set.
   */
  loginFlow: {
    /**
     * States the finding as a full sentence, that an account was already created on this device.
     * The message below builds on it and does not repeat it.
     */
    fraudAlertTitle: string
    /**
     * One string holding two paragraphs separated by \n\n: first the limit of 1 account per device
     * with the advice to log in, then the warning that accounts may be blocked. Whatever shows it
     * must keep line breaks, or the warning runs into the advice.
     */
    fraudAlertMessage: string
    /**
     * The choice to go on despite the warning, so the wording means "continue anyway" rather than
     * a plain "continue", as in the French 'Continuer quand même'.
     */
    fraudAlertContinueButtonText: string
    /**
     * Filled from words.login, so the button that closes the alert reads as logging in, for
     * example 'Inloggen' in Dutch. That matches the message, which asks the user to log in with
     * the existing account.
     */
    fraudAlertCloseButtonText: string
    /**
     * A complete phrase and not a verb joined to the phone label, because the noun can change its
     * form inside the phrase. Czech has 'Telefonní číslo' as the label but 'Pokračovat s
     * telefonním číslem' here.
     */
    entryButtonTextPhoneNumber: string
    /**
     * Keyed by identifier kind, with the same two keys as placeholders, so one key finds both
     * texts of a field.
     */
    labels: { identifierEmail: string; identifierPhoneNumber: string }
    /**
     * Same shape as labels, which is what lets table assign one object to both. A key added to
     * only one of the two would stop that shared object from describing both exactly.
     */
    placeholders: { identifierEmail: string; identifierPhoneNumber: string }
    /**
     * Names the statement itself, as a noun phrase. The link on the consent screen has its own
     * wording, so the two are translated separately.
     */
    accessibilityStatementLinkText: string
  }
  /**
   * Worded as an action, "view the accessibility statement", unlike the login flow's link. In
   * Hungarian the two are 'Akadálymentesítési nyilatkozat megtekintése' and 'Akadálymentesítési
   * nyilatkozat'.
   */
  deviceLogin: { consentScreen: { accessibilityLinkText: string } }
  /**
   * Describes the picture itself, so it is a noun such as 'Profilbild' and not an instruction.
   */
  accessibility: { profileImageLabel: string }
  /**
   * Describes what the button does, so it is a verb phrase such as 'Ändra profilbild', in contrast
   * to the label of the picture above.
   */
  profileHeader: { accessibility: { editProfilePictureButtonLabel: string } }
}

/**
 * The flat input a translator fills in for one language. Its 12 strings cover the 14 texts of
 * ShortTable, because email and phone are each used twice. No field is optional, so a language
 * passed to table with a string left out does not compile. An empty string would still pass, since
 * only the type is checked.
 */
interface Words {
  /**
   * Goes unchanged to errorMessages.unverifiedEmail. It is the one text that every entry of
   * shortTables has, including sk.
   */
  unverifiedEmail: string
  /**
   * Title, message and continue text share the fraud prefix here; the alert's fourth text comes
   * from login.
   */
  fraudTitle: string
  /**
   * Keep the \n\n between the two paragraphs when translating. It is part of the string, and table
   * adds no separator of its own.
   */
  fraudMessage: string
  fraudContinue: string
  /**
   * Ends up in fraudAlertCloseButtonText and nowhere else in the table. Editing it changes that
   * alert button, not a general login caption.
   */
  login: string
  /**
   * Write the whole phrase, with the noun in the form the sentence needs; phone is not inserted
   * into it.
   */
  continueWithPhone: string
  /**
   * Serves as both label and placeholder of the email field, so it has to read well in either
   * place.
   */
  email: string
  /**
   * Used twice in the same way as email, for the phone number field.
   */
  phone: string
  accessibilityStatement: string
  /**
   * Must stand alone as a link text. It is not derived from accessibilityStatement, since the
   * added verb may change the noun: Polish turns 'Deklaracja dostępności' into 'Zobacz deklarację
   * dostępności'.
   */
  viewAccessibilityStatement: string
  profileImage: string
  /**
   * Like the view text, a full phrase of its own: Croatian 'Profilna slika' becomes 'Promijeni
   * profilnu sliku'.
   */
  changeProfileImage: string
}

/** Labels and placeholders of the two identifiers say the same. */
const table = (words: Words): ShortTable => {
  // Built once per call and then referenced from both places, so labels and placeholders of a
  // language are the same object. For es both give 'Correo electrónico' for the email. Writing to
  // one at runtime would change the other too; texts that should differ need two objects and
  // further fields in Words.
  const identifiers = { identifierEmail: words.email, identifierPhoneNumber: words.phone }
  // Spreads the flat words over the nested keys without altering any string. The declared return
  // type makes the compiler check this mapping, so a key added to ShortTable has to be filled
  // here, which in turn usually means a new field in Words and a string in each table call below.
  return {
    errorMessages: { unverifiedEmail: words.unverifiedEmail },
    loginFlow: {
      fraudAlertTitle: words.fraudTitle,
      fraudAlertMessage: words.fraudMessage,
      fraudAlertContinueButtonText: words.fraudContinue,
      fraudAlertCloseButtonText: words.login,
      entryButtonTextPhoneNumber: words.continueWithPhone,
      labels: identifiers,
      placeholders: identifiers,
      accessibilityStatementLinkText: words.accessibilityStatement,
    },
    deviceLogin: { consentScreen: { accessibilityLinkText: words.viewAccessibilityStatement } },
    accessibility: { profileImageLabel: words.profileImage },
    profileHeader: { accessibility: { editProfilePictureButtonLabel: words.changeProfileImage } },
  }
}

/**
 * Keyed by language code and built once when the module loads. Thirteen languages go through
 * table; sk is a plain literal with errorMessages only. With no type annotation each entry keeps
 * its own inferred type, so code treating all entries alike can rely on
 * errorMessages.unverifiedEmail alone. There is no fallback here: an unlisted code gives
 * undefined. Forms of address differ by language, polite in French ('Veuillez') and familiar in
 * Spanish ('Utiliza'), so new strings should follow their neighbours. French and Italian texts
 * containing apostrophes use double quotes.
 */
export const shortTables = {
  cs: table({
    unverifiedEmail:
      'Zadaná e-mailová adresa je již registrována u jiného uživatelského účtu. Použijte prosím jinou e-mailovou adresu nebo se přihlaste ke stávajícímu účtu. Pokud ke stávajícímu účtu nemáte přístup, kontaktujte prosím podporu.',
    fraudTitle: 'Na tomto zařízení jste si již vytvořili účet',
    fraudMessage:
      'Na jednom zařízení smíte vytvořit nejvýše 1 účet. Přihlaste se prosím ke svému stávajícímu účtu. Možná jste použili jinou e-mailovou adresu.\n\nPokud přesto vytvoříte nový účet, mohou být vaše účty zablokovány',
    fraudContinue: 'Přesto pokračovat',
    login: 'Přihlásit se',
    continueWithPhone: 'Pokračovat s telefonním číslem',
    email: 'E-mailová adresa',
    phone: 'Telefonní číslo',
    accessibilityStatement: 'Prohlášení o přístupnosti',
    viewAccessibilityStatement: 'Zobrazit prohlášení o přístupnosti',
    profileImage: 'Profilový obrázek',
    changeProfileImage: 'Změnit profilový obrázek',
  }),
  es: table({
    unverifiedEmail:
      'La dirección de correo electrónico indicada ya está registrada con otra cuenta de usuario. Utiliza otra dirección de correo electrónico o inicia sesión con la cuenta existente. Si no tienes acceso a la cuenta existente, ponte en contacto con el servicio de asistencia.',
    fraudTitle: 'Ya has creado una cuenta en este dispositivo',
    fraudMessage:
      'Solo puedes crear 1 cuenta como máximo por dispositivo. Inicia sesión con tu cuenta existente. Es posible que hayas utilizado otra dirección de correo electrónico.\n\nSi aun así creas una cuenta nueva, tus cuentas podrían ser bloqueadas',
    fraudContinue: 'Continuar de todos modos',
    login: 'Iniciar sesión',
    continueWithPhone: 'Continuar con número de teléfono',
    email: 'Correo electrónico',
    phone: 'Número de teléfono',
    accessibilityStatement: 'Declaración de accesibilidad',
    viewAccessibilityStatement: 'Ver la declaración de accesibilidad',
    profileImage: 'Imagen de perfil',
    changeProfileImage: 'Cambiar la imagen de perfil',
  }),
  fr: table({
    unverifiedEmail:
      "L'adresse e-mail indiquée est déjà enregistrée avec un autre compte utilisateur. Veuillez utiliser une autre adresse e-mail ou vous connecter avec le compte existant. Si vous n'avez pas accès au compte existant, veuillez contacter le support.",
    fraudTitle: 'Vous avez déjà créé un compte sur cet appareil',
    fraudMessage:
      "Vous ne pouvez créer qu'un seul compte par appareil. Veuillez vous connecter avec votre compte existant. Vous avez peut-être utilisé une autre adresse e-mail.\n\nSi vous créez tout de même un nouveau compte, vos comptes risquent d'être bloqués",
    fraudContinue: 'Continuer quand même',
    login: 'Se connecter',
    continueWithPhone: 'Continuer avec le numéro de téléphone',
    email: 'Adresse e-mail',
    phone: 'Numéro de téléphone',
    accessibilityStatement: "Déclaration d'accessibilité",
    viewAccessibilityStatement: "Voir la déclaration d'accessibilité",
    profileImage: 'Photo de profil',
    changeProfileImage: 'Modifier la photo de profil',
  }),
  hr: table({
    unverifiedEmail:
      'Navedena adresa e-pošte već je registrirana s drugim korisničkim računom. Upotrijebite drugu adresu e-pošte ili se prijavite postojećim računom. Ako nemate pristup postojećem računu, obratite se podršci.',
    fraudTitle: 'Na ovom uređaju već ste izradili račun',
    fraudMessage:
      'Dopušteno je izraditi najviše 1 račun po uređaju. Prijavite se svojim postojećim računom. Možda ste upotrijebili drugu adresu e-pošte.\n\nAko ipak izradite novi račun, vaši računi mogu biti blokirani',
    fraudContinue: 'Svejedno nastavi',
    login: 'Prijava',
    continueWithPhone: 'Nastavi s telefonskim brojem',
    email: 'Adresa e-pošte',
    phone: 'Telefonski broj',
    accessibilityStatement: 'Izjava o pristupačnosti',
    viewAccessibilityStatement: 'Prikaži izjavu o pristupačnosti',
    profileImage: 'Profilna slika',
    changeProfileImage: 'Promijeni profilnu sliku',
  }),
  hu: table({
    unverifiedEmail:
      'A megadott e-mail-cím már egy másik felhasználói fiókhoz van regisztrálva. Kérjük, használjon másik e-mail-címet, vagy jelentkezzen be a meglévő fiókkal. Ha nem fér hozzá a meglévő fiókhoz, forduljon az ügyfélszolgálathoz.',
    fraudTitle: 'Ezen az eszközön már létrehozott egy fiókot',
    fraudMessage:
      'Eszközönként legfeljebb 1 fiókot hozhat létre. Kérjük, jelentkezzen be a meglévő fiókjával. Lehet, hogy másik e-mail-címet használt.\n\nHa mégis új fiókot hoz létre, fiókjait letilthatjuk',
    fraudContinue: 'Folytatás mindenképp',
    login: 'Bejelentkezés',
    continueWithPhone: 'Folytatás telefonszámmal',
    email: 'E-mail-cím',
    phone: 'Telefonszám',
    accessibilityStatement: 'Akadálymentesítési nyilatkozat',
    viewAccessibilityStatement: 'Akadálymentesítési nyilatkozat megtekintése',
    profileImage: 'Profilkép',
    changeProfileImage: 'Profilkép módosítása',
  }),
  it: table({
    unverifiedEmail:
      "L'indirizzo e-mail indicato è già registrato con un altro account utente. Usa un altro indirizzo e-mail o accedi con l'account esistente. Se non hai accesso all'account esistente, contatta l'assistenza.",
    fraudTitle: 'Hai già creato un account su questo dispositivo',
    fraudMessage:
      'Puoi creare al massimo 1 account per dispositivo. Accedi con il tuo account esistente. Forse hai usato un altro indirizzo e-mail.\n\nSe crei comunque un nuovo account, i tuoi account potrebbero essere bloccati',
    fraudContinue: 'Continua comunque',
    login: 'Accedi',
    continueWithPhone: 'Continua con il numero di telefono',
    email: 'Indirizzo e-mail',
    phone: 'Numero di telefono',
    accessibilityStatement: 'Dichiarazione di accessibilità',
    viewAccessibilityStatement: 'Visualizza la dichiarazione di accessibilità',
    profileImage: 'Immagine del profilo',
    changeProfileImage: "Cambia l'immagine del profilo",
  }),
  nl: table({
    unverifiedEmail:
      'Het opgegeven e-mailadres is al geregistreerd bij een ander gebruikersaccount. Gebruik een ander e-mailadres of log in met het bestaande account. Neem contact op met de klantenservice als je geen toegang hebt tot het bestaande account.',
    fraudTitle: 'Je hebt op dit apparaat al een account aangemaakt',
    fraudMessage:
      'Je mag maximaal 1 account per apparaat aanmaken. Log in met je bestaande account. Misschien heb je een ander e-mailadres gebruikt.\n\nAls je toch een nieuw account aanmaakt, kunnen je accounts worden geblokkeerd',
    fraudContinue: 'Toch doorgaan',
    login: 'Inloggen',
    continueWithPhone: 'Doorgaan met telefoonnummer',
    email: 'E-mailadres',
    phone: 'Telefoonnummer',
    accessibilityStatement: 'Toegankelijkheidsverklaring',
    viewAccessibilityStatement: 'Toegankelijkheidsverklaring bekijken',
    profileImage: 'Profielfoto',
    changeProfileImage: 'Profielfoto wijzigen',
  }),
  pl: table({
    unverifiedEmail:
      'Podany adres e-mail jest już zarejestrowany na innym koncie użytkownika. Użyj innego adresu e-mail lub zaloguj się na istniejące konto. Jeśli nie masz dostępu do istniejącego konta, skontaktuj się z pomocą techniczną.',
    fraudTitle: 'Na tym urządzeniu utworzono już konto',
    fraudMessage:
      'Na jednym urządzeniu można utworzyć maksymalnie 1 konto. Zaloguj się na swoje istniejące konto. Być może użyto innego adresu e-mail.\n\nJeśli mimo to utworzysz nowe konto, Twoje konta mogą zostać zablokowane',
    fraudContinue: 'Kontynuuj mimo to',
    login: 'Zaloguj się',
    continueWithPhone: 'Kontynuuj z numerem telefonu',
    email: 'Adres e-mail',
    phone: 'Numer telefonu',
    accessibilityStatement: 'Deklaracja dostępności',
    viewAccessibilityStatement: 'Zobacz deklarację dostępności',
    profileImage: 'Zdjęcie profilowe',
    changeProfileImage: 'Zmień zdjęcie profilowe',
  }),
  pt: table({
    unverifiedEmail:
      'O endereço de e-mail indicado já está registado noutra conta de utilizador. Utilize outro endereço de e-mail ou inicie sessão com a conta existente. Se não tiver acesso à conta existente, contacte o apoio ao cliente.',
    fraudTitle: 'Já criou uma conta neste dispositivo',
    fraudMessage:
      'Só pode criar, no máximo, 1 conta por dispositivo. Inicie sessão com a sua conta existente. Talvez tenha utilizado outro endereço de e-mail.\n\nSe, ainda assim, criar uma nova conta, as suas contas poderão ser bloqueadas',
    fraudContinue: 'Continuar mesmo assim',
    login: 'Iniciar sessão',
    continueWithPhone: 'Continuar com o número de telefone',
    email: 'Endereço de e-mail',
    phone: 'Número de telefone',
    accessibilityStatement: 'Declaração de acessibilidade',
    viewAccessibilityStatement: 'Ver a declaração de acessibilidade',
    profileImage: 'Imagem de perfil',
    changeProfileImage: 'Alterar a imagem de perfil',
  }),
  ro: table({
    unverifiedEmail:
      'Adresa de e-mail indicată este deja înregistrată la un alt cont de utilizator. Folosește o altă adresă de e-mail sau conectează-te cu contul existent. Dacă nu ai acces la contul existent, contactează serviciul de asistență.',
    fraudTitle: 'Ai creat deja un cont pe acest dispozitiv',
    fraudMessage:
      'Poți crea cel mult 1 cont pe dispozitiv. Conectează-te cu contul tău existent. Poate ai folosit o altă adresă de e-mail.\n\nDacă totuși creezi un cont nou, conturile tale pot fi blocate',
    fraudContinue: 'Continuă oricum',
    login: 'Conectare',
    continueWithPhone: 'Continuă cu numărul de telefon',
    email: 'Adresă de e-mail',
    phone: 'Număr de telefon',
    accessibilityStatement: 'Declarație de accesibilitate',
    viewAccessibilityStatement: 'Vezi declarația de accesibilitate',
    profileImage: 'Imagine de profil',
    changeProfileImage: 'Schimbă imaginea de profil',
  }),
  sl: table({
    unverifiedEmail:
      'Navedeni e-poštni naslov je že registriran z drugim uporabniškim računom. Uporabite drug e-poštni naslov ali se prijavite z obstoječim računom. Če nimate dostopa do obstoječega računa, se obrnite na podporo.',
    fraudTitle: 'V tej napravi ste že ustvarili račun',
    fraudMessage:
      'Na napravo lahko ustvarite največ 1 račun. Prijavite se s svojim obstoječim računom. Morda ste uporabili drug e-poštni naslov.\n\nČe kljub temu ustvarite nov račun, so lahko vaši računi blokirani',
    fraudContinue: 'Vseeno nadaljuj',
    login: 'Prijava',
    continueWithPhone: 'Nadaljuj s telefonsko številko',
    email: 'E-poštni naslov',
    phone: 'Telefonska številka',
    accessibilityStatement: 'Izjava o dostopnosti',
    viewAccessibilityStatement: 'Prikaži izjavo o dostopnosti',
    profileImage: 'Profilna slika',
    changeProfileImage: 'Spremeni profilno sliko',
  }),
  sr: table({
    unverifiedEmail:
      'Navedena adresa e-pošte je već registrovana sa drugim korisničkim nalogom. Upotrebite drugu adresu e-pošte ili se prijavite postojećim nalogom. Ako nemate pristup postojećem nalogu, obratite se podršci.',
    fraudTitle: 'Na ovom uređaju ste već napravili nalog',
    fraudMessage:
      'Dozvoljeno je napraviti najviše 1 nalog po uređaju. Prijavite se svojim postojećim nalogom. Možda ste upotrebili drugu adresu e-pošte.\n\nAko ipak napravite novi nalog, vaši nalozi mogu biti blokirani',
    fraudContinue: 'Ipak nastavi',
    login: 'Prijava',
    continueWithPhone: 'Nastavi sa brojem telefona',
    email: 'Adresa e-pošte',
    phone: 'Broj telefona',
    accessibilityStatement: 'Izjava o pristupačnosti',
    viewAccessibilityStatement: 'Prikaži izjavu o pristupačnosti',
    profileImage: 'Profilna slika',
    changeProfileImage: 'Promeni profilnu sliku',
  }),
  sv: table({
    unverifiedEmail:
      'Den angivna e-postadressen är redan registrerad på ett annat användarkonto. Använd en annan e-postadress eller logga in med det befintliga kontot. Kontakta supporten om du inte har tillgång till det befintliga kontot.',
    fraudTitle: 'Du har redan skapat ett konto på den här enheten',
    fraudMessage:
      'Du får skapa högst 1 konto per enhet. Logga in med ditt befintliga konto. Du kanske har använt en annan e-postadress.\n\nOm du ändå skapar ett nytt konto kan dina konton spärras',
    fraudContinue: 'Fortsätt ändå',
    login: 'Logga in',
    continueWithPhone: 'Fortsätt med telefonnummer',
    email: 'E-postadress',
    phone: 'Telefonnummer',
    accessibilityStatement: 'Tillgänglighetsredogörelse',
    viewAccessibilityStatement: 'Visa tillgänglighetsredogörelsen',
    profileImage: 'Profilbild',
    changeProfileImage: 'Ändra profilbild',
  }),
  sk: {
    errorMessages: {
      unverifiedEmail:
        'Zadaná e-mailová adresa je už zaregistrovaná s iným používateľským účtom. Použite prosím inú e-mailovú adresu alebo sa prihláste existujúcim účtom. Ak nemáte prístup k existujúcemu účtu, kontaktujte prosím podporu.',
    },
  },
}
