export const de = {
  locationPickerModal: {
    placeholder: 'Standort auswählen',
    emptyTitle: 'Keine Ergebnisse',
    emptyMessage: 'Es konnten keine Einträge für diese Suche gefunden werden',
    errorMessage: 'Fehler beim Laden der Daten',
  },
  errormessage: {
    configError: 'Anhand der aktuell Konfiguration, kann leider keine Location angezeigt werden.',
  },
  loyaltyPlaceDetails: {
    bountyCaption: '{{shopName}} PRÄMIEN',
    scanButtonText: 'Rechnung scannen',
    shopPoints: '{{shopName}} {{pointNamePlural}}',
  },
  placeDetails: {
    notAvailable: 'Dieser Standort ist nicht verfügbar',
    closedText: 'geschlossen',
    monday: 'Montag',
    tuesday: 'Dienstag',
    wednesday: 'Mittwoch',
    thursday: 'Donnerstag',
    friday: 'Freitag',
    saturday: 'Samstag',
    sunday: 'Sonntag',
    bountyCaption: 'Prämien',
  },
  placesList: {
    placesCaption: 'UNSERE PARTNER',
  },
  placeIconView: {
    currentPoints: {
      zero: '{{shopName}} {{pointNamePlural}}',
      one: '{{shopName}} {{pointNameSingular}}',
      other: '{{shopName}} {{pointNamePlural}}',
    },
    redeemableRewards: {
      zero: 'Prämien verfügbar',
      one: 'Prämie verfügbar',
      other: 'Prämien verfügbar',
    },
  },
  navigationBarItem: {
    label: 'Filialen',
  },
  mapNavigationBarItem: {
    navBarTitle: 'Filialen',
  },
  searchCancelButton: 'Schließen',
  navBarSearchPlaceholder: 'Suchbegriff',
  searchPlaceholder: 'Nach einer Filiale suchen',
  androidLocationPermissionDisabled:
    'Die App hat keine Berechtigung auf den Standort zuzugreifen. Möchtest du jetzt die Berechtigung geben?\n\nAktiviere dazu die Standort/Location Berechtigung in App-Info.',
  androidLocationPermissionEnable: 'Aktivieren',
  iosLocationPermissionDisabled:
    'Die App hat keine Berechtigung auf die Location zuzugreifen oder GPS ist deaktiviert. Möchtest du diese aktivieren?',
  iosLocationPermissionSettings: 'Zu den Einstellungen',
  cancelLocationPermissions: 'Abbrechen',
  locationPermissionsPrompt: 'Standort-Berechtigung',
  noLocationsProvidedErrorMessage: 'Keiner der Standorte hat eine Adressangabe',
  directionsButton: 'Adresse',
  openHours: 'Öffnungszeiten',
  emailButton: 'Email',
  phoneButton: 'Telefon',
  websiteButton: 'Website',
  rsvpButton: 'RSVP',
  navBarListViewButton: 'Liste',
  navBarMapViewButton: 'Karte',
  preview: {
    noContentErrorTitle: 'Keine Ergebnisse',
    noContentErrorMessage: 'Es gibt aktuell keine Einträge',
    noResultsErrorTitle: 'Keine Ergebnisse',
    noResultsFoundMessage: 'Es konnten keine Einträge für diese Suche gefunden werden',
  },
  materialPlaceDetailsView: {
    openMapButtonText: 'Route',
    openingTimesCaption: 'Öffnungszeiten',
    phoneNumberCaption: 'Telefonnummer',
  },
  businessStatus: {
    temporarilyClosedStatus: 'Vorübergehend geschlossen',
    permanentlyClosedStatus: 'Dauerhaft geschlossen',
  },
  preferredLocation: {
    locationPickerPlaceholder: 'Wähle deinen bevorzugten Standort',
    locationFetchError: 'Fehler beim Abrufen der Standortdaten',
    dayPrefixes: {
      sun: 'So',
      mon: 'Mo',
      tue: 'Di',
      wed: 'Mi',
      thu: 'Do',
      fri: 'Fr',
      sat: 'Sa',
    },
    openStatusTexts: {
      opened: 'Offen',
      closed: 'Geschlossen',
    },
    openingTimeMessages: {
      until: 'Bis',
      opens: 'Öffnet',
    },
    selectButton: {
      selectedLabel: 'Als Lieblingsfiliale ausgewählt',
      selectLabel: 'Als Lieblingsfiliale auswählen',
    },
  },
  accessibility: {
    closeLabel: 'Schließen',
    placesHere: { one: '{{count}} Standort', other: '{{count}} Standorte' },
  },
}
