import { Caption, Divider, View } from '@app/kit'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'

interface ScreenCaptionProps {
  text: string
  /** HTML: what the client has to say about the list. */
  explanation?: string
}

/** Above a list that fills its screen. */
export const ScreenCaption = ({ text, explanation = '' }: ScreenCaptionProps) => (
  <>
    <View styleName="md-gutter-horizontal md-gutter-top sm-gutter-bottom">
      <Caption accessibilityRole="header">{text}</Caption>
      {explanation !== '' && <VrelHtml styleName="no-gutter" html={explanation} testID="list.explanation" />}
    </View>
    {explanation !== '' && <Divider styleName="line" />}
  </>
)
