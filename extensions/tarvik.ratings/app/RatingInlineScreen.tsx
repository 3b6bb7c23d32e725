import { bindStyle, Screen } from '@app/kit'
import { useOnReturn } from 'brivola.navigation/app/decorators/focus'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useRef, useState } from 'react'
import { ext } from './names'
import { RatingInlineView, type RatingInlineViewProps } from './RatingInlineView'

export { RatingInlineView }

const eventFields = [
  'server_message_id',
  'fetched_bounty_id',
  'checkin_id',
  'rksv_bon_id',
  'coupon',
  'activated_bounty_id',
  'receipt_id',
  'activity_id',
]

/** Keeps only the fields that identify the rated event, because links can open this screen with any parameters. */
function ratedEvent({ shop, locationIdentifier }: RatingInlineViewProps): RatingInlineViewProps {
  const named = Object.entries(locationIdentifier ?? {}).filter(([name]) => eventFields.includes(name))
  return { shop: { value: shop?.value }, locationIdentifier: Object.fromEntries(named) }
}

export default bindStyle(ext('RatingInlineScreen'))<ScreenProps<RatingInlineViewProps>>(props => {
  const [count, setCount] = useState(0)
  const isOver = useRef(false)
  const end = () => {
    isOver.current = true
  }
  // As a tab, the screen stays mounted. Customers who return to it can rate again.
  useOnReturn(() => {
    if (isOver.current) setCount(count + 1)
    isOver.current = false
  })
  return (
    <Screen>
      <RatingInlineView key={count} screenLayout {...ratedEvent(getRouteParams(props))} onClose={end} />
    </Screen>
  )
})
