import { embeddedPlayer } from './videoAddress'

const youTube = 'https://www.youtube-nocookie.com/embed/dQw4w9WgXcQ?playsinline=1'

test.each([
  ['a YouTube video', 'https://www.youtube.com/watch?list=a&v=dQw4w9WgXcQ', youTube],
  ['a short link to a YouTube video', 'https://youtu.be/dQw4w9WgXcQ?t=4', youTube],
  ['a YouTube short', 'https://m.youtube.com/shorts/dQw4w9WgXcQ', youTube],
  ['a Vimeo video', 'https://vimeo.com/76979871', 'https://player.vimeo.com/video/76979871'],
  ['a private Vimeo video', 'https://vimeo.com/76979871/ab12cd', 'https://player.vimeo.com/video/76979871?h=ab12cd'],
])('%s is played in the embedded player', (_, uri, player) => expect(embeddedPlayer(uri)).toBe(player))

test.each([
  ['a video file from Vimeo', 'https://player.vimeo.com/external/76979871.hd.mp4?s=1'],
  ['a page whose path contains "youtube.com"', 'https://shop.example/youtube.com/watch?v=dQw4w9WgXcQ'],
  ['a page whose domain begins with "youtube.com"', 'https://youtube.com.shop.example/watch?v=dQw4w9WgXcQ'],
  ['a page whose domain ends with "youtube.com"', 'https://notyoutube.com/watch?v=dQw4w9WgXcQ'],
  ['a script', 'javascript://youtube.com/watch?v=dQw4w9WgXcQ'],
  ['a video file without a domain', '/films/one.mp4'],
])("%s isn't played in the embedded player", (_, uri) => expect(embeddedPlayer(uri)).toBeUndefined())
