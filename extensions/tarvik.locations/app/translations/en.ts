export const en = {
  locationPickerModal: {
    placeholder: 'Select location',
    emptyMessage: 'There were no entries found by your search',
    errorMessage: 'Failed to fetch data',
  },
  errormessage: {
    configError: 'With the current configuration, no location can be displayed.',
  },
  loyaltyPlaceDetails: {
    bountyCaption: '{{shopName}} REWARDS',
    scanButtonText: 'Scan Receipt',
    shopPoints: '{{shopName}} {{pointNamePlural}}',
  },
  placeDetails: {
    closedText: 'closed',
    monday: 'Monday',
    tuesday: 'Tuesday',
    wednesday: 'Wednesday',
    thursday: 'Thursday',
    friday: 'Friday',
    saturday: 'Saturday',
    sunday: 'Sunday',
    bountyCaption: 'Rewards',
  },
  placesList: {
    placesCaption: 'OUR PARTNERS',
  },
  placeIconView: {
    currentPoints: {
      zero: '{{shopName}} {{pointNamePlural}}',
      one: '{{shopName}} {{pointNameSingular}}',
      other: '{{shopName}} {{pointNamePlural}}',
    },
    redeemableRewards: {
      zero: 'Rewards available',
      one: 'Reward available',
      other: 'Rewards available',
    },
  },
  navigationBarItem: {
    label: 'Stores',
  },
  mapNavigationBarItem: {
    navBarTitle: 'Stores',
  },
  searchCancelButton: 'Close',
  navBarSearchPlaceholder: 'Search text ...',
  searchPlaceholder: 'Search for a store',
  androidLocationPermissionDisabled: 'The app has no location permission. Please allow location permission inside App-Info.',
  androidLocationPermissionEnable: 'Activate',
  iosLocationPermissionDisabled: 'The app has no location permission or GPS is deactivated. Do you want to give access now?',
  iosLocationPermissionSettings: 'Go to settings',
  cancelLocationPermissions: 'Cancel',
  locationPermissionsPrompt: 'Location permission',
  noLocationsProvidedErrorMessage: 'None of the locations has an address',
  directionsButton: 'Address',
  openHours: 'Opening hours',
  emailButton: 'Email',
  phoneButton: 'Phone',
  websiteButton: 'Website',
  rsvpButton: 'RSVP',
  navBarListViewButton: 'List',
  navBarMapViewButton: 'Map',
  preview: {
    noContentErrorTitle: 'No results',
    noContentErrorMessage: 'There are currently no entries',
    noResultsErrorTitle: 'No results',
    noResultsFoundMessage: 'There were no entries found by your search',
  },
  materialPlaceDetailsView: {
    openMapButtonText: 'Route',
    openingTimesCaption: 'Opening hours',
    phoneNumberCaption: 'Phone number',
  },
  businessStatus: {
    temporarilyClosedStatus: 'Temporarily closed',
    permanentlyClosedStatus: 'Permanently closed',
  },
  preferredLocation: {
    locationPickerPlaceholder: 'Select your favourite location',
    locationFetchError: 'Error fetching location data',
    dayPrefixes: {
      sun: 'Sun',
      mon: 'Mon',
      tue: 'Tue',
      wed: 'Wed',
      thu: 'Thu',
      fri: 'Fri',
      sat: 'Sat',
    },
    openStatusTexts: {
      opened: 'Open',
      closed: 'Closed',
    },
    openingTimeMessages: {
      until: 'Until',
      opens: 'Opens',
    },
    selectButton: {
      selectedLabel: 'Selected as favourite location',
      selectLabel: 'Select as favourite location',
    },
  },
  accessibility: {
    closeLabel: 'Close',
    placesHere: { one: '{{count}} location', other: '{{count}} locations' },
  },
}
