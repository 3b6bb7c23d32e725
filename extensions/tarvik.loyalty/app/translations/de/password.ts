import type { password as english } from '../en/password'

export const password: typeof english = {
  passwordChange: {
    errorTitle: 'Fehler',
    successTitle: 'Geschafft',
    changeSuccess: 'Dein Passwort wurde geändert!',
    setSuccess: 'Dein Passwort wurde festgelegt!',
    setPasswordFailed: 'Dein Passwort konnte leider nicht festgelegt werden.',
    oldPasswordWrong: 'Das alte Passwort stimmt nicht!',
    noEmptyFields: 'Bitte fülle alle Felder aus.',
    invalidPassword: 'Das neue Passwort muss mindestens 8 Zeichen lang sein.',
    passwordsNoMatch: 'Die neuen Passwörter stimmen nicht überein',
    placeholderoldPW: 'Altes Passwort',
    placeholdernewPW: 'Neues Passwort',
    placeholdernewPWRepeat: 'Neues Passwort wiederholen',
    screenTitle: '',
    setPasswordTitle: 'Passwort festlegen',
    setPasswordDescription:
      'Dein Konto ist mit {{loginProvider}} verbunden. Lege hier ein Passwort fest, damit du dich auch mit E-Mail und Passwort anmelden kannst.',
    noPasswordMessage: 'Du hast noch kein Passwort und kannst es deshalb nicht ändern.',
  },
}
