import { bindStyle, EmptyStateView, Screen, ScrollView, Spinner, Text } from '@app/kit'
import { type Id, useResourceList } from '@app/resources'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useScreenTitle } from 'brivola.navigation/app/header/useScreenTitle'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { ext } from '../names'
import { t } from '../texts'
import { type Entry, fetchEntries, getEntries } from './entries'

/** Loads the list itself, because a link may open this screen before the list was shown. */
const EntryScreen = bindStyle(ext('EntryScreen'))<ScreenProps<{ entryId: Id }>>(props => {
  const { entryId } = getRouteParams(props)
  const { items, status, refresh } = useResourceList<Entry>(getEntries, { load: fetchEntries })
  const entry = items.find(({ id }) => String(id) === String(entryId))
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
