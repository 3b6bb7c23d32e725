/*
 * Switches between sample content in several list, grid and details layouts and the skeletons
 * shown while such content loads. One hook builds the items and the resolvers that tell a layout
 * which field to read, and both content groups spread its result into their layouts. Each sample
 * sits in a box of fixed height that reaches the edges of the screen. A button flips the loading
 * flag; nothing is really loaded.
 */
import { Button, Icon, Image, Text, View } from '@app/kit'
import { getBuildConfig } from '@app/settings'
import { DetailsLayout, DetailsSkeletonPlaceholder } from 'brivola.layouts/app/DetailsLayout'
import { Grid122Layout } from 'brivola.layouts/app/grid/Grid122Layout'
import { CompactListLayout } from 'brivola.layouts/app/lists/CompactListLayout'
import { LargeListLayout } from 'brivola.layouts/app/lists/LargeListLayout'
import {
  CompactListSkeletonPlaceholder,
  FixedGridSkeletonPlaceholder,
  LargeListSkeletonPlaceholder,
  TileListSkeletonPlaceholder,
} from 'brivola.layouts/app/skeletons'
import { type ReactNode, useState } from 'react'
import { useText } from '../texts'

/**
 * Returns the bare address, which is what the items hold; where an image needs a source object,
 * the caller wraps it in one with uri. The settings are read at each call and not at import.
 */
const picture = (name: string) => `${getBuildConfig().serverApiEndpoint}/media/${name}`
const doNothing = () => {}
/**
 * A function that returns the button, because the layouts take it as renderActions. The press
 * itself has no effect.
 */
const favourite = () => (
  <Button styleName="clear" accessibilityLabel="Favorit" onPress={doNothing}>
    <Icon name="add-to-favorites-off" />
  </Button>
)

/** Gives a layout the full width of the screen, as it has in the app. */
const OnScreen = ({ height, children }: { height: number; children: ReactNode }) => (
  <View style={{ height, marginHorizontal: -15 }}>{children}</View>
)

/**
 * Returns the props that the layouts have in common. A layout that needs more, such as subtitles
 * or an overlay, adds them after the spread.
 */
function useLayoutProps() {
  const text = useText()
  const long = text(
    'Latte Art zu Hause: Herz, Rosetta und Tulpe in fünf ruhigen Schritten gegossen',
    'Latte art at home: heart, rosetta and tulip poured in five calm steps',
  )
  // Matched with files by position, so a title added or moved here needs the same change there.
  // The second title is much longer than the others.
  const titles = [
    text('So rösten wir', 'How we roast'),
    long,
    text('Filterkaffee', 'Filter coffee'),
    text('Zu Besuch in Huila', 'A visit to Huila'),
    text('Der Tisch am Fenster', 'The table by the window'),
  ]
  const files = ['roaster.jpg', 'latte-art.jpg', '', 'trip.jpg', 'shop-2.jpg']
  // The index becomes both the id and part of the duration: id 0 gives 02:15 and id 4 gives 06:15.
  // The fixed leading zero fits up to id 7. The image resolver is a dotted path because the
  // address lies inside video.
  return {
    data: titles.map((name, id) => ({
      id,
      name,
      duration: `0${id + 2}:15`,
      video: { thumbnailurl: files[id] && picture(files[id]) },
    })),
    titleResolver: 'name',
    imageUrlResolver: 'video.thumbnailurl',
    onPress: doNothing,
  }
}

function Lists() {
  const text = useText()
  const layout = useLayoutProps()
  // Shows both forms of resolver: a function that returns the same text for all items, and the
  // name of a field that differs from item to item.
  const subtitles = { subtitleLeftResolver: () => text('vor 3 Tagen', '3 days ago'), subtitleRightResolver: 'duration' }
  // The last list gets no data and no shared props, only a title resolver and the settings for its
  // empty state.
  return (
    <>
      <OnScreen height={420}>
        <CompactListLayout {...layout} {...subtitles} renderActions={favourite} />
      </OnScreen>
      <OnScreen height={680}>
        <LargeListLayout
          {...layout}
          {...subtitles}
          renderActions={favourite}
          hasOverlay
          overlayStyleName="rounded-small"
          renderOverlayChild={() => <Icon name="play" />}
        />
      </OnScreen>
      <OnScreen height={300}>
        <CompactListLayout
          titleResolver="name"
          emptyStateMessage={text('Noch keine Videos', 'No videos yet')}
          emptyStateIconName="error"
          emptyStateAction={doNothing}
        />
      </OnScreen>
    </>
  )
}

function Pages() {
  const text = useText()
  const layout = useLayoutProps()
  // DetailsLayout receives the component itself and not an element, so this has to stay a
  // function.
  const LeadImage = () => <Image styleName="large-wide" source={{ uri: picture('shop-1.jpg') }} />
  // Ignores the item, so all entries of the grid get the same subtitle.
  const subtitle = () =>
    text('Ein kurzer Film aus unserer Rösterei in Wien, mit Musik.', 'A short film from our roastery in Vienna, with music.')
  return (
    <>
      <OnScreen height={980}>
        <Grid122Layout {...layout} subtitleResolver={subtitle} renderActions={favourite} hasFeaturedItem />
      </OnScreen>
      <OnScreen height={460}>
        <DetailsLayout title={text('Über uns', 'About us')} LeadImage={LeadImage}>
          <Text styleName="md-gutter">
            {text(
              'Seit 1998 rösten wir selbst, jeden Dienstag und Freitag.',
              'We have been roasting ourselves since 1998, every Tuesday and Friday.',
            )}
          </Text>
        </DetailsLayout>
      </OnScreen>
    </>
  )
}

/**
 * The elements are created once at import and reused whenever the skeletons are shown. Each height
 * belongs to the box around the skeleton, not to the skeleton itself.
 */
const skeletons = [
  { height: 680, skeleton: <CompactListSkeletonPlaceholder hasFeaturedItem /> },
  { height: 680, skeleton: <LargeListSkeletonPlaceholder /> },
  { height: 420, skeleton: <FixedGridSkeletonPlaceholder /> },
  { height: 300, skeleton: <TileListSkeletonPlaceholder /> },
  { height: 500, skeleton: <DetailsSkeletonPlaceholder /> },
]

/**
 * The index can serve as the key because the array is fixed and never reordered.
 */
const Skeletons = () =>
  skeletons.map(({ height, skeleton }, index) => (
    <OnScreen key={index} height={height}>
      {skeleton}
    </OnScreen>
  ))

/** Placeholders of loading content, and the content that replaces them. */
export function Layouts() {
  const text = useText()
  const [isLoading, setIsLoading] = useState(false)
  // The label names the state that a press leads to, not the current one. Switching unmounts one
  // group and mounts the other, so state inside the layouts does not survive it.
  return (
    <View style={{ gap: 30 }}>
      <Button styleName="secondary" onPress={() => setIsLoading(!isLoading)} testID="components.layouts.loading">
        <Text>{isLoading ? text('Geladen', 'Loaded') : text('Beim Laden', 'While loading')}</Text>
      </Button>
      {isLoading ? (
        <Skeletons />
      ) : (
        <>
          <Lists />
          <Pages />
        </>
      )}
    </View>
  )
}
