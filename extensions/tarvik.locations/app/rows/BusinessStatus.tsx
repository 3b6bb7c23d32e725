import { bindStyle, Text } from '@app/kit'
import { ext } from '../names'
import type { Place } from '../places'
import { t } from '../texts'

/** Tells that a place is closed, for now or for good; nothing for all others. */
export const BusinessStatus = bindStyle(ext('BusinessStatus'))(({ place, style }: { place?: Place; style?: any }) => {
  const { permanently_closed: forGood, temporarily_closed: forNow } = place?.opening_hours ?? {}
  if (!forGood && !forNow) return null
  return (
    <Text style={style.statusText}>{t(`businessStatus.${forGood ? 'permanentlyClosedStatus' : 'temporarilyClosedStatus'}`)}</Text>
  )
})
