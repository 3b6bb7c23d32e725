import { bindStyle, Divider, EmptyStateView, ListView, Row, Screen, Text } from '@app/kit'
import { useResourceList } from '@app/resources'
import { ext } from '../names'
import { t } from '../texts'
import { type Entry, fetchEntries, getEntries } from './entries'

/** `style` has the parts of its entry in the style sheet. */
const EntryRow = bindStyle(ext('EntryRow'))<Entry>(({ id, title, style }) => (
  <>
    <Row testID={`entry.${id}`}>
      <Text style={style.title}>{title}</Text>
    </Row>
    <Divider styleName="line" />
  </>
))

const renderEntry = (entry: Entry) => <EntryRow {...entry} />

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
