/*
 * Connects a filter panel and a sort control to captions that show what each of them reports. A
 * change in the filters arrives as a string, is displayed as it is, and starts a short simulated
 * loading phase. Sorting reports separately and triggers no loading.
 */
import { Caption, Text, View } from '@app/kit'
import { useState } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { GenericSort } from 'tarvik.core-ui/app/sort/GenericSort'
import { GenericFilter } from 'tarvik.vrelmont/app/lists/GenericFilter'
import { useText } from '../texts'
import { useFilters } from './sampleFilters'

const LOADING_MS = 600

/** The panels that filter and sort a list. Below each one is the query that the server would get. */
export function Filters() {
  const text = useText()
  const filters = useFilters()
  // Shared by the button above and the panel's own toggle, so both open and close the same panel.
  const [isCollapsed, setCollapsed] = useState(false)
  const [sent, setSent] = useState('')
  const [ordering, setOrdering] = useState('')
  const [isLoading, setLoading] = useState(false)
  const toggle = () => setCollapsed(!isCollapsed)
  // The string is shown at once, while the panel counts as loading for another 600 ms; no request
  // is made.
  function send(filterValues: string) {
    setSent(filterValues)
    setLoading(true)
    setTimeout(() => setLoading(false), LOADING_MS)
  }
  // The keys stay the same in both languages, and only the labels are translated.
  const sortFields = [
    { key: 'name', label: text('Name', 'Name') },
    { key: 'points', label: text('Sterne', 'Stars') },
  ]
  return (
    <View style={{ gap: 15, marginHorizontal: -15 }}>
      <VrelButton testID="components.filter.toggle" styleName="general md-vrel-button secondary" onPress={toggle}>
        <Text>{text('Filter', 'Filter')}</Text>
      </VrelButton>
      <GenericFilter
        filters={filters}
        isCollapsible
        isCollapsed={isCollapsed}
        toggleFilter={toggle}
        autoChangeTrigger={false}
        loadingInProgress={isLoading}
        onFilterChange={send}
        style={{ container: { marginHorizontal: 15 } }}
      />
      <Caption testID="components.filter.sent" styleName="md-gutter-horizontal">
        {sent}
      </Caption>
      <GenericSort settings={{ sortFields }} onChange={report => setOrdering(report.ordering)} />
      <Caption testID="components.sort.sent" styleName="md-gutter-horizontal">
        {ordering}
      </Caption>
    </View>
  )
}
