import { Divider, EmptyStateView, ListView, Row, Screen, Text } from '@app/kit'
import { useResourceList } from '@app/resources'
import { t } from '../texts'
import { type Entry, fetchEntries, getEntries } from './entries'

const renderEntry = ({ id, title }: Entry) => (
  <>
    <Row testID={`entry.${id}`}>
      <Text>{title}</Text>
    </Row>
    <Divider styleName="line" />
  </>
)

export default function EntriesScreen() {
  const entries = useResourceList<Entry>(getEntries, { load: fetchEntries })
  const nothing = t(entries.status.isError ? 'entriesFailed' : 'noEntries')
  return (
    <Screen testID="screen.entries">
      <ListView
        list={entries}
        renderRow={renderEntry}
        emptyView={<EmptyStateView message={nothing} retryButtonTitle={t('tryAgain')} onRetry={entries.refresh} />}
      />
    </Screen>
  )
}
