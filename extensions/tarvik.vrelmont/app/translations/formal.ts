import type { SomeTexts } from 'brivola.i18n/app/texts'
import type { en } from './en'

/** German texts with "Sie", where `de` says "du". */
export const formal: SomeTexts<typeof en> = {
  emailVerification: {
    verificationNeededMessage:
      'Um diese Funktion zu nutzen, bestätigen Sie bitte zuerst Ihre E-Mail-Adresse. Wir schicken Ihnen jetzt eine Bestätigungsmail an die Adresse in Ihrem Konto.',
    verificationSentMessage:
      'Wir haben die Bestätigungsmail an Ihre E-Mail-Adresse ({{email}}) geschickt. Öffnen Sie bitte die Mail und klicken Sie auf den Link darin. Danach können Sie in der App wie gewohnt weitermachen.',
    verificationErrorMessage:
      'Leider konnten wir die Bestätigungsmail nicht an Ihre E-Mail-Adresse ({{email}}) schicken. Bitte versuchen Sie es später noch einmal.',
  },
  termsComponent: {
    tosNotAcceptedText: 'Bitte stimmen Sie zuerst den Teilnahmebedingungen zu',
  },
  featureSlider: {
    notification: {
      description: 'Erfahren Sie als Erstes von neuen Prämien und sammeln Sie {{pointNamePlural}}.',
    },
    friendInviteCode: {
      title: 'Hat Sie jemand eingeladen?',
      description: 'Geben Sie hier den Code ein, den Sie bekommen haben!',
    },
    signup: {
      title: 'Registrieren Sie sich und sichern Sie Ihr Konto',
      description: 'So behalten Sie Ihr Konto auch auf einem neuen Gerät.',
    },
    friendInvite: {
      title: 'Laden Sie Freunde und Familie ein und erhalten Sie {{pointNamePlural}}',
      description: 'Erzählen Sie Freunden und Familie von der App und erhalten Sie für jede Anmeldung {{pointNamePlural}}!',
    },
  },
}
