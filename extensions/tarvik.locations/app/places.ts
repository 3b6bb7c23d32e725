import type { Point } from '@app/device/map'
import type { Id } from '@app/resources'
import { readPosition } from 'brivola.application/app/maps/positions'
import { formatNumberWithLocale } from 'tarvik.vrelmont/app/texts/formats'

export interface OpeningPeriod {
  day: string
  /** A time like "08:00", in the place's time zone. */
  from_hour?: string
  to_hour?: string
}

export interface OpeningHours {
  open?: OpeningPeriod[]
  text?: string
  temporarily_closed?: boolean
  permanently_closed?: boolean
}

export interface Place {
  id: Id
  name?: string
  logo?: string
  image?: string
  /** Contains HTML. */
  description?: string
  address?: {
    street?: string
    city_code?: string
    city?: string
    /** The longitude comes first. */
    location?: { coordinates?: [number, number] }
  }
  /** The position, in records that were loaded for a map. */
  coord?: { lat: number; lng: number }
  opening_hours?: OpeningHours
  phone_number?: string
  email?: string
  homepage?: string
  rsvpLink?: string
  /** The distance from the customer, in kilometres. */
  distance?: number
  /** The customer's points at this place. */
  shop_cr_points?: number
  reward_count?: number
  loyalty_enabled?: boolean
  /** Address of the place's own marker picture. */
  icon?: string
  /** The number of places, if the record is a cluster on a map. */
  count?: number
}

export interface Coordinates {
  longitude?: number
  latitude?: number
}

export const getLongitude = ({ address, coord }: Place): number | undefined => address?.location?.coordinates?.[0] ?? coord?.lng
export const getLatitude = ({ address, coord }: Place): number | undefined => address?.location?.coordinates?.[1] ?? coord?.lat
export const getPosition = (place: Place): Point | undefined => readPosition(getLatitude(place), getLongitude(place))

export const hasLocationChanged = (a?: Coordinates, b?: Coordinates): boolean =>
  a?.longitude !== b?.longitude || a?.latitude !== b?.latitude

export const distanceText = ({ distance }: Place): string =>
  distance ? `${formatNumberWithLocale(Number(distance), { decimals: 1 })} km` : ''
