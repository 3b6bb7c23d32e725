import type { points as english } from '../en/points'

export const points: typeof english = {
  defaultPointNameSingular: 'Punkt',
  defaultPointNamePlural: 'Punkte',
  profileComponent: {
    simple: {
      welcomeMessage: 'WILLKOMMEN',
      points: {
        zero: 'Du hast {{count}} {{pointNamePlural}}',
        one: 'Du hast {{count}} {{pointNameSingular}}',
        other: 'Du hast {{count}} {{pointNamePlural}}',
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
    stamps: { zero: '', one: '{{prefix}} {{count}} Stempel', other: '{{prefix}} {{count}} Stempel' },
    placeholder: 'Du hast noch keine {{pointNamePlural}} gesammelt.',
    error: 'Beim Laden ist ein Fehler aufgetreten',
  },
  activityFeedScreen: { tabRouteTitle: { all: 'Verlauf', receipt: 'Belege' } },
  expiringPoints: {
    expireViewButtonText: 'Ablaufende {{pointNamePlural}}',
    expireScreenHeader1: 'Achtung:',
    expireScreenHeader2: 'Info:',
    expireScreenText1: '{{points}} {{pointNamePlural}} laufen in den nächsten 30 Tagen ab!',
    expireScreenText2: 'In den nächsten 30 Tagen laufen keine {{pointNamePlural}} ab!',
    expireScreenDetailsPoints: '{{points}} {{pointNamePlural}}',
    expireScreenDetailsDate: 'gültig bis {{date}}',
  },
}
