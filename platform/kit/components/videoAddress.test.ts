import { embeddedPlayer } from './videoAddress'

const youTube = 'https://www.youtube.com/embed/dQw4w9WgXcQ?playsinline=1'

test.each([
  ['https://www.youtube.com/watch?list=a&v=dQw4w9WgXcQ', youTube],
  ['https://youtu.be/dQw4w9WgXcQ?t=4', youTube],
  ['https://m.youtube.com/shorts/dQw4w9WgXcQ', youTube],
  ['https://vimeo.com/76979871', 'https://player.vimeo.com/video/76979871'],
  ['https://vimeo.com/76979871/ab12cd', 'https://player.vimeo.com/video/76979871?h=ab12cd'],
  ['https://player.vimeo.com/external/76979871.hd.mp4?s=1', undefined],
  ['https://shop.example/youtube.com/watch?v=dQw4w9WgXcQ', undefined],
  ['https://youtube.com.shop.example/watch?v=dQw4w9WgXcQ', undefined],
  ['https://notyoutube.com/watch?v=dQw4w9WgXcQ', undefined],
  ['javascript://youtube.com/watch?v=dQw4w9WgXcQ', undefined],
  ['/films/one.mp4', undefined],
])('the embedded player for %s is %s', (uri, player) => expect(embeddedPlayer(uri)).toBe(player))
