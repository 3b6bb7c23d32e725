import { bindStyle, EmptyStateView, Screen, ScrollView, Spinner, Text } from '@app/kit'
import { type Id, useResourceList } from '@app/resources'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useScreenTitle } from 'brivola.navigation/app/header/useScreenTitle'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { ext } from '../names'
import { t } from '../texts'
import { fetchEntry, getEntry, getOpened } from './entries'

/** Loads the entry itself, because a link or push message may open one that has changed or isn't in the list. */
const EntryScreen = bindStyle(ext('EntryScreen'))<ScreenProps<{ entryId: Id }>>(props => {
  const { entryId } = getRouteParams(props)
  const { status, refresh } = useResourceList(getOpened, {
    key: entryId,
    load: () => fetchEntry(entryId),
    reloadsOnVisit: true,
  })
  const entry = useSelector(getEntry(entryId))
  useScreenTitle(entry?.title)

  if (!entry && status.isError) return <LoadFailure onRetry={refresh} />
  if (!entry) return status.isInitialized ? <EmptyStateView message={t('noEntries')} /> : <Spinner styleName="xl-gutter-top" />
  return (
    <Screen testID="screen.entry">
      <ScrollView>
        <Text style={props.style.text}>{entry.text}</Text>
      </ScrollView>
    </Screen>
  )
})

export default EntryScreen
