import { backButton } from '@app/device/back-button'
import { useEffect, useState } from 'react'

const messages = { begin: 'app.fullScreen.begin', end: 'app.fullScreen.end' }

/**
 * A script for pages on Android. It tells the app when a part of the page, such as a video, fills the display, and when that ends. It
 * also pauses videos when the customer leaves the app, as iPhones do by themselves. The app can't do that itself, because React
 * Native runs no scripts in a page while the app is in the background.
 */
export const videoScript = `(function () {
  if (window.appWatchesVideos) return
  window.appWatchesVideos = true
  function tell() {
    ReactNativeWebView.postMessage(document.fullscreenElement ? '${messages.begin}' : '${messages.end}')
  }
  document.addEventListener('fullscreenchange', tell)
  document.addEventListener('webkitfullscreenchange', tell)
  document.addEventListener('visibilitychange', function () {
    if (document.hidden) document.querySelectorAll('video, audio').forEach(function (player) {
      if (!player.muted) player.pause()
    })
  })
})();`

/**
 * On Android, makes the back button end the full screen. Otherwise, it would close the screen below. Returns a function that reads
 * the messages of `videoScript`, and returns false for all others.
 */
export function useFullScreen(run: (script: string) => void): (message: string) => boolean {
  const [isFull, setFull] = useState(false)
  // biome-ignore lint/correctness/useExhaustiveDependencies: `run` always does the same
  useEffect(() => {
    if (!isFull) return undefined
    return backButton.on(() => {
      setFull(false)
      run('document.exitFullscreen(); true')
      return true
    })
  }, [isFull])
  return message => {
    if (message !== messages.begin && message !== messages.end) return false
    setFull(message === messages.begin)
    return true
  }
}
