import { bindStyle, Divider, EmptyStateView, ListView, Row, Screen, Text, TouchableOpacity } from '@app/kit'
import { useResourceList } from '@app/resources'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { ext } from '../names'
import { t } from '../texts'
import { type Entry, fetchEntries, getEntries } from './entries'

/** `style` has the parts defined in `theme.ts`. */
export const EntryRow = bindStyle(ext('EntryRow'))<Entry>(({ id, title, style }) => (
  <TouchableOpacity
    testID={`entry.${id}`}
    accessibilityRole="button"
    onPress={() => navigateTo(ext('EntryDetailsScreen'), { entryId: id })}
  >
    <Row>
      <Text style={style.title}>{title}</Text>
    </Row>
    <Divider styleName="line" />
  </TouchableOpacity>
))

const renderEntry = (entry: Entry) => <EntryRow {...entry} />

export default function EntryListScreen() {
  const entries = useResourceList<Entry>(getEntries, { load: fetchEntries })
  return (
    <Screen testID="screen.entries">
      {/* Otherwise, customers would take an old list for the current one. */}
      {entries.status.isError && entries.items.length > 0 && (
        <LoadFailure isPart message={t('entriesMissing')} onRetry={entries.refresh} />
      )}
      <ListView
        list={entries}
        renderRow={renderEntry}
        emptyView={
          entries.status.isError ? <LoadFailure onRetry={entries.refresh} /> : <EmptyStateView message={t('noEntries')} />
        }
      />
      <VrelButton testID="entries.add" viewStyle={{ marginVertical: 15 }} onPress={() => navigateTo(ext('EntryFormScreen'))}>
        {t('addEntry')}
      </VrelButton>
    </Screen>
  )
}
