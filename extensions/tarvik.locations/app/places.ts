import type { Id } from '@app/resources'

export interface OpeningPeriod {
  day: string
  /** "08:00", in the time of the place. */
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
  /** HTML */
  description?: string
  address?: {
    street?: string
    city_code?: string
    city?: string
    /** Longitude first. */
    location?: { coordinates?: [number, number] }
  }
  /** The short form of overviews. */
  coord?: { lat: number; lng: number }
  opening_hours?: OpeningHours
  phone_number?: string
  email?: string
  homepage?: string
  rsvpLink?: string
  /** Kilometres from the customer. */
  distance?: number
  /** The customer's points at this place. */
  shop_cr_points?: number
  reward_count?: number
  loyalty_enabled?: boolean
  /** A marker of its own. */
  icon?: string
  /** Of a cell that stands for several places on a map. */
  count?: number
}

export interface Coordinates {
  longitude?: number
  latitude?: number
}

export const getLongitude = ({ address, coord }: Place): number | undefined => address?.location?.coordinates?.[0] ?? coord?.lng
export const getLatitude = ({ address, coord }: Place): number | undefined => address?.location?.coordinates?.[1] ?? coord?.lat

export const hasLocationChanged = (a?: Coordinates, b?: Coordinates): boolean =>
  a?.longitude !== b?.longitude || a?.latitude !== b?.latitude

/** Near 0 nobody has a shop: such a position is a missing one. */
export const isOnMap = (place: Place): boolean => Boolean(Number(getLatitude(place)) && Number(getLongitude(place)))

export const distanceText = ({ distance }: Place): string => (distance ? `${Number(distance).toFixed(1)} km` : '')
