import { bindStyle, Image, Screen } from '@app/kit'
import type { State } from '@app/resources'
import { usePageTitle } from 'brivola.application/app/PageTitle'
import { selectors } from 'brivola.i18n/app/state'
import { DetailsLayout } from 'brivola.layouts/app/DetailsLayout'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { FooterButtons, OpeningHours, PlaceOnMap } from './AboutParts'
import { ext } from './names'
import { ABOUT_SCHEMA } from './state'
import { type PageRecord, useContentPage, usePageHeader } from './useContentPage'

export interface About extends PageRecord {
  /** HTML */
  info?: string
  hours?: string
  location?: { latitude?: string; longitude?: string; formattedAddress?: string } | null
  phone?: string
  mail?: string
  twitter?: string
  linkedin?: string
  facebook?: string
  instagram?: string
}

const select = (state: State) => state['brivola.about'].allAbout

/** Shows the client's own description: text, place, opening hours and ways to get in touch. */
export const AboutScreen = bindStyle(ext('AboutScreen'))<ScreenProps>(props => {
  const { shortcut, screenSettings = {} } = getRouteParams(props)
  const channelId = useSelector(selectors.getActiveChannelId)
  const page = useContentPage<About>(props, { schema: ABOUT_SCHEMA, select, query: { 'filter[channels]': channelId } })
  const about = page.record ?? {}
  const name = usePageTitle(about.name)
  const isClear = screenSettings.navigationBarStyle === 'clear'
  const onScroll = usePageHeader(props, { ...page, title: (isClear && name) || (shortcut?.title ?? '') })
  const picture = about.image?.url
  return (
    <Screen testID="screen.about">
      <DetailsLayout
        isLoading={page.isLoading}
        emptyStateViewProps={page.emptyState}
        LeadImage={
          picture ? () => <Image styleName={screenSettings.imageSize ?? 'large'} source={{ uri: picture }} /> : undefined
        }
        title={name}
        onScroll={onScroll}
      >
        {about.info ? <VrelHtml html={about.info} /> : null}
        <PlaceOnMap about={about} />
        <OpeningHours htmlContent={about.hours} />
        <FooterButtons about={about} />
      </DetailsLayout>
    </Screen>
  )
})
