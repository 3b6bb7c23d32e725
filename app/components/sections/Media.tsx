/*
 * Shows a carousel of three pictures, a picture in a lightbox and a short HTML text, all without
 * state.
 */
import { Image, Lightbox, View } from '@app/kit'
import { Carousel } from '@app/kit/carousel'
import { Html } from '@app/kit/html'
import { getBuildConfig } from '@app/settings'
import { useText } from '../texts'

/**
 * Returns a source object with uri, so the result can go straight into an Image.
 */
const picture = (name: string) => ({ uri: `${getBuildConfig().serverApiEndpoint}/media/${name}` })

export function Media() {
  const text = useText()
  // The carousel and its images repeat the same size of 345 by 180; change both together, or the
  // slides no longer fill their frame exactly.
  return (
    <View style={{ gap: 15 }}>
      <Carousel width={345} height={180}>
        {['banner-1.jpg', 'banner-2.jpg', 'banner-3.jpg'].map(name => (
          <Image key={name} source={picture(name)} style={{ width: 345, height: 180 }} />
        ))}
      </Carousel>
      <Lightbox>
        <Image source={picture('bag-ring.jpg')} styleName="medium" alt={text('Kaffeepackung', 'Coffee bag')} />
      </Lightbox>
      <Html
        body={text(
          '<h3>So sammelst du</h3><ul><li>Beleg <b>scannen</b></li><li>Sterne bekommen</li></ul><p><a href="https://dorva.example">Mehr dazu</a></p>',
          '<h3>How to collect</h3><ul><li><b>Scan</b> your receipt</li><li>Get stars</li></ul><p><a href="https://dorva.example">Read more</a></p>',
        )}
      />
    </View>
  )
}
