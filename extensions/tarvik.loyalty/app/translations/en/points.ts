/** Point names, the customer’s points, his history and the points that expire. */
export const points = {
  defaultPointNameSingular: 'Point',
  defaultPointNamePlural: 'Points',
  profileComponent: {
    simple: {
      welcomeMessage: 'WELCOME',
      points: {
        zero: 'You have {{count}} {{pointNamePlural}}',
        one: 'You have {{count}} {{pointNameSingular}}',
        other: 'You have {{count}} {{pointNamePlural}}',
      },
    },
  },
  vrelProfile: { loyaltyPoints: { zero: '{{pointNamePlural}}', one: '{{pointNameSingular}}', other: '{{pointNamePlural}}' } },
  loyaltyPoints: {
    zero: '{{count}} {{pointNamePlural}}',
    one: '{{count}} {{pointNameSingular}}',
    other: '{{count}} {{pointNamePlural}}',
  },
  activityFeed: {
    negativePoints: {
      zero: '- {{count}} {{pointNamePlural}}',
      one: '- {{count}} {{pointNameSingular}}',
      other: '- {{count}} {{pointNamePlural}}',
    },
    points: { zero: '', one: '{{prefix}} {{count}} {{pointNameSingular}}', other: '{{prefix}} {{count}} {{pointNamePlural}}' },
    positivePoints: {
      zero: '+ {{count}} {{pointNamePlural}}',
      one: '+ {{count}} {{pointNameSingular}}',
      other: '+ {{count}} {{pointNamePlural}}',
    },
    shopPoints: {
      zero: '',
      one: '{{prefix}} {{count}} {{shopName}} {{pointNameSingular}}',
      other: '{{prefix}} {{count}} {{shopName}} {{pointNamePlural}}',
    },
    stamps: { zero: '', one: '{{prefix}} {{count}} Stamp', other: '{{prefix}} {{count}} Stamps' },
    placeholder: 'No {{pointNamePlural}} were collected so far!',
    error: 'Error occured while fetching data',
  },
  activityFeedScreen: { tabRouteTitle: { all: 'History', receipt: 'Receipts' } },
  expiringPoints: {
    expireViewButtonText: 'Expiring {{pointNamePlural}}',
    expireScreenHeader1: 'Caution:',
    expireScreenHeader2: 'Information:',
    expireScreenText1: '{{points}} {{pointNamePlural}} expire within the next 30 days!',
    expireScreenText2: 'Within the next 30 days, no {{pointNamePlural}} will expire!',
    expireScreenDetailsPoints: '{{points}} {{pointNamePlural}}',
    expireScreenDetailsDate: 'expire on {{date}}',
  },
}
