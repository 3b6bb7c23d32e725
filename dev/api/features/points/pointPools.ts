import { sampleData } from '../../server/sampleData'
import type { Text } from '../../server/texts'
import type { PoolType } from './activities'

export interface PointPool {
  id: string
  type: PoolType
  key: string
  name: Text
  images: { id: number; image: string; display_from?: number; display_until?: number | string }[]
  metadata: object
}

const plain = (id: string, type: PoolType, key: string, name: Text): PointPool => ({
  id,
  type,
  key,
  name,
  images: [],
  metadata: {},
})

/** The first pool contains the normal points. The others are for special ones, such as stamps. */
export const pointPools = sampleData<PointPool[]>(() => [
  plain('1', 'GN', 'sterne', '{{pointNamePlural}}'),
  {
    id: '2',
    type: 'SC',
    key: 'coffee-pass',
    name: { de: 'Kaffeepass', en: 'Coffee pass' },
    images: Array.from({ length: 11 }, (_, i) => ({
      id: 20 + i,
      image: `/media/stamps-${i}.png`,
      display_from: i,
      display_until: i === 10 ? 1000 : i,
    })),
    metadata: {
      description: {
        de: 'Ein Stempel für jeden Kaffee. Mit zehn Stempeln geht der nächste aufs Haus: Du findest ihn unter „Alle Prämien“.',
        en: 'A stamp for every coffee. With ten stamps, the next one is on the house: you can find it under “All rewards”.',
      },
      hide_scan_button: false,
      show_checkin_button: false,
    },
  },
  plain('3', 'DW', 'wallet', { de: 'Guthaben', en: 'Wallet' }),
  plain('4', 'GC', 'gift-card', { de: 'Geschenkkarte', en: 'Gift card' }),
  plain('5', 'CL', 'winter-challenge', { de: 'Winterchallenge', en: 'Winter challenge' }),
  {
    id: '6',
    type: 'GN',
    key: 'status-image',
    name: { de: 'Dein Status', en: 'Your status' },
    images: [
      { id: 61, image: '/media/club-bronze.jpg', display_until: '2030-01-01' },
      { id: 62, image: '/media/club-silver.jpg', display_until: '2030-02-01' },
      { id: 63, image: '/media/club-gold.jpg', display_until: '2030-03-01' },
    ],
    metadata: {
      status_mapping: [
        { status_id: '10', point_pool_image_id: 61 },
        { status_id: '11', point_pool_image_id: 62 },
        { status_id: '12', point_pool_image_id: 63 },
      ],
    },
  },
])
