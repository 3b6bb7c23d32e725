import { bindStyle, EmptyStateView, Screen, ScrollView, Spinner, Text } from '@app/kit'
import { type Id, readFailure, readRecord, useOnReturn } from '@app/resources'
import { useQuery } from '@tanstack/react-query'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useScreenTitle } from 'brivola.navigation/app/header/useScreenTitle'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { ext } from '../names'
import { t } from '../texts'
import { ENTRIES, type Entry, fetchEntry } from './entries'

/** Loads the entry itself, because a link or push message may open one that has changed or isn't in the list. */
const EntryDetailsScreen = bindStyle(ext('EntryDetailsScreen'))<ScreenProps<{ entryId: Id }>>(props => {
  const { entryId } = getRouteParams(props)
  const listed = useSelector(state => readRecord<Entry>(ENTRIES, entryId, state))
  const { data, error, refetch } = useQuery({ queryKey: [ENTRIES, entryId], queryFn: () => fetchEntry(entryId) })
  const entry = data ?? listed
  useOnReturn(refetch)
  useScreenTitle(entry?.title)

  if (readFailure(error).status === 404) return <EmptyStateView message={t('noEntries')} />
  if (!entry) return error ? <LoadFailure onRetry={refetch} /> : <Spinner styleName="xl-gutter-top" />
  return (
    <Screen testID="screen.entry">
      <ScrollView>
        <Text style={props.style.text}>{entry.text}</Text>
      </ScrollView>
    </Screen>
  )
})

export default EntryDetailsScreen
