const centred = { textAlign: 'center', marginHorizontal: 24 }
const title = { ...centred, fontSize: 22, lineHeight: 28, fontWeight: 'bold', marginBottom: 8 }
const frame = { marginHorizontal: 38, borderBottomWidth: 1, borderBottomColor: '#8a7f66' }

const button = (text: object, more: object) => [
  { type: 'button', text, ...more },
  { type: 'gutter', height: 12 },
]
const heading = (text: object, explanation: object) => [
  { type: 'gutter', height: 32 },
  { type: 'text', value: text, props: { style: title } },
  { type: 'text', value: explanation, props: { style: centred } },
  { type: 'gutter', height: 24 },
]

/** A login with a plastic card, as a client might configure it. Card 77001122 with the birthday 17.05.1990 belongs to mila. */
export const cardLogin = {
  auth: {
    // Many of these customers have neither an email address nor a phone number.
    user_verification_field_required: false,
    authenticators: [{ name: 'dorva-cards' }],
    custom_authentication_screen: {
      render_intro: false,
      components: [
        ...heading(
          { de: 'Willkommen bei Dorva', en: 'Welcome to Dorva' },
          { de: 'Melde dich mit deiner Kundenkarte an.', en: 'Sign in with your customer card.' },
        ),
        {
          type: 'input',
          'state-key': 'login',
          value: 'card_number',
          placeholder: { de: 'Kartennummer', en: 'Card number' },
          'keyboard-type': 'number-pad',
          'auto-capitalize': 'none',
          materialDesign: true,
          testID: 'cardLogin.number',
          style: frame,
        },
        { type: 'gutter', height: 12 },
        {
          type: 'date-picker',
          'state-key': 'login',
          value: 'birthday',
          placeholder: { de: 'Geburtsdatum', en: 'Date of birth' },
          testID: 'cardLogin.birthday',
          dateTouchBodyStyle: { width: 'auto', ...frame },
          dateInputStyle: { paddingHorizontal: 0 },
        },
        { type: 'gutter', height: 24 },
        ...button({ de: 'Anmelden', en: 'Sign in' }, { action: 'login', testID: 'cardLogin.submit' }),
        {
          type: 'divider',
          text: { de: 'oder', en: 'or' },
          dividerStyle: { marginHorizontal: 0 },
        },
        { type: 'gutter', height: 12 },
        {
          type: 'button',
          action: 'firebase-phone-auth-new',
          text: { de: 'Mit SMS anmelden', en: 'Sign in with SMS' },
          iconName: 'sms_login',
        },
        { type: 'gutter', height: 30 },
        { type: 'google-sign-in' },
        { type: 'facebook-login' },
        { type: 'license', style: { marginTop: 20 } },
      ],
      screens: { USER_DOES_NOT_EXIST: 'unknownCustomer' },
      alerts: {
        CARD_BLOCKED: {
          actions: [{ text: { de: 'Hilfe', en: 'Help' }, url: '/pages/landing.html' }, { text: 'OK' }],
        },
      },
    },
    custom_authentication_screens: {
      unknownCustomer: {
        render_intro: false,
        components: [
          ...heading(
            { de: 'Karte nicht gefunden', en: 'Card not found' },
            {
              de: 'Hast du schon eine Karte? Dann prüfe bitte alle Angaben: Eine neue beginnt ohne deine Sterne.',
              en: 'Do you already have a card? Then please check all details: a new one starts without your Stars.',
            },
          ),
          // Comes first: after a typing mistake, a new card would cost customers their points.
          ...button(
            { de: 'Angaben ändern', en: 'Change the details' },
            { action: 'login-reset', skipDisable: true, testID: 'cardLogin.back' },
          ),
          ...button(
            { de: 'Neue Karte holen', en: 'Get a new card' },
            { action: 'login-finish', excludedFields: ['birthday'], skipDisable: true, testID: 'cardLogin.register' },
          ),
        ],
      },
    },
  },
}

export const noCardLogin = {
  auth: {
    user_verification_field_required: true,
    authenticators: null,
    custom_authentication_screen: null,
    custom_authentication_screens: null,
    login_screen_name: null,
  },
}
