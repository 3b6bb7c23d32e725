import { Image, View } from '@app/kit'

/** What must not compile. Nothing runs this: the type check itself fails once it takes one of the marked lines. */
export const misspeltStyleNames = (
  <View styleName="horizontal md-gutter-left">
    {/* @ts-expect-error */}
    <View styleName="medium-guter-lef" />
    {/* @ts-expect-error */}
    <Image styleName="medium roundedcorners" />
  </View>
)
