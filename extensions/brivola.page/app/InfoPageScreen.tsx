import { lazyPart } from '@app/framework'
import { bindStyle, Caption, Divider, Image, Screen, ScrollView, Spinner, View } from '@app/kit'
import type { State } from '@app/resources'
import { getExtensionSettings } from '@app/settings/selectors'
import { type PageRecord, useContentPage, usePageHeader } from 'brivola.about/app/useContentPage'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { PageTitle } from 'brivola.application/app/PageTitle'
import { withChildrenRequired } from 'brivola.navigation/app/folders/withSubNavigationScreen'
import { pictureBar } from 'brivola.navigation/app/header/headerStyles'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { useMemo } from 'react'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { ext } from './names'
import { PAGE_SCHEMA } from './state'

interface InfoPage extends PageRecord {
  subtitle?: string
  /** HTML */
  info?: string
}

interface PageScreenProps extends ScreenProps {
  /** The shortcut without its hidden children. */
  shortcut: Shortcut
}

const layouts = () => import('brivola.navigation/app/folders/layouts')
const IconGrid = lazyPart(async () => (await layouts()).IconGrid)
const FolderList = lazyPart(async () => (await layouts()).FolderList)

const select = (state: State) => state['brivola.page'].allPage

/** Returns header options that show the client's picture, if the client's settings limit it to first screens and hide titles. */
function usePictureHeader() {
  const settings = useSelector(state => getExtensionSettings(state, 'brivola.navigation'))
  const hasPicture = settings.backgroundImageEnabledFirstScreen && !settings.showTitle
  return useMemo(() => (hasPicture ? pictureBar(settings) : undefined), [hasPicture, settings])
}

/** Shows a page of the client's content. The shortcut's children appear below it as a menu. */
const PageWithMenu = bindStyle(ext('PageScreen'))<PageScreenProps>(props => {
  const { shortcut } = props
  const page = useContentPage<InfoPage>(props, { schema: PAGE_SCHEMA, select })
  const pictureHeader = usePictureHeader()
  const { screenSettings } = getRouteParams(props)
  const menu = shortcut.children?.length ? <Menu {...props} /> : null
  // The menu is part of the configuration, so it appears before the page's text has loaded.
  const isLoading = page.isLoading && !menu
  const onScroll = usePageHeader(props, { ...page, isLoading, title: shortcut.title ?? '', pictureHeader })

  const content = () => {
    if (isLoading) return <Spinner styleName="xl-gutter-top" />
    if (page.emptyState && !menu) return <LoadFailure styleName="wide-subtitle" {...page.emptyState} />
    return (
      <ScrollView onScroll={onScroll} scrollEventThrottle={16}>
        {page.record && <PageText page={page.record} imageSize={screenSettings?.imageSize} />}
        {(page.hasFailed || page.isLoading) && <LoadFailure isPart isLoading={page.isLoading} onRetry={page.tryAgain} />}
        {page.record && menu && <Divider />}
        {menu}
      </ScrollView>
    )
  }
  return <Screen testID="screen.infoPage">{content()}</Screen>
})

function PageText({ page: { name = '', subtitle, image, info }, imageSize = 'large' }: { page: InfoPage; imageSize?: string }) {
  return (
    <>
      {image?.url ? <Image styleName={imageSize} source={{ uri: image.url }} /> : <Divider />}
      <View styleName="solid">
        <View styleName={`vertical xl-gutter-top md-gutter-horizontal ${image?.url ? 'lg' : 'xl'}-gutter-bottom`}>
          <PageTitle styleName="h-center md-gutter-bottom">{name}</PageTitle>
          {subtitle ? <Caption styleName="h-center">{subtitle}</Caption> : null}
        </View>
        {info ? <VrelHtml html={info} /> : null}
      </View>
    </>
  )
}

function Menu(props: PageScreenProps) {
  const { shortcut, screenSettings = {} } = getRouteParams(props)
  const [Layout, layoutSettings] =
    shortcut?.settings?.navigationLayoutType === 'list' ? [FolderList, screenSettings.list] : [IconGrid, screenSettings.iconGrid]
  const { showIcon, showText } = screenSettings
  const route = useMemo(
    () => ({ ...props.route, params: { screenSettings: { showIcon, showText, ...layoutSettings } } }),
    [props.route, showIcon, showText, layoutSettings],
  )
  return <Layout {...props} styleName="paper" route={route} style={undefined} isPartOfPage />
}

export default withChildrenRequired(PageWithMenu)
