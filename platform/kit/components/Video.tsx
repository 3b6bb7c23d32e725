// This import defines globals that the video player needs in browsers.
import 'expo-modules-core'
import { deviceInfo } from '@app/device/device-info'
import { withHttps } from '@app/device/links'
import { openSystemSheet } from '@app/device/modal/systemSheet'
import { WebView } from '@app/device/web-view'
import { useVideoPlayer, VideoView } from 'expo-video'
import { type ComponentProps, useEffect, useRef, useState } from 'react'
import { View, type ViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { themeColour } from '../style/variables'
import { buttonNames } from './buttonNames'
import { EmptyStateView } from './EmptyStateView'
import { Icon } from './Icon'
import { ImageBackground } from './Image'
import type { Kit } from './kitProps'
import { forScreenReaders } from './kitProps'
import { Overlay } from './surfaces'
import { TouchableOpacity } from './TouchableOpacity'
import { embeddedPlayer, isYouTubePlayer } from './videoAddress'

export type VideoProps = Kit<ViewProps> & { source?: { uri: string }; poster?: string }

/** Plays a video file, with controls. For addresses of YouTube and Vimeo, it shows their embedded player. */
export const Video = bindStyle('brivola.ui.Video')<VideoProps>(({ source, poster, style, styleName, ...props }) => {
  const player = source?.uri && embeddedPlayer(source.uri)
  const [attempt, setAttempt] = useState(0)
  return (
    <View {...forScreenReaders(props)} style={leafStyle(style)}>
      {player ? (
        <WebView
          source={{ uri: player, headers: { Referer: referrerFor(player) } }}
          options={inPlace}
          renderError={reload => <VideoFailure onRetry={reload} />}
          style={fill}
        />
      ) : (
        source?.uri && (
          <FilePlayer key={`${attempt} ${source.uri}`} uri={source.uri} poster={poster} onRetry={() => setAttempt(attempt + 1)} />
        )
      )}
    </View>
  )
})

/** Both players refuse to play without a referrer. For YouTube, it must be the app's id, written as a web address. */
const referrerFor = (player: string) =>
  isYouTubePlayer(player) ? `https://${deviceInfo.appId.toLowerCase()}` : new URL(player).origin

function VideoFailure({ onRetry }: { onRetry: () => void }) {
  // The message needs its own background, because the frame around a video is dark in every theme.
  const messageStyle = { ...fill, justifyContent: 'center', backgroundColor: themeColour('backgroundColor') }
  return <EmptyStateView styleName="part" style={messageStyle} message={buttonNames.videoFailed()} onRetry={onRetry} />
}

/** Plays a video file. The video stops when this component unmounts. */
function FilePlayer({ uri, poster, onRetry }: { uri: string; poster?: string; onRetry: () => void }) {
  const player = useVideoPlayer({ uri: withHttps(uri) })
  const [isCovered, setCovered] = useState(Boolean(poster))
  const [hasFailed, setFailed] = useState(false)
  useEffect(() => {
    const listening = player.addListener('statusChange', ({ status }) => setFailed(status === 'error'))
    return () => listening.remove()
  }, [player])
  const leaveFullScreen = useRef<() => void>(undefined)
  const enterFullScreen = () =>
    openSystemSheet(
      () =>
        new Promise<void>(resolve => {
          leaveFullScreen.current = resolve
        }),
    )
  const start = () => {
    setCovered(false)
    player.play()
  }
  if (hasFailed && !isCovered) return <VideoFailure onRetry={onRetry} />
  return (
    <>
      <VideoView
        player={player as ComponentProps<typeof VideoView>['player']}
        nativeControls
        onFullscreenEnter={enterFullScreen}
        onFullscreenExit={() => leaveFullScreen.current?.()}
        contentFit="contain"
        style={fill}
      />
      {isCovered && (
        <TouchableOpacity accessibilityRole="button" accessibilityLabel={buttonNames.play()} style={cover} onPress={start}>
          <ImageBackground source={{ uri: poster }} styleName="fill-parent h-center v-center">
            <Overlay styleName="rounded-small">
              <Icon name="play" />
            </Overlay>
          </ImageBackground>
        </TouchableOpacity>
      )}
    </>
  )
}

/** Otherwise, iPhones would open the video in their own player. */
const inPlace = { allowsInlineMediaPlayback: true }
const fill = { width: '100%', height: '100%' } as const
const cover = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 }
