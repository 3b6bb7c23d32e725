import { showAlert } from '@app/device/alert'
import { bindStyle, ListView, Screen, Text, View } from '@app/kit'
import { getUserStatus } from 'brivola.application/app/customer/relationship'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { useCallback } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { FILTER_ON_ICON } from 'tarvik.core-ui/app/pictures/packaged'
import { TextComponent } from 'tarvik.core-ui/app/TextComponent'
import type { CmsDefinition, CmsModel } from 'tarvik.vrelmont/app/lists/cmsModel'
import { GenericFilter } from 'tarvik.vrelmont/app/lists/GenericFilter'
import { useFilterButton } from 'tarvik.vrelmont/app/lists/useFilterButton'
import type { CmsInstance } from '../models'
import { ext } from '../names'
import { t } from '../texts'
import { EntryCard } from './EntryCard'
import { findUnmetRequirement, mayWrite, replaceTranslationPlaceholder, summaryOf } from './entryRules'
import { PageRow } from './PageRow'
import { useEntries, useModel } from './useEntries'

/** Returns the function that opens an entry, either its web page or its form. Returns undefined if the client allows neither. */
function openerOf(model: CmsModel, definition: CmsDefinition, cmsModelKey: string, instanceData: CmsInstance) {
  if (model.html_layout && !definition.disable_detail_screen)
    return () => navigateTo(ext('CmsDetailsScreen'), { model, instanceData })
  if (mayWrite(definition)) return () => navigateTo(ext('CmsEditScreen'), { cmsModelKey, instanceData })
  return undefined
}

/** Lists the client's or customers' entries of one kind, such as products or orders. */
export default bindStyle(ext('GenericListScreen'))<ScreenProps>(({ navigation, route, style }) => {
  const { shortcut } = getRouteParams({ route })
  const { cmsModelKey, list, filters, settings, changeFilter } = useEntries(shortcut)
  const { model, definition, isReady, hasFailed, load } = useModel(cmsModelKey)
  const userStatus = useSelector(getUserStatus)
  const { isFilterCollapsed, toggleFilter } = useFilterButton(navigation, {
    hasFilters: filters.length > 0,
    text: t('cmsListScreen.navbarFilterItemText'),
    position: 'right',
    openIcon: FILTER_ON_ICON,
  })

  const renderEntry = useCallback(
    (instance: CmsInstance) => {
      const open = openerOf(model, definition, cmsModelKey, instance)
      if (!model.html_layout) {
        return (
          <View style={frame}>
            <EntryCard definition={definition} instance={instance} textStyle={style.text} onPress={open} />
          </View>
        )
      }
      const unmet = findUnmetRequirement(definition, instance, userStatus)
      const explain = () => {
        const { title = '', message = '' } = unmet?.alert ?? {}
        if (title || message) showAlert(title, message)
      }
      return (
        <PageRow
          accessibilityLabel={summaryOf(definition, instance)}
          testID={`cms.entry.${instance.id}`}
          style={unmet ? { ...frame, opacity: 0.5 } : frame}
          onPress={unmet ? explain : open}
          source={{ uri: model.html_layout }}
          height={definition.style?.height ?? undefined}
          webviewProps={instance}
        />
      )
    },
    [model, definition, cmsModelKey, userStatus, style.text],
  )
  const refresh = () => Promise.all([hasFailed && load(), list.refresh()])
  // Shows no entries until the definition is loaded, because it says how to draw an entry and what a tap opens.
  const shown = isReady ? list : { ...list, items: [], status: { ...list.status, isBusy: !hasFailed } }
  return (
    <Screen testID="screen.cmsList">
      <ListView
        list={{ ...shown, refresh }}
        renderRow={renderEntry}
        renderHeader={() => (
          <>
            <Header definition={definition} />
            {filters.length > 0 && (
              <GenericFilter
                filters={filters}
                isCollapsible={settings.isCollapsible ?? false}
                isCollapsed={isFilterCollapsed}
                autoChangeTrigger={settings.autoChangeTrigger ?? true}
                toggleFilter={toggleFilter}
                onFilterChange={changeFilter}
                style={panel}
              />
            )}
          </>
        )}
        emptyView={<Empty {...{ definition, refresh }} hasFailed={hasFailed || list.status.isError} isReady={isReady} />}
        // Each row with a page is a web view. Old phones can't keep many of them open.
        initialListSize={model.html_layout ? 4 : 20}
        {...(model.html_layout && { windowSize: 3 })}
        removeClippedSubviews={false}
        contentContainerStyle={listEnd}
      />
      {isReady && mayWrite(definition) && (
        <VrelButton
          testID="cms.create"
          viewStyle={{ marginVertical: 15 }}
          onPress={() => navigateTo(ext('CmsCreateScreen'), { cmsModelKey })}
        >
          {t('cmsListScreen.createButtonText')}
        </VrelButton>
      )}
    </Screen>
  )
})

const panel = { container: { margin: 15 } }
const frame = { marginHorizontal: 15, marginTop: 15 }
const listEnd = { paddingBottom: 15 }

function Header({ definition }: { definition: CmsDefinition }) {
  const components = Array.isArray(definition.header_components) ? definition.header_components : []
  const props = components.find(component => component?.name === 'TextComponent' && component.props)?.props
  return props ? <TextComponent {...props} text={replaceTranslationPlaceholder(props.text, definition)} /> : null
}

interface EmptyProps {
  definition: CmsDefinition
  hasFailed: boolean
  isReady: boolean
  refresh: () => void
}

function Empty({ definition, hasFailed, isReady, refresh }: EmptyProps) {
  if (hasFailed) return <LoadFailure message={t('cmsListScreen.dataNotAvailable')} onRetry={refresh} />
  if (!isReady) return null
  const { title, description, header_components: header } = definition
  return (
    <View styleName="md-gutter">
      {!header && title ? <Text style={{ fontSize: 18, marginBottom: 5 }}>{title}</Text> : null}
      {description ? <Text>{description}</Text> : null}
    </View>
  )
}
