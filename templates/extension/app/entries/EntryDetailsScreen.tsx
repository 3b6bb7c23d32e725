import { showAlert } from '@app/device/alert'
import { bindStyle, EmptyStateView, Screen, ScrollView, Spinner, Text } from '@app/kit'
import { type Id, invalidate, mayHaveWorked, readFailure, readRecord, useOnReturn } from '@app/resources'
import { useQuery } from '@tanstack/react-query'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useScreenTitle } from 'brivola.navigation/app/header/useScreenTitle'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useSending } from 'tarvik.auth/app/fields/useSending'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { withHint, wordsFor } from 'tarvik.vrelmont/app/errors/errorTexts'
import { ext } from '../names'
import { t } from '../texts'
import { ENTRIES, type Entry, fetchEntry, removeEntry } from './entries'

/** Returns a function that asks the customer, removes the entry, closes its page and reloads the list. */
function useRemoval(entryId: Id, navigation: ScreenProps['navigation']) {
  const dispatch = useDispatch()
  const { isBusy, send } = useSending({
    form: ext(`removal ${entryId}`),
    navigation,
    reload: () => dispatch(invalidate(ENTRIES)),
  })
  const remove = () =>
    send(
      () => removeEntry(entryId),
      error => {
        const [title, message] = wordsFor(error, t('notRemovedTitle'), t('tryAgain'))
        showAlert(title, withHint(message, mayHaveWorked(error) && t('maybeRemoved')))
      },
    )
  const ask = () =>
    showAlert(t('removeQuestion'), undefined, [
      { text: t('remove'), style: 'destructive', onPress: remove },
      { text: t('cancel'), style: 'cancel' },
    ])
  return { isBusy, ask }
}

/** Loads the entry itself, because a link or push message may open one that has changed or isn't in the list. */
const EntryDetailsScreen = bindStyle(ext('EntryDetailsScreen'))<ScreenProps<{ entryId: Id }>>(props => {
  const { entryId } = getRouteParams(props)
  const listed = useSelector(state => readRecord<Entry>(ENTRIES, entryId, state))
  // `gcTime: 0` forgets the response when the page closes. On the next visit, the list may be newer.
  const { data, error, refetch } = useQuery({ queryKey: [ENTRIES, { entryId }], queryFn: () => fetchEntry(entryId), gcTime: 0 })
  const entry = data ?? listed
  useOnReturn(refetch)
  useScreenTitle(entry?.title)
  const removal = useRemoval(entryId, props.navigation)

  if (readFailure(error).status === 404) return <EmptyStateView message={t('entryGone')} />
  if (!entry) return error ? <LoadFailure onRetry={refetch} /> : <Spinner styleName="xl-gutter-top" />
  return (
    <Screen testID="screen.entry">
      <ScrollView>
        {error && <LoadFailure isPart message={t('entryOutdated')} onRetry={refetch} />}
        <Text style={props.style.text}>{entry.text}</Text>
        <VrelButton
          testID="entry.remove"
          styleName="secondary"
          viewStyle={{ marginVertical: 15 }}
          loading={removal.isBusy}
          onPress={removal.ask}
        >
          {t('remove')}
        </VrelButton>
      </ScrollView>
    </Screen>
  )
})

export default EntryDetailsScreen
