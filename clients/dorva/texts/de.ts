/** German texts. The client calls points "Sterne". */
export const de = {
  'tarvik.invoice': {
    receiptArchiveListScreen: { receiptListCaption: 'Belegarchiv' },
    askForCantScanQrCodeConfirmationText:
      'Alternativ kann ein Foto vom Beleg eingesendet werden. Nach einer kurzen Überprüfung werden dann die Sterne aufgebucht',
    askForNoQrCodeConfirmationText:
      'Alternativ kann ein Foto vom Beleg eingesendet werden. Nach einer kurzen Überprüfung werden dann die Sterne aufgebucht',
    askForReceiptUploadAlertText:
      'Der QR-Code konnte leider nicht gelesen werden! Um trotzdem Sterne für einen gültigen Beleg zu bekommen, mach bitte ein Foto von der Rechnung',
    errorMessages: { rksvRequireImageValidationText: 'Um Sterne zu erhalten, sende uns bitte noch ein Foto des Belegs' },
    invoiceScanText:
      'Dann mache einfach ein Foto von dem Beleg. Bei einem gültigen Beleg werden wir nach einer kurzen Überprüfung die Sterne aufbuchen',
    rksvScanText: 'Die Rechnung besitzt einen QR-Code? Dann scanne einfach den QR-Code und erhalte sofort Sterne.',
  },
  'brivola.cms': { emailButton: 'E-Mail', rsvpButton: 'Platz reservieren' },
  'tarvik.locations': {
    emailButton: 'E-Mail',
    rsvpButton: 'Tisch reservieren',
    loyaltyPlaceDetails: { shopPoints: '{{shopName}} Sterne' },
    placeIconView: { currentPoints: { zero: '{{shopName}} Sterne', one: '{{shopName}} Stern', other: '{{shopName}} Sterne' } },
  },
  'tarvik.loyalty': {
    activityFeed: {
      negativePoints: { one: '- {{count}} Stern', other: '- {{count}} Sterne' },
      negativeShopPoints: { one: '- {{count}} {{shopName}} Stern', other: '- {{count}} {{shopName}} Sterne' },
      placeholder: 'Du hast noch keine Sterne gesammelt.',
      positivePoints: { one: '+ {{count}} Stern', other: '+ {{count}} Sterne' },
      positiveShopPoints: { one: '+ {{count}} {{shopName}} Stern', other: '+ {{count}} {{shopName}} Sterne' },
    },
    bountyDetailsScreen: {
      neededPointsRequirementText: {
        zero: 'Ohne Sterne einlösbar',
        one: '{{crPoints}}/{{amount}} Stern gesammelt',
        other: '{{crPoints}}/{{amount}} Sterne gesammelt',
      },
      neededShopPointsRequirementText: {
        zero: 'Ohne {{shopName}} Sterne einlösbar',
        one: '{{crPoints}}/{{amount}} {{shopName}} Stern gesammelt',
        other: '{{crPoints}}/{{amount}} {{shopName}} Sterne gesammelt',
      },
    },
    checkinCardSectionDescription: 'Checke bei jedem Besuch ein und sammle Sterne.',
    collectPointsTitle: 'Sterne sammeln',
    congratsModal: { clientBountyPointsName: 'Sterne' },
    congratsShopSubtitle: {
      one: 'Du hast {{count}} {{shopName}} Stern gesammelt!',
      other: 'Du hast {{count}} {{shopName}} Sterne gesammelt!',
    },
    congratsSubtitle: { one: 'Du hast {{count}} Stern gesammelt', other: 'Du hast {{count}} Sterne gesammelt' },
    contestDetailScreen: {
      contestsRequiredPointsText: {
        zero: 'Teilnahme ohne Sterne',
        one: 'Für die Teilnahme nötig: {{amount}} Stern',
        other: 'Für die Teilnahme nötig: {{amount}} Sterne',
      },
    },
    contestTextAlertBox: {
      one: 'Nimm für {{neededPoints}} Stern am Gewinnspiel teil',
      other: 'Nimm für {{neededPoints}} Sterne am Gewinnspiel teil',
    },
    expiringPoints: {
      expireScreenDetailsPoints: { one: '{{points}} Stern', other: '{{points}} Sterne' },
      expireScreenText1: {
        one: '{{points}} Stern läuft in den nächsten 30 Tagen ab!',
        other: '{{points}} Sterne laufen in den nächsten 30 Tagen ab!',
      },
      expireScreenText2: 'In den nächsten 30 Tagen laufen keine Sterne ab!',
      expireViewButtonText: 'Ablaufende Sterne',
    },
    facebookPostingDoneText: {
      one: 'Du hast {{count}} Stern extra gesammelt!',
      other: 'Du hast {{count}} Sterne extra gesammelt!',
    },
    facebookPostingDoneTextShop: {
      one: 'Dein Check-in bei {{shop}} ist auf Facebook. Du hast {{count}} Stern extra gesammelt!',
      other: 'Dein Check-in bei {{shop}} ist auf Facebook. Du hast {{count}} Sterne extra gesammelt!',
    },
    facebookPostingText: {
      one: 'Poste jetzt auf Facebook und sammle {{count}} Stern extra.',
      other: 'Poste jetzt auf Facebook und sammle {{count}} Sterne extra.',
    },
    facebookPostingTextShop: {
      one: 'Poste deinen Check-in bei {{shop}} auf Facebook und sammle {{count}} Stern extra.',
      other: 'Poste deinen Check-in bei {{shop}} auf Facebook und sammle {{count}} Sterne extra.',
    },
    facebookPostingTitle: { one: 'Noch mehr Sterne?', other: 'Noch mehr Sterne?' },
    friendInviteCardSectionDescription:
      'Erzähl deinen Freunden von unserer App. Kauft jemand zum ersten Mal ein, bekommst du extra Sterne.',
    friendInviteCongratsNeedsEmailVerificationText:
      'Die Einladung wurde eingelöst. Bestätige noch deine E-Mail-Adresse. Deine Sterne bekommst du nach deinem ersten Einkauf.',
    friendInviteCongratsNeedsPurchaseVerificationText:
      'Die Einladung wurde eingelöst. Deine Sterne bekommst du nach deinem ersten Einkauf.',
    friendInviteCongratsWithPointsText: { one: 'Du hast {{count}} Stern gesammelt', other: 'Du hast {{count}} Sterne gesammelt' },
    friendInviteModalDescription: {
      zero: 'Erzähl deinen Freunden von unserer App.',
      one: 'Erzähl deinen Freunden von unserer App. Löst jemand deinen Einladungscode ein und kauft zum ersten Mal ein, bekommst du {{inviterAcceptPoints}} Stern.',
      other:
        'Erzähl deinen Freunden von unserer App. Löst jemand deinen Einladungscode ein und kauft zum ersten Mal ein, bekommst du {{inviterAcceptPoints}} Sterne.',
    },
    friendInviteRedeemModalButtonText: { one: 'Sterne holen', other: 'Sterne holen' },
    friendInviteRedeemModalDescription: {
      one: 'Löse jetzt deine Einladung ein und hol dir {{count}} Stern. Gutgeschrieben wird nach deinem ersten Einkauf, sobald deine E-Mail-Adresse bestätigt ist.',
      other:
        'Löse jetzt deine Einladung ein und hol dir {{count}} Sterne. Gutgeschrieben wird nach deinem ersten Einkauf, sobald deine E-Mail-Adresse bestätigt ist.',
    },
    friendInviteRedeemModalTitle: { one: 'Sterne für deine Einladung!', other: 'Sterne für deine Einladung!' },
    friendInviteScreen: {
      text: {
        zero: 'Erzähl auch deinen Freunden von unserer App.',
        one: 'Erzähl auch deinen Freunden von unserer App. Kauft jemand zum ersten Mal ein, bekommst du {{inviterAcceptPoints}} Stern.',
        other:
          'Erzähl auch deinen Freunden von unserer App. Kauft jemand zum ersten Mal ein, bekommst du {{inviterAcceptPoints}} Sterne.',
      },
    },
    friendInviteShareMessage: {
      one: 'Hol dir die App und sammle Prämien. {{count}} Stern zum Start bekommst du mit diesem Einladungscode: {{inviteCode}}',
      other:
        'Hol dir die App und sammle Prämien. {{count}} Sterne zum Start bekommst du mit diesem Einladungscode: {{inviteCode}}',
    },
    shareIncentive: {
      shareMessage: {
        one: 'Schau, was ich in der {{clientName}} App gefunden habe. Vielleicht ist das auch etwas für dich?\nMach bei Gewinnspielen mit und löse tolle Prämien ein: {{url}} Noch nicht angemeldet? Nach deinem ersten Einkauf bekommst du {{count}} Stern.',
        other:
          'Schau, was ich in der {{clientName}} App gefunden habe. Vielleicht ist das auch etwas für dich?\nMach bei Gewinnspielen mit und löse tolle Prämien ein: {{url}} Noch nicht angemeldet? Nach deinem ersten Einkauf bekommst du {{count}} Sterne.',
      },
    },
    genericProfileComponent: {
      points: { one: '{{amount}} Stern!', other: '{{amount}} Sterne!' },
      deviceLogin: { points: { one: '{{amount}} Stern!', other: '{{amount}} Sterne!' } },
    },
    genericPointPoolAlert: {
      message: {
        one: 'Du hast {{count}} Stern bei {{name}} gesammelt!',
        other: 'Du hast {{count}} Sterne bei {{name}} gesammelt!',
      },
    },
    vrelProfile: { loyaltyPoints: { zero: 'Sterne', one: 'Stern', other: 'Sterne' } },
    instagramCardSectionDescription: {
      one: 'Poste ein Bild mit unserer Marke auf Instagram und sammle {{count}} Stern.',
      other: 'Poste ein Bild mit unserer Marke auf Instagram und sammle {{count}} Sterne.',
    },
    instagramPostingScreen: {
      requirementForPublicAccountText: '* Sterne gibt es nur, wenn dein Instagram-Profil öffentlich ist.',
      requirementPostPerDayText: '* Sterne gibt es für einen Instagram-Beitrag pro Tag.',
      tagUsInstruction: {
        one: 'Erwähne uns im Beitrag mit @{{pageName}} und du bekommst {{count}} Stern.',
        other: 'Erwähne uns im Beitrag mit @{{pageName}} und du bekommst {{count}} Sterne.',
      },
    },
    invoiceRksvScanCardSectionDescription:
      'Scanne den QR-Code auf deinem Beleg. Je mehr du konsumierst, desto mehr Sterne bekommst du.',
    listBountiesView: {
      contestsRequiredPointsText: {
        zero: 'Teilnahme ohne Sterne',
        one: 'Für die Teilnahme nötig: {{amount}} Stern',
        other: 'Für die Teilnahme nötig: {{amount}} Sterne',
      },
      redeemBountyPointsText: { zero: 'Sterne: {{amount}}', one: 'Sterne: {{amount}}', other: 'Sterne: {{amount}}' },
      redeemContestPointsText: 'Sterne: {{amount}}',
      redeemShopBountyPointsText: {
        zero: '{{shopName}} Sterne: {{amount}}',
        one: '{{shopName}} Sterne: {{amount}}',
        other: '{{shopName}} Sterne: {{amount}}',
      },
      redeemShopContestPointsText: '{{shopName}} Sterne: {{amount}}',
      redeemableBountyPointsText: 'Sterne: {{amount}}',
      redeemableShopBountyPointsText: {
        zero: '{{shopName}} Sterne: {{amount}}',
        one: '{{shopName}} Sterne: {{amount}}',
        other: '{{shopName}} Sterne: {{amount}}',
      },
    },
    loyaltyCardCardSectionDescription: 'Zeig deine Karte an der Kasse und sammle Sterne',
    loyaltyPoints: { zero: '{{count}} Sterne', one: '{{count}} Stern', other: '{{count}} Sterne' },
    materialEditProfileScreen: {
      addressInfoText: {
        one: 'Ergänze deine Adresse und hol dir noch {{count}} Stern',
        other: 'Ergänze deine Adresse und hol dir noch {{count}} Sterne',
      },
      birthdayInfoText: {
        one: 'Ergänze deinen Geburtstag und hol dir noch {{count}} Stern',
        other: 'Ergänze deinen Geburtstag und hol dir noch {{count}} Sterne',
      },
    },
    profileComponent: {
      simple: { points: { zero: 'Du hast {{count}} Sterne', one: 'Du hast {{count}} Stern', other: 'Du hast {{count}} Sterne' } },
    },
    redeemInShopBountyScreen: {
      neededPoints: { zero: 'Ohne Sterne einlösbar', one: 'Sterne: {{amount}}', other: 'Sterne: {{amount}}' },
    },
    redeemShippingBountyScreen: {
      neededPoints: { zero: 'Ohne Sterne einlösbar', one: 'Sterne: {{amount}}', other: 'Sterne: {{amount}}' },
    },
    requiredPointsTextInShopBounty: { zero: 'Ohne Sterne einlösbar', one: 'Sterne: {{amount}}', other: 'Sterne: {{amount}}' },
    requiredPointsTextInShopBountyWithShop: {
      zero: 'Ohne {{shopName}} Sterne einlösbar',
      one: '{{shopName}} Sterne: {{amount}}',
      other: '{{shopName}} Sterne: {{amount}}',
    },
    zeroPointsCongratsText: 'Für diese Aktion gibt es leider keine Sterne',
  },
  'tarvik.leaderboard': { pointsSectionHeaderText: 'Sterne' },
  'tarvik.poll': {
    pollListScreen: { pollVotingPoints: { one: '{{count}} Stern für deine Stimme', other: '{{count}} Sterne für deine Stimme' } },
    pollQuestionScreen: {
      successAlertText: {
        one: 'Danke für deine Stimme! Du hast {{count}} Stern gesammelt.',
        other: 'Danke für deine Stimme! Du hast {{count}} Sterne gesammelt.',
      },
    },
  },
  'tarvik.ratings': {
    ratingsText: {
      one: 'Gib uns jetzt eine Bewertung und erhalte {{points}} Stern dazu',
      other: 'Gib uns jetzt eine Bewertung und erhalte weitere {{points}} Sterne',
    },
  },
  'brivola.application': {
    configurationLoadErrorMessage: 'Die App-Konfiguration konnte leider nicht geladen werden',
    emptyCollectionErrorMessage: 'Es sind keine Inhalte verfügbar',
    emptyListMessage: 'Wir konnten keine Inhalte finden',
    emptyListTitle: 'Keine Inhalte',
    errorTitle: 'Fehler',
    networkErrorMessage: 'Keine Internetverbindung, bitte überprüfe deine Netzwerkeinstellungen',
    networkErrorTitle: 'Verbindungsfehler',
    preview: {
      noContentErrorMessage: 'Es sind keine Inhalte verfügbar',
      pushGroupsPreviewAlertMessage: 'Push-Nachrichten werden im Vorschau-Modus nicht unterstützt',
      pushGroupsPreviewAlertTitle: 'Vorschau-Modus',
      unsupportedActionMessage: 'Diese Aktion kann in der Vorschau nicht ausgeführt werden',
    },
    tryAgainButton: 'Erneut versuchen',
    unexpectedErrorMessage: 'Es ist ein unerwarteter Fehler aufgetreten',
  },
  'brivola.events': {
    addToCalendarButton: 'Zum Kalender hinzufügen',
    calendarPermissionsCancel: 'Abbrechen',
    calendarPermissionsMessage:
      'Die App darf nicht auf deinen Kalender zugreifen. Möchtest du das jetzt in den Einstellungen erlauben?',
    calendarPermissionsSettings: 'Zu den Einstellungen',
    calendarPermissionsTitle: 'Zugriff erlauben',
  },
  'brivola.navigation': {
    baseItem: { you: 'Rund um dich', dorva: 'Rund um Dorva', app: 'Diese App' },
    androidExitMessage: 'Den Zurück-Button doppelt klicken, um die App zu verlassen',
    noContentScreenName: 'Kein Inhalt',
    noScreensMessage: 'Die App weist leider keine Screens auf',
  },
  'brivola.news': { upNext: 'Nächstes' },
  'tarvik.news': { upNext: 'Als Nächstes' },
  'brivola.rss': {
    errorMessage: 'Es ist ein Fehler aufgetreten.',
    itemNotFoundMessage: 'Dieser Eintrag ist leider nicht mehr verfügbar.',
    itemNotFoundTitle: 'Ups',
    noUrlMessage: 'Bitte hinterlege eine RSS-Feed-URL und starte die App erneut.',
  },
  'brivola.rss-news': { upNext: 'Nächstes' },
  'brivola.web-view': {
    noUrlErrorMessage: 'Aktuell ist leider keine gültige Website hinterlegt',
    noUrlErrorTitle: 'Hinweis',
  },
}
