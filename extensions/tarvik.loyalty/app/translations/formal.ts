import type { SomeTexts } from 'brivola.i18n/app/texts'
import type { en } from './en'

/** German texts that address customers with "Sie" instead of "du". Messages that customers send to friends aren't included. */
export const formal: SomeTexts<typeof en> = {
  profileComponent: {
    simple: {
      points: {
        zero: 'Sie haben {{count}} {{pointNamePlural}}',
        one: 'Sie haben {{count}} {{pointNameSingular}}',
        other: 'Sie haben {{count}} {{pointNamePlural}}',
      },
    },
  },
  congratsModal: {
    nextClientBountyCaption: 'Ihre nächste Prämie',
    nextShopBountyCaption: 'Ihre nächste Prämie bei {{shopName}}',
  },
  congratsSubtitle: {
    one: 'Sie haben {{count}} {{pointNameSingular}} gesammelt',
    other: 'Sie haben {{count}} {{pointNamePlural}} gesammelt',
  },
  congratsShopSubtitle: {
    one: 'Sie haben {{count}} {{shopName}} {{pointNameSingular}} gesammelt!',
    other: 'Sie haben {{count}} {{shopName}} {{pointNamePlural}} gesammelt!',
  },
  genericPointPoolAlert: {
    message: {
      one: 'Sie haben {{count}} {{pointNameSingular}} bei {{name}} gesammelt!',
      other: 'Sie haben {{count}} {{pointNamePlural}} bei {{name}} gesammelt!',
    },
  },
  stampCuponSuccessMessage: 'Gratulation! Sie haben den Stempelcoupon eingelöst.',
  receiptArchiveModalMessage:
    'Hier können Sie den Beleg Ihres Einkaufs aufheben, zum Beispiel für die Garantie. Tippen Sie einfach auf „Beleg archivieren“ und laden Sie ein Foto des Belegs hoch.',
  facebookPostingText: {
    zero: 'Posten Sie jetzt auf Facebook.',
    one: 'Posten Sie jetzt auf Facebook und sammeln Sie {{count}} {{pointNameSingular}} extra.',
    other: 'Posten Sie jetzt auf Facebook und sammeln Sie {{count}} {{pointNamePlural}} extra.',
  },
  facebookPostingTextShop: {
    zero: 'Posten Sie Ihren Check-in bei {{shop}} auf Facebook.',
    one: 'Posten Sie Ihren Check-in bei {{shop}} auf Facebook und sammeln Sie {{count}} {{pointNameSingular}} extra.',
    other: 'Posten Sie Ihren Check-in bei {{shop}} auf Facebook und sammeln Sie {{count}} {{pointNamePlural}} extra.',
  },
  facebookPostingDoneText: {
    zero: 'Ihr Beitrag ist auf Facebook!',
    one: 'Sie haben {{count}} {{pointNameSingular}} extra gesammelt!',
    other: 'Sie haben {{count}} {{pointNamePlural}} extra gesammelt!',
  },
  facebookPostingDoneTextShop: {
    zero: 'Ihr Check-in bei {{shop}} ist auf Facebook!',
    one: 'Ihr Check-in bei {{shop}} ist auf Facebook. Sie haben {{count}} {{pointNameSingular}} extra gesammelt!',
    other: 'Ihr Check-in bei {{shop}} ist auf Facebook. Sie haben {{count}} {{pointNamePlural}} extra gesammelt!',
  },
  congratsWithReward: {
    description: 'Der Code wurde eingelöst und Sie haben eine Prämie bekommen',
  },
  couponLimitReachedDialogText: 'Sie haben im Moment die erlaubte Anzahl an Scans erreicht',
  couponLimitReachedWithTimeWaitDialogText: {
    zero: 'Sie haben das Limit an Scans erreicht. Der nächste Scan ist in {{waitTime}} Stunden möglich.',
    one: 'Sie haben das Limit an Scans erreicht. Der nächste Scan ist in {{count}} Tag und {{waitTime}} Stunden möglich.',
    other: 'Sie haben das Limit an Scans erreicht. Der nächste Scan ist in {{count}} Tagen und {{waitTime}} Stunden möglich.',
  },
  errorMessages: {
    userBlocked: 'Sie wurden aufgrund ungültiger Belege blockiert.',
    throttleLimitReached: 'Sie können vorübergehend keine weiteren Belege scannen.',
    couponThrottleLimitReached: 'Sie können vorübergehend keine weiteren Codes scannen.',
    bountyAlreadyParticipated: 'Sie nehmen bereits an dem Gewinnspiel teil',
    bountyNotParticipated: 'Sie sind leider nicht berechtigt an dem Gewinnspiel teilzunehmen',
    checkinThrottleLimitReached: 'Sie können nur einmal pro Tag einchecken',
    emptyFields: 'Bitte füllen Sie alle Felder korrekt aus',
    serverUnavailable: 'Das ist gerade nicht möglich. Bitte versuchen Sie es später noch einmal.',
  },
  loyaltyScreen: {
    bountyCaption: 'Ihre Prämien',
  },
  activityFeedCaption: 'Hier geht’s zu Ihrem Verlauf',
  invoiceRksvScanCardSectionDescription:
    'Scannen Sie den QR-Code auf Ihrem Beleg. Je mehr Sie konsumieren, desto mehr {{pointNamePlural}} bekommen Sie.',
  couponScanInstruction: 'Scannen Sie den QR-Code mit Ihrer Kamera',
  loyaltyCardCardSectionDescription: 'Zeigen Sie Ihre Karte an der Kasse und sammeln Sie {{pointNamePlural}}',
  checkinCardSectionDescription: 'Checken Sie bei jedem Besuch ein und sammeln Sie {{pointNamePlural}}.',
  friendInviteCardSectionDescription:
    'Erzählen Sie Ihren Freunden von unserer App. Kauft jemand zum ersten Mal ein, bekommen Sie extra {{pointNamePlural}}.',
  instagramCardSectionDescription: {
    zero: 'Posten Sie ein Bild mit unserer Marke auf Instagram.',
    one: 'Posten Sie ein Bild mit unserer Marke auf Instagram und sammeln Sie {{count}} {{pointNameSingular}}.',
    other: 'Posten Sie ein Bild mit unserer Marke auf Instagram und sammeln Sie {{count}} {{pointNamePlural}}.',
  },
  bounty: {
    inShop: {
      activateAlertText: 'Nach dem Aktivieren können Sie die Prämie einlösen.',
      redeemAlertText: 'Die Prämie gilt dann nur kurze Zeit. Zeigen Sie sie an der Kasse, solange der Countdown läuft.',
      redeemDescription: '<p>Im nächsten Schritt bekommen Sie für kurze Zeit einen Gutschein. Zeigen Sie ihn an der Kasse.</p>',
    },
    promoCode: {
      activateAlertText: 'Nach dem Aktivieren bekommen Sie einen Gutscheincode, den Sie einlösen können.',
      redeemAlertText: 'Sie bekommen dann einen Gutscheincode.',
      redeemDescription: '<p>Im nächsten Schritt bekommen Sie einen Gutscheincode.</p>',
    },
    instant: {
      activateAlertText: 'Nach dem Aktivieren bekommen Sie Ihre Prämie.',
    },
  },
  bountyDetailsScreen: {
    alertMaybeActivatedMessage: 'Vielleicht ist die Prämie trotzdem aktiviert: Sehen Sie gleich noch einmal nach.',
    alertMaybeDeactivatedMessage: 'Vielleicht ist die Prämie trotzdem deaktiviert: Sehen Sie gleich noch einmal nach.',
    maybeRedeemedMessage:
      'Ob diese Prämie eingelöst wurde, lässt sich nicht feststellen. Sehen Sie in Ihrem Verlauf nach: Steht sie dort, zeigen Sie den Eintrag an der Kasse.',
    bountySavedSuccessMessage: 'Sie sparen jetzt auf diese Prämie.',
    savedBountyRemovedSuccessMessage: 'Sie sparen nicht mehr auf diese Prämie',
  },
  rewardFreeUsages: {
    errorMessage: 'Die Daten konnten nicht geladen werden. Bitte versuchen Sie es später noch einmal.',
  },
  couponReward: {
    errors: {
      deactivation: 'Diese Prämie lässt sich nicht deaktivieren, weil Sie dafür {{pointNamePlural}} eingelöst haben',
      fetchActivation: 'Das hat leider nicht geklappt. Bitte versuchen Sie es später noch einmal',
      fetchDeactivation: 'Das hat leider nicht geklappt. Bitte versuchen Sie es später noch einmal',
    },
  },
  listBountiesView: {
    ranking: 'Ihr Rang: {{rank}}',
  },
  sweepstakeComponent: {
    alreadyParticpatingButtonText: 'Sie nehmen schon teil',
    cannotParticipateButtonText: 'Sie können noch nicht teilnehmen',
  },
  youAreParticipating: 'Sie nehmen teil!',
  bountyListScreen: {
    bountyCaption: 'Ihre Prämien',
  },
  contestListScreen: {
    contestCaption: 'Ihre Gewinnspiele',
  },
  contestDetailScreen: {
    ranking: 'Ihr Rang: {{rank}}',
  },
  contestTextAlertBox: {
    one: 'Nehmen Sie für {{neededPoints}} {{pointNameSingular}} am Gewinnspiel teil',
    other: 'Nehmen Sie für {{neededPoints}} {{pointNamePlural}} am Gewinnspiel teil',
  },
  contestMaybeParticipating:
    'Vielleicht nehmen Sie schon teil: Sehen Sie gleich noch einmal nach, bevor Sie es noch einmal versuchen.',
  contestParticipateSuccessText: 'Sie nehmen am Gewinnspiel teil',
  redeemInShopBountyDescription: 'Wählen Sie die Filiale, in der Sie die Prämie einlösen möchten:',
  redeemInShopBountyScreen: {
    alertMaybeRedeemedMessage:
      'Vielleicht ist die Prämie schon eingelöst: Sehen Sie in Ihrem Verlauf nach, bevor Sie es noch einmal versuchen.',
    alertShopRequired: {
      text: 'Bitte wählen Sie eine Filiale',
    },
    missingVariationMessage: 'Bitte wählen Sie zuerst eine Option',
  },
  redeemShippingRewardScreen: {
    redeemSuccessAlertText: 'Wir schicken Ihnen Ihre Prämie in Kürze zu!',
    limitReachedError: 'Öfter können Sie diese Prämie nicht einlösen',
    alertUnknowError: 'Es ist ein unerwarteter Fehler aufgetreten. Bitte versuchen Sie es später noch einmal',
  },
  voucherModal: {
    actionText: 'Zeigen Sie jetzt diesen Gutschein, um Ihre Prämie einzulösen!',
    beginsWhenShown: 'Öffnen Sie die Prämie erst an der Kasse: Ab dann gilt sie {{time}}.',
    finishAlertTitle: 'Haben Sie die Prämie bekommen?',
  },
  promoCodeListScreen: {
    noPromoBounties: 'Sie haben noch keine Gutscheincodes gesammelt.',
    noPromoBountiesRedeemed: 'Sie haben noch keine Gutscheincodes eingelöst',
    noPromoBountiesActive: 'Sie haben noch keine Gutscheincodes aktiviert',
  },
  stampPassDetailsScreen: {
    errorMessage: 'Ihre Stempel können gerade nicht geladen werden. Bitte versuchen Sie es später noch einmal.',
    collectedStamps: {
      zero: 'Sie haben {{stamps}} Stempel.',
      one: 'Sie haben {{stamps}} Stempel.',
      other: 'Sie haben {{stamps}} Stempel.',
    },
  },
  couponMaybeRedeemedMessage:
    'Es ist keine Antwort gekommen. Vielleicht ist der Code schon eingelöst: Sehen Sie in Ihrem Verlauf nach, bevor Sie ihn noch einmal eingeben.',
  maybeReceivedMessage:
    'Es ist keine Antwort gekommen. Vielleicht haben Sie die {{pointNamePlural}} schon: Sehen Sie in Ihrem Verlauf nach, bevor Sie es noch einmal versuchen.',
  stampPassScanScreen: {
    maybeRedeemedMessage:
      'Es ist keine Antwort gekommen. Vielleicht ist Ihr Stempel schon da: Sehen Sie auf Ihrer Stempelkarte nach, bevor Sie den Coupon noch einmal scannen.',
    instructions: 'Scannen Sie den QR-Code des Coupons mit Ihrer Kamera.',
    couponBadCodeMessage: 'Dieser Coupon ist nicht gültig. Scannen Sie ihn noch einmal oder nehmen Sie einen anderen.',
    couponRedeemedMessage: 'Gratulation! Sie haben den Stempelcoupon eingelöst.',
    couponLimitReachedMessage: 'Sie haben zu viele Coupons gescannt. Bitte versuchen Sie es später noch einmal.',
    unexpectedError: 'Ihr Coupon kann gerade nicht eingelöst werden. Heben Sie ihn auf und versuchen Sie es später noch einmal.',
  },
  qeCodeLinkScanScreen: {
    instructions: 'Scannen Sie jetzt den QR-Code!',
  },
  friendInviteModalTitle: 'Laden Sie Freunde ein!',
  friendInviteModalDescription: {
    zero: 'Erzählen Sie Ihren Freunden von unserer App.',
    one: 'Erzählen Sie Ihren Freunden von unserer App. Löst jemand Ihren Einladungscode ein und kauft zum ersten Mal ein, bekommen Sie {{inviterAcceptPoints}} {{pointNameSingular}}.',
    other:
      'Erzählen Sie Ihren Freunden von unserer App. Löst jemand Ihren Einladungscode ein und kauft zum ersten Mal ein, bekommen Sie {{inviterAcceptPoints}} {{pointNamePlural}}.',
  },
  friendInviteRedeemModalTitle: {
    one: '{{pointNamePlural}} für Ihre Einladung!',
    other: '{{pointNamePlural}} für Ihre Einladung!',
  },
  friendInviteRedeemModalDescription: {
    zero: 'Lösen Sie jetzt Ihre Einladung ein',
    one: 'Lösen Sie jetzt Ihre Einladung ein und holen Sie sich {{count}} {{pointNameSingular}}. Gutgeschrieben wird nach Ihrem ersten Einkauf.',
    other:
      'Lösen Sie jetzt Ihre Einladung ein und holen Sie sich {{count}} {{pointNamePlural}}. Gutgeschrieben wird nach Ihrem ersten Einkauf.',
  },
  friendInviteRedeemModalDescriptionDeviceUser: {
    zero: 'Lösen Sie jetzt Ihre Einladung ein',
    one: 'Lösen Sie jetzt Ihre Einladung ein und holen Sie sich {{count}} {{pointNameSingular}}. Gutgeschrieben wird nach Ihrem ersten Einkauf, sobald Sie sich registriert haben.',
    other:
      'Lösen Sie jetzt Ihre Einladung ein und holen Sie sich {{count}} {{pointNamePlural}}. Gutgeschrieben wird nach Ihrem ersten Einkauf, sobald Sie sich registriert haben.',
  },
  friendInviteRedeemValidationAlertMessage: 'Bitte geben Sie den Einladungscode ein!',
  friendInviteCongratsWithPointsText: {
    one: 'Sie haben {{count}} {{pointNameSingular}} gesammelt',
    other: 'Sie haben {{count}} {{pointNamePlural}} gesammelt',
  },
  friendInviteCongratsNeedsEmailVerificationText:
    'Die Einladung wurde eingelöst. Bestätigen Sie noch Ihre E-Mail-Adresse. Ihre {{pointNamePlural}} bekommen Sie nach Ihrem ersten Einkauf.',
  friendInviteCongratsNeedsSignupEmailVerificationText:
    'Die Einladung wurde eingelöst. Registrieren Sie sich noch und bestätigen Sie Ihre E-Mail-Adresse. Ihre {{pointNamePlural}} bekommen Sie nach Ihrem ersten Einkauf.',
  friendInviteCongratsNeedsPurchaseVerificationText:
    'Die Einladung wurde eingelöst. Ihre {{pointNamePlural}} bekommen Sie nach Ihrem ersten Einkauf.',
  friendInviteScreen: {
    text: {
      zero: 'Erzählen Sie auch Ihren Freunden von unserer App.',
      one: 'Erzählen Sie auch Ihren Freunden von unserer App. Kauft jemand zum ersten Mal ein, bekommen Sie {{inviterAcceptPoints}} {{pointNameSingular}}.',
      other:
        'Erzählen Sie auch Ihren Freunden von unserer App. Kauft jemand zum ersten Mal ein, bekommen Sie {{inviterAcceptPoints}} {{pointNamePlural}}.',
    },
    noInviteCode:
      'Ihr Einladungscode konnte leider nicht geladen werden. Prüfen Sie, ob Sie angemeldet sind, und starten Sie die App neu.',
  },
  sendPointsScreen: {
    title: 'Verschenken Sie Ihre {{pointNamePlural}} an Freunde',
    text: 'Schicken Sie einem Freund den Link. Er installiert die App, registriert sich und bekommt Ihre {{pointNamePlural}}.',
    input: {
      label: 'Wie viele möchten Sie senden?',
      caption: { one: 'Sie haben {{points}} {{pointNameSingular}}', other: 'Sie haben {{points}} {{pointNamePlural}}' },
    },
    found: {
      title: 'Ihr Link ist fertig',
      text: '{{pointNamePlural}}: {{points}}. Teilen Sie den Link, damit sie ankommen.',
    },
    error: {
      maybeSent:
        'Vielleicht sind die {{pointNamePlural}} schon abgezogen: Sehen Sie in der Liste nach, ob Ihr Link da ist, bevor Sie es noch einmal versuchen.',
      BELOW_MINIMUM_REQUIRED: {
        one: 'Sie müssen mindestens {{minPointsToSend}} {{pointNameSingular}} senden',
        other: 'Sie müssen mindestens {{minPointsToSend}} {{pointNamePlural}} senden',
      },
      NOT_ENOUGH_POINTS: 'Sie haben nicht genug {{pointNamePlural}}',
      NOT_ENOUGH_REMAINING_POINTS: {
        one: 'Auf Ihrem Konto muss mindestens {{minPointsLeft}} {{pointNameSingular}} bleiben',
        other: 'Auf Ihrem Konto müssen mindestens {{minPointsLeft}} {{pointNamePlural}} bleiben',
      },
    },
    confirmDialog: {
      text: 'Die ausgewählten {{pointNamePlural}} werden von Ihrem Konto abgezogen. Sie bekommen einen Link, den Sie teilen können. Möchten Sie weitermachen?',
    },
  },
  transferPointsModal: {
    successMessage: {
      zero: 'Gratulation! Sie haben {{points}} {{pointNamePlural}} bekommen. Die {{pointNamePlural}} werden jetzt Ihrem Konto gutgeschrieben.',
      one: 'Gratulation! Sie haben {{points}} {{pointNameSingular}} bekommen. Die Gutschrift kommt jetzt auf Ihr Konto.',
      other:
        'Gratulation! Sie haben {{points}} {{pointNamePlural}} bekommen. Die {{pointNamePlural}} werden jetzt Ihrem Konto gutgeschrieben.',
    },
    loadingTitle: 'Ihr Link wird geprüft …',
    errorMessage: 'Es ist ein unerwarteter Fehler aufgetreten. Bitte versuchen Sie es später noch einmal.',
    redeemedMessage: 'Dieser Link wurde schon verwendet. Wenn Sie das waren, sind die {{pointNamePlural}} schon auf Ihrem Konto.',
    expiredMessage:
      'Dieser Link ist abgelaufen. Sie haben keine {{pointNamePlural}} bekommen. Bitten Sie den Absender um einen neuen Link.',
    ownLinkTitle: 'Das ist Ihr eigener Link',
    ownLinkMessage: '{{pointNamePlural}}, die Sie selbst gesendet haben, können Sie nicht einlösen.',
  },
  accountCancelComponent: {
    modalDescription: 'Ihr Account und alles, was Sie gesammelt haben, werden gelöscht.',
    alertConfirmMessage: 'Ihr Account wird gelöscht und Sie können ihn nicht mehr verwenden.',
    alertRequestErrorMessage: 'Ihr Account konnte nicht gelöscht werden. Bitte versuchen Sie es später noch einmal.',
    alertMaybeDeletedMessage:
      'Vielleicht ist Ihr Account schon gelöscht, nur die Antwort fehlt. Bitte versuchen Sie es gleich noch einmal.',
  },
  newsletter: {
    errorMessage: 'Ein Fehler ist aufgetreten, während Ihre Newsletter-Einstellungen aktualisiert wurden.',
  },
  editProfileScreen: {
    customUserFieldRequirementMessage: 'Bitte geben Sie zuerst Ihre E-Mail-Adresse an',
  },
  baseEditProfileScreen: {
    savedText: 'Ihre Daten sind gespeichert',
    changedEmailAlertText:
      'Bestätigen Sie noch Ihre neue E-Mail-Adresse: Klicken Sie dazu auf den Link, den wir gerade an {{postUpdateEmail}} geschickt haben.',
    changeSocialMediaEmailAlertMessage:
      'Ihr Konto ist mit {{loginProvider}} verbunden. Wenn Sie Ihre E-Mail-Adresse ändern, wird die Verbindung zu {{loginProvider}} getrennt. Sie melden sich dann nur noch mit E-Mail und Passwort an.',
  },
  materialEditProfileScreen: {
    addressInfoText: {
      zero: 'Ergänzen Sie Ihre Adresse und erfahren Sie von Angeboten in Ihrer Nähe',
      one: 'Ergänzen Sie Ihre Adresse und holen Sie sich noch {{count}} {{pointNameSingular}}',
      other: 'Ergänzen Sie Ihre Adresse und holen Sie sich noch {{count}} {{pointNamePlural}}',
    },
    birthdayInfoText: {
      zero: 'Ergänzen Sie Ihren Geburtstag',
      one: 'Ergänzen Sie Ihren Geburtstag und holen Sie sich noch {{count}} {{pointNameSingular}}',
      other: 'Ergänzen Sie Ihren Geburtstag und holen Sie sich noch {{count}} {{pointNamePlural}}',
    },
  },
  nameMissingText: 'Bitte geben Sie Ihren Namen ein',
  customerIdMissingText: 'Bitte geben Sie Ihre Kundennummer ein',
  cityMissingText: 'Bitte geben Sie Ihren Ort ein',
  cityCodeMissingText: 'Bitte geben Sie Ihre PLZ ein',
  streetMissingText: 'Bitte geben Sie Ihre Straße ein',
  countryMissingText: 'Bitte geben Sie Ihr Land ein',
  streetNumberMissingText: 'Bitte geben Sie Ihre Hausnummer ein',
  stateMissingText: 'Bitte geben Sie Ihr Bundesland ein',
  birthdayMissingText: 'Bitte geben Sie Ihren Geburtstag ein',
  genderMissingText: 'Bitte wählen Sie Ihr Geschlecht',
  customUserFieldMissingText: 'Bitte füllen Sie das Feld „{{fieldName}}“ aus',
  passwordChange: {
    noEmptyFields: 'Bitte füllen Sie alle Felder aus.',
    changeSuccess: 'Ihr Passwort wurde geändert!',
    maybeChanged: 'Vielleicht gilt Ihr neues Passwort schon: Melden Sie sich das nächste Mal zuerst damit an.',
    setSuccess: 'Ihr Passwort wurde festgelegt!',
    setPasswordFailed: 'Ihr Passwort konnte leider nicht festgelegt werden.',
    setPasswordDescription:
      'Ihr Konto ist mit {{loginProvider}} verbunden. Legen Sie hier ein Passwort fest, damit Sie sich auch mit E-Mail und Passwort anmelden können.',
    noPasswordMessage: 'Sie haben noch kein Passwort und können es deshalb nicht ändern.',
  },
  genericProfileComponent: {
    message: 'Sie haben ',
    deviceLogin: {
      message: 'Sie haben ',
      description: 'Registrieren Sie sich jetzt, um Ihre {{pointNamePlural}} zu sichern!',
    },
  },
  favouriteReward: {
    description: 'Sie sparen noch nicht auf Ihre Wunschprämie',
    remainingPointsMessage: {
      zero: 'Diese Prämie können Sie einlösen',
      one: 'Sammeln Sie noch {{amount}} {{pointNameSingular}}',
      other: 'Sammeln Sie noch {{amount}} {{pointNamePlural}}',
    },
  },
  totalRewards: {
    totalRewardsTitle: 'Ihre Ersparnis',
  },
  instagramPostingScreen: {
    linkAccountInstruction: 'Verbinden Sie Ihr Instagram-Profil.',
    postPictureInstruction: 'Posten Sie ein Bild mit unserer Marke auf Ihrem Instagram-Profil.',
    tagUsInstruction: {
      zero: 'Erwähnen Sie uns im Beitrag mit @{{pageName}}.',
      one: 'Erwähnen Sie uns im Beitrag mit @{{pageName}} und Sie bekommen {{count}} {{pointNameSingular}}.',
      other: 'Erwähnen Sie uns im Beitrag mit @{{pageName}} und Sie bekommen {{count}} {{pointNamePlural}}.',
    },
    requirementForPublicAccountText: '* {{pointNamePlural}} gibt es nur, wenn Ihr Instagram-Profil öffentlich ist.',
  },
}
