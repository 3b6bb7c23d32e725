import { bindStyle, Divider, EmptyStateView, PullToRefresh, Screen, ScrollView, Spinner, Text, View } from '@app/kit'
import { Html } from '@app/kit/html'
import { isBusy, isInitialized, shouldRefresh, useLoadWhenDue } from '@app/resources'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { PageTitle } from 'brivola.application/app/PageTitle'
import { useOnReturn } from 'brivola.navigation/app/decorators/focus'
import { useContentTitle } from 'brivola.navigation/app/header/useScreenTitle'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useWindowDimensions } from 'react-native'
import { ScalableImage } from 'tarvik.core-ui/app/pictures/ScalableImage'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { ext } from './names'
import { PageFile } from './PageFile'
import { type AppPage, fetchAppPage, getAppPageById, getPage, usePages } from './pages'
import { t } from './texts'

interface Params {
  pageId?: string
  /** The key of the list that contains the page. */
  collectionKey?: string
}

/** Returns the page from the list. If its content depends on the customer, loads it separately, and again after each login. */
function usePage(pageId: string, collectionKey?: string) {
  const dispatch = useDispatch()
  const list = usePages(collectionKey)
  const listed = useSelector(state => getPage(state, pageId, collectionKey))
  const personal = useSelector(state => getAppPageById(state, pageId))
  const isSignedIn = useSelector(isAuthenticated)
  const isPersonal = Boolean(listed?.user_specific)
  const needsPersonalPage = isPersonal && isSignedIn
  const personalPage = personal.id === undefined ? undefined : (personal as AppPage)
  // Ignores the error, because the screen reads failures from the page's status.
  const loadPersonalPage = () => dispatch(fetchAppPage(pageId)).catch(() => undefined)

  // Also runs after a login or a change of the language, because the page is then stale.
  useLoadWhenDue(needsPersonalPage && pageId, shouldRefresh(personal), () => {
    if (needsPersonalPage && !isBusy(personal)) void loadPersonalPage()
  })

  const page = isPersonal ? personalPage : listed
  const reload = () => Promise.all([list.refresh(), needsPersonalPage && loadPersonalPage()])
  useOnReturn(() => {
    if (!page) void reload()
  })
  return {
    page,
    isForbidden: isPersonal && !isSignedIn,
    isLoading: !page && (list.status.isBusy || (isPersonal && (isBusy(personal) || !isInitialized(personal)))),
    reload,
  }
}

export default bindStyle(ext('PageScreen'))<ScreenProps<Params>>(({ route, style }) => {
  const { pageId, collectionKey, shortcut } = getRouteParams({ route })
  const settings = shortcut?.settings ?? {}
  const { page, isForbidden, isLoading, reload } = usePage(
    String(pageId || settings.pageId || settings.greeting || ''),
    collectionKey,
  )
  useContentTitle(page?.name)

  const content = () => {
    if (isForbidden) return <EmptyStateView icon="error" message={t('userPageNoPermissionErrorMessage')} />
    if (isLoading) return <Spinner styleName="xl-gutter-top" />
    if (!page) return <LoadFailure message={t('defaultPlaceholderMessage')} onRetry={reload} />
    if (page.file) return <PageFile url={page.file} turnsPages={settings.enablePageTurnEffect} />
    return (
      <ScrollView refreshControl={<PullToRefresh refreshing={false} onRefresh={reload} style={style?.refreshControl} />}>
        <PageText page={page} isPlain={settings.htmlView === 'brivola_html'} />
      </ScrollView>
    )
  }
  return <Screen testID="screen.page">{content()}</Screen>
})

const plainText = { p: { marginBottom: 0 }, img: { resizeMode: 'contain' } }

function PageText({ page: { image, name, subtitle, info }, isPlain }: { page: AppPage; isPlain: boolean }) {
  const { width, height } = useWindowDimensions()
  return (
    <>
      {image ? (
        // In landscape, a picture as wide as the screen may leave no room for the text. But it must never be narrower than in portrait,
        // because it may contain a text itself.
        <View styleName="h-center">
          <ScalableImage
            source={{ uri: image }}
            width={width}
            minWidth={Math.min(width, height)}
            maxHeight={height * 0.6}
            accessible={false}
          />
        </View>
      ) : null}
      <View styleName="solid">
        {name ? (
          <View styleName="md-gutter-horizontal lg-gutter-top md-gutter-bottom">
            <PageTitle styleName="h-center">{name}</PageTitle>
            {subtitle ? <Text styleName="h-center">{subtitle}</Text> : null}
          </View>
        ) : null}
        {info && isPlain ? (
          <View styleName="md-gutter-horizontal md-gutter-bottom">
            <Html body={info} style={plainText} />
          </View>
        ) : null}
        {info && !isPlain ? <VrelHtml html={info} /> : null}
        <Divider />
      </View>
    </>
  )
}
