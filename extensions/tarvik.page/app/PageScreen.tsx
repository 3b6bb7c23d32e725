import { bindStyle, Divider, EmptyStateView, PullToRefresh, Screen, ScrollView, Spinner, Text, Title, View } from '@app/kit'
import { Html } from '@app/kit/html'
import { isBusy, isInitialized, isValid, statusOf } from '@app/resources'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useEffect } from 'react'
import { useWindowDimensions } from 'react-native'
import { getVrelSettings, isAuthenticated } from 'tarvik.auth/app/state/selectors'
import { ScalableImage } from 'tarvik.vrelmont/app/pictures/ScalableImage'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { ext } from './names'
import { PageFile } from './PageFile'
import { type AppPage, fetchAppPage, getAppPageById, usePages } from './pages'
import { t } from './texts'

interface Params {
  pageId?: string
  /** The group whose list holds the page. */
  collectionKey?: string
}

/** The page from the list; one that is made for each customer is asked for by itself, whenever he has signed in. */
function usePage(pageId: string, collectionKey?: string) {
  const dispatch = useDispatch()
  const list = usePages(collectionKey)
  const listed = list.items.find(({ id }) => String(id) === pageId)
  const own = useSelector(state => getAppPageById(state, pageId))
  const isSignedIn = useSelector(isAuthenticated)
  const isPersonal = Boolean(listed?.user_specific)
  // A failure shows in the status.
  const loadOwn = () => dispatch(fetchAppPage(pageId)).catch(() => undefined)

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each page and each login
  useEffect(() => {
    if (isPersonal && isSignedIn) void loadOwn()
  }, [isPersonal, isSignedIn, pageId])

  const isOwnReady = isInitialized(own) && isValid(own)
  const isWaitingForOwn = isPersonal && isSignedIn && !isOwnReady && (isBusy(own) || statusOf(own).changedAt === null)
  return {
    page: isPersonal ? (isOwnReady ? (own as AppPage) : undefined) : listed,
    isForbidden: isPersonal && !isSignedIn,
    isLoading: (!listed && list.status.isBusy) || (isWaitingForOwn && !statusOf(own).error),
    reload: () => Promise.all([list.refresh(), isPersonal && isSignedIn && loadOwn()]),
  }
}

export default bindStyle(ext('PageScreen'))(({ route, style }: ScreenProps<Params>) => {
  const { pageId, collectionKey, shortcut } = getRouteParams<Params>({ route })
  const settings = shortcut?.settings ?? {}
  const { page, isForbidden, isLoading, reload } = usePage(
    String(pageId ?? settings.pageId ?? settings.greeting ?? ''),
    collectionKey,
  )

  if (isForbidden) return <EmptyStateView icon="error" message={t('userPageNoPermissionErrorMessage')} />
  if (isLoading) return <Spinner styleName="xl-gutter-top" />
  if (!page) {
    return (
      <EmptyStateView
        icon="refresh"
        message={t('defaultPlaceholderMessage')}
        retryButtonTitle={t('placeholderRetryButtonTitle')}
        onRetry={reload}
      />
    )
  }
  return (
    <Screen styleName="paper" testID="screen.page">
      {page.file ? (
        <PageFile url={page.file} turnsPages={settings.enablePageTurnEffect} />
      ) : (
        <ScrollView refreshControl={<PullToRefresh refreshing={false} onRefresh={reload} style={style?.refreshControl} />}>
          <PageText page={page} isPlain={settings.htmlView === 'brivola_html'} />
        </ScrollView>
      )}
    </Screen>
  )
})

const plainText = { p: { marginBottom: 0 }, img: { resizeMode: 'contain' } }

function PageText({ page: { image, name, subtitle, info }, isPlain }: { page: AppPage; isPlain: boolean }) {
  const { width } = useWindowDimensions()
  const keepsCase = useSelector(state => getVrelSettings(state, 'application')?.disable_uppercase_page_titles)
  return (
    <>
      {image ? <ScalableImage source={{ uri: image }} width={width} accessible={false} /> : null}
      <View styleName="solid">
        {name ? (
          <View styleName="md-gutter-horizontal lg-gutter-top md-gutter-bottom">
            <Title styleName="h-center">{keepsCase ? name : name.toUpperCase()}</Title>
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
