/*
 * Compares the picture components: three round thumbnails, a background with text on top and an
 * image that can be pressed. The thumbnails share one style, so differences between them come from
 * the component or the file.
 */
import { Text, View } from '@app/kit'
import { BaseImageComponent } from 'tarvik.core-ui/app/pictures/BaseImageComponent'
import { FastImage, FastImageBackground } from 'tarvik.core-ui/app/pictures/FastImage'
import { ScalableImage } from 'tarvik.core-ui/app/pictures/ScalableImage'
import { useText } from '../texts'
import { picture } from './picture'

/**
 * The radius is half the side length, which turns the square into a circle; a new size needs a new
 * radius.
 */
const rounded = { width: 100, height: 100, borderRadius: 50 }

export function Pictures() {
  const text = useText()
  // ScalableImage gets only a width, while the other pictures have a height in their style.
  return (
    <View style={{ gap: 15 }}>
      <View styleName="horizontal" style={{ gap: 15 }}>
        <FastImage source={picture('bag-ring.jpg')} alt={text('Kaffeepackung', 'Coffee bag')} style={rounded} />
        <BaseImageComponent source={picture('shop-1.jpg')} alt={text('Filiale', 'Café')} style={rounded} />
        <FastImage source={picture('missing.jpg')} style={rounded} />
      </View>
      <FastImageBackground source={picture('banner-1.jpg')} style={{ height: 120, justifyContent: 'flex-end', padding: 12 }}>
        <Text style={{ color: 'white' }}>{text('Winterkaffee ist da', 'Winter coffee has arrived')}</Text>
      </FastImageBackground>
      <ScalableImage source={picture('banner-2.jpg')} width={345} alt={text('Angebot', 'Offer')} onPress={() => undefined} />
    </View>
  )
}
