import { type AppStateName, appState } from '@app/device/app-state'
import { platform } from '@app/device/platform'
import { Caption, Screen, ScrollView, ShareButton, Tile, Title } from '@app/kit'
import { Video } from '@app/kit/video'
import { useIsFocused } from '@react-navigation/native'
import { composeNavigationStyles } from 'brivola.navigation/app/header/headerStyles'
import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react'
import { useTicking } from 'tarvik.vrelmont/app/device/timing'
import { relativeTime } from 'tarvik.vrelmont/app/texts/relativeTime'

export function useVideoHeader(
  navigation: { setOptions(options: object): void },
  title = '',
  renderRight?: (tint?: object) => ReactNode,
) {
  // Updates the header when another video is shown.
  const show = useEffectEvent((title: string) =>
    navigation.setOptions({
      ...composeNavigationStyles(['boxing']),
      title,
      headerRight: ({ tintColor }: { tintColor?: object }) => renderRight?.(tintColor) ?? null,
    }),
  )
  useLayoutEffect(() => show(title), [title])
}

export const shareVideo = (title?: string, url?: string) => (tint?: object) => (
  <ShareButton styleName="clear" title={title} url={url} tint={tint} />
)

/**
 * Returns whether to show the video player: not behind another screen and, on Android, not in the background, because the sound
 * would continue.
 */
function usePlayerAllowed() {
  const isInFront = useIsFocused()
  const [state, setState] = useState<AppStateName>('active')
  useEffect(() => appState.on(setState), [])
  return isInFront && (state === 'active' || platform.os !== 'android' || platform.browser)
}

interface VideoPageProps {
  title?: string
  time?: string
  duration?: string
  url?: string
  poster?: string
  /** The text below the player. */
  children?: ReactNode
}

export function VideoPage({ title = '', time, duration, url, poster, children }: VideoPageProps) {
  const mayPlay = usePlayerAllowed()
  const age = useTicking(() => relativeTime(time))
  return (
    <Screen styleName="paper" testID="screen.video">
      <ScrollView>
        {/* Without a source, the player stops, but its frame stays, so that the text below doesn't move. */}
        {url ? <Video source={mayPlay ? { uri: url } : undefined} poster={poster} /> : null}
        <Tile styleName="text-centric">
          <Title styleName="lg-gutter-top md-gutter-bottom md-gutter-horizontal">{title}</Title>
          <Caption styleName="md-gutter-bottom">{[age, duration].filter(Boolean).join('    ')}</Caption>
        </Tile>
        {children}
      </ScrollView>
    </Screen>
  )
}
