import { Caption, Card, Icon, Image, ImageBackground, ProgressBar, Row, Subtitle, Text, Tile, Title, View } from '@app/kit'
import { getBuildConfig } from '@app/settings'
import { useText } from '../texts'

const picture = (name: string) => ({ uri: `${getBuildConfig().serverApiEndpoint}/media/${name}` })

export function Surfaces() {
  const text = useText()
  return (
    <View style={{ gap: 15 }}>
      <Card>
        <View styleName="content" style={{ gap: 8 }}>
          <Subtitle>{text('Frühstück für zwei', 'Breakfast for two')}</Subtitle>
          <ProgressBar progress={0.7} height={8} borderRadius={4} />
          <Caption>{text('350 von 500 Sternen', '350 of 500 stars')}</Caption>
        </View>
      </Card>
      <Row>
        <Image styleName="small rounded-corners" source={picture('bag-mitte.jpg')} />
        <View styleName="flexible space-between">
          <Subtitle>{text('Hausröstung Mitte', 'House blend Mitte')}</Subtitle>
          <Text numberOfLines={2}>{text('Schokolade, Nuss und ein Hauch Orange', 'Chocolate, nut and a hint of orange')}</Text>
        </View>
        <Icon name="right-arrow" />
      </Row>
      <ImageBackground styleName="medium-wide" source={picture('banner-1.jpg')}>
        <Tile>
          <Title styleName="bright">{text('Winterkaffee ist da', 'Winter coffee has arrived')}</Title>
        </Tile>
      </ImageBackground>
    </View>
  )
}
