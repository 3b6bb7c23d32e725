import { Screen } from '@app/kit'
import { useSelector } from 'brivola.redux/app/state'
import { shallowEqual } from 'react-redux'
import { getPropsFromSettings } from 'tarvik.auth/app/state/selectors'
import { ActivityFeed } from './ActivityFeed'

/** The history as a screen; the client's settings may set the feed's properties. */
export default function ActivityFeedScreen() {
  const feedProps = useSelector(state => getPropsFromSettings(state, 'activityFeedScreen')?.renderComponentProps, shallowEqual)
  return (
    <Screen>
      <ActivityFeed {...feedProps} />
    </Screen>
  )
}
