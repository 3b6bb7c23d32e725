import type { facebookPosting as english } from '../en/facebookPosting'

export const facebookPosting: typeof english = {
  facebookPostingTitle: {
    zero: 'Auf Facebook posten?',
    one: 'Noch mehr {{pointNamePlural}}?',
    other: 'Noch mehr {{pointNamePlural}}?',
  },
  facebookPostingText: {
    zero: 'Poste jetzt auf Facebook.',
    one: 'Poste jetzt auf Facebook und sammle {{count}} {{pointNameSingular}} extra.',
    other: 'Poste jetzt auf Facebook und sammle {{count}} {{pointNamePlural}} extra.',
  },
  facebookPostingTextShop: {
    zero: 'Poste deinen Check-in bei {{shop}} auf Facebook.',
    one: 'Poste deinen Check-in bei {{shop}} auf Facebook und sammle {{count}} {{pointNameSingular}} extra.',
    other: 'Poste deinen Check-in bei {{shop}} auf Facebook und sammle {{count}} {{pointNamePlural}} extra.',
  },
  doingFacebookPostingTitle: 'Wird auf Facebook gepostet …',
  doingFacebookPostingText: 'Bitte warten',
  sendFacebookPostButtonText: 'Auf Facebook posten',
  dontSendFacebookPostButtonText: 'Nicht jetzt',
  facebookPostingDoneTitle: 'Gratulation',
  facebookPostingDoneText: {
    zero: 'Dein Beitrag ist auf Facebook!',
    one: 'Du hast {{count}} {{pointNameSingular}} extra gesammelt!',
    other: 'Du hast {{count}} {{pointNamePlural}} extra gesammelt!',
  },
  facebookPostingDoneTextShop: {
    zero: 'Dein Check-in bei {{shop}} ist auf Facebook!',
    one: 'Dein Check-in bei {{shop}} ist auf Facebook. Du hast {{count}} {{pointNameSingular}} extra gesammelt!',
    other: 'Dein Check-in bei {{shop}} ist auf Facebook. Du hast {{count}} {{pointNamePlural}} extra gesammelt!',
  },
  continueAfterSuccessfullFacebookPosting: 'Fertig',
  unsuccessfullFacebookPostingAlertTitle: 'Hinweis',
  unsuccessfullFacebookPostingAlertText: 'Auf Facebook kann gerade leider nicht gepostet werden',
  facebookExtensionError: 'Die Facebook-Erweiterung ist nicht installiert',
}
