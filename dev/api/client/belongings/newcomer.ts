import type { Belongings } from '../../customers/belongings'

/** What a new customer has. */
export const newcomer = (): Belongings => ({
  activities: [],
  expiring: [],
  shopPoints: {},
  poolPoints: {},
  transfers: [],
  rewards: {},
  favourites: [],
  promoCodes: [],
  coupons: [],
  receipts: [],
  archive: [],
  receiptUploads: [],
  inbox: [
    {
      id: 1,
      archived: false,
      is_read: false,
      message: {
        message_id: '9001',
        title: { de: 'Willkommen im Treueclub', en: 'Welcome to the club' },
        text: {
          de: 'Schön, dass du da bist! Für jeden Euro bekommst du einen Stern. Zeig beim Zahlen einfach deine Karte.',
          en: 'Good to have you here! Every euro earns you a Star. Just show your card when you pay.',
        },
        sent_at: '@-1h',
        metadata: {},
      },
    },
  ],
  submissions: [],
  ratedEvents: [],
  hasReviewedApp: false,
})
