import { Caption, Divider, View } from '@app/kit'
import type { ReactNode } from 'react'
import type { FilterItem } from 'tarvik.vrelmont/app/lists/filterDefinition'
import { GenericFilter } from 'tarvik.vrelmont/app/lists/GenericFilter'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'

export interface FilterPanelProps {
  filters?: FilterItem[]
  filterSettings?: { isCollapsible?: boolean; autoChangeTrigger?: boolean }
  isFilterCollapsed?: boolean
  toggleFilter?: () => void
}

interface ListHeaderProps extends FilterPanelProps {
  isLoading: boolean
  onFilterChange: (filter: string) => void
  hostHeader?: (() => ReactNode) | ReactNode
}

const inset = { marginHorizontal: 24, marginTop: 20 }

/** Everything above the rows of a list: the filter panel and the header of the surrounding screen. */
export function ListHeader({ filters = [], filterSettings = {}, isFilterCollapsed = true, ...props }: ListHeaderProps) {
  const { toggleFilter, isLoading, onFilterChange, hostHeader } = props
  return (
    <>
      {filters.length > 0 && (
        <View style={isFilterCollapsed ? undefined : inset}>
          <GenericFilter
            filters={filters}
            isCollapsed={isFilterCollapsed}
            isCollapsible={filterSettings.isCollapsible ?? false}
            autoChangeTrigger={filterSettings.autoChangeTrigger ?? true}
            toggleFilter={toggleFilter}
            loadingInProgress={isLoading}
            onFilterChange={onFilterChange}
          />
        </View>
      )}
      {typeof hostHeader === 'function' ? hostHeader() : hostHeader}
    </>
  )
}

interface ScreenCaptionProps {
  /** Empty if the client has removed the heading. */
  text: string
  /** A text by the client that explains the list, as HTML. */
  explanation?: string
}

/** The heading of a list that has a screen of its own, and the client's explanation. */
export const ScreenCaption = ({ text, explanation = '' }: ScreenCaptionProps) =>
  text || explanation ? (
    <>
      <View styleName="md-gutter-horizontal md-gutter-top sm-gutter-bottom">
        {text !== '' && (
          <Caption accessibilityRole="header" styleName="bold-font">
            {text}
          </Caption>
        )}
        {explanation !== '' && <VrelHtml styleName="no-gutter" html={explanation} testID="list.explanation" />}
      </View>
      {explanation !== '' && <Divider styleName="line" />}
    </>
  ) : null
