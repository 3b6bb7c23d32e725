import { Caption, Divider, View } from '@app/kit'

/** Above a list of rewards or contests. */
export const ListCaption = ({ text, layout }: { text: string; layout: string }) =>
  layout === 'no' ? (
    <Divider styleName="section-header">
      <Caption>{text}</Caption>
    </Divider>
  ) : (
    <View style={{ marginLeft: 24, marginTop: 20, marginBottom: 5 }}>
      <Caption>{text}</Caption>
    </View>
  )
