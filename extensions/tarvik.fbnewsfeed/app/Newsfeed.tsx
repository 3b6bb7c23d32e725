import { WebView } from '@app/device/web-view'
import { bindStyle, Divider, EmptyStateView, Image, ListView, Row, Screen, Spinner, Subtitle, Title, View } from '@app/kit'
import { kindOf, useOnReturn } from '@app/resources'
import { usePagedQuery } from '@app/resources/usePagedQuery'
import { getVrelSettings } from '@app/settings/selectors'
import { useQuery } from '@tanstack/react-query'
import { t as appText } from 'brivola.application/app/texts'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { renderPageError } from 'brivola.web-view/app/usePage'
import { useCallback, useState } from 'react'
import { ext } from './names'
import { ListPostView } from './PostParts'
import { openSocialPage, type Post, publicPage, type SocialPage } from './socialPage'
import { t } from './texts'

let lastOpening = 0

/** Loads the client's social page and its posts. They are cached until the screen closes. */
function useSocialPage(name: string) {
  const isDirect = useSelector(state => getVrelSettings(state, 'facebook')?.enable_direct_api_access ?? false)
  const [opening] = useState(() => ++lastOpening)
  const [page] = useState(() => ({ source: undefined as ReturnType<typeof openSocialPage> | undefined }))
  const open = () => {
    page.source ??= openSocialPage(name, isDirect).catch(error => {
      page.source = undefined
      console.warn('The social page could not be loaded:', kindOf(error))
      throw error
    })
    return page.source
  }
  const info = useQuery({ queryKey: [ext('info'), opening], queryFn: async () => (await open()).readInfo(), retry: false })
  const posts = usePagedQuery<Post>({
    queryKey: [ext('posts'), opening],
    fetchPage: async next => (await open()).readPosts(next),
    isNewestFirst: true,
  })
  useOnReturn(() => {
    if (info.isError) void info.refetch()
    if (posts.items.length) void posts.refresh()
  })
  return { info: info.data, posts, hasFailed: (info.isError && !info.data) || (posts.status.isError && !posts.items.length) }
}

/** Lists the posts of the client's page in a social network. If they can't be loaded, shows the page itself. */
export default bindStyle(ext('ListPostView'))<ScreenProps>(({ route, style }) => {
  const { fbPageName } = getRouteParams({ route }).shortcut?.settings ?? {}
  return (
    <Screen testID="screen.newsfeed">
      {fbPageName ? (
        <Feed name={fbPageName} linkColor={style.featuredColor} />
      ) : (
        <EmptyStateView icon="error" message={appText('preview.noContentErrorMessage')} />
      )}
    </Screen>
  )
})

function Feed({ name, linkColor }: { name: string; linkColor?: string }) {
  const { info, posts, hasFailed } = useSocialPage(name)
  const showsOthers = useSelector(state => getVrelSettings(state, 'facebook')?.show_user_generated_content ?? false)
  const profilePicture = info?.picture?.data?.url
  const renderPost = useCallback(
    (post: Post) => {
      const open = () =>
        navigateTo(ext('PostDetailScreen'), { post, profilePicture, infoId: info?.id, showUserGeneratedContent: showsOthers })
      return <ListPostView {...{ post, profilePicture, linkColor }} showsCounts={showsOthers} onPress={open} />
    },
    [info, profilePicture, showsOthers, linkColor],
  )
  if (hasFailed) {
    return <WebView testID="socialPage" source={{ uri: publicPage(name) }} renderError={renderPageError} style={{ flex: 1 }} />
  }
  if (!info) return <Spinner styleName="xl-gutter-top" />
  return (
    <ListView
      list={posts}
      renderRow={renderPost}
      renderHeader={() => (showsOthers ? <PageHeader page={info} /> : null)}
      emptyView={<EmptyStateView icon="about" message={t('noPosts')} />}
    />
  )
}

const PageHeader = ({ page }: { page: SocialPage }) => (
  <>
    <Row>
      <Image styleName="small" accessible={false} source={{ uri: page.picture?.data?.url }} />
      <View styleName="vertical stretch space-between flexible">
        <Title numberOfLines={2}>{page.name}</Title>
        <Subtitle styleName="md-gutter-right">{t('newsfeed.likeCountText', { count: page.fan_count ?? 0 })}</Subtitle>
      </View>
    </Row>
    <Divider styleName="line" />
  </>
)
