import { type Style, Text } from '@app/kit'

/** A text on the card. Doesn't grow with the phone's font size, because the client's picture has a fixed space for it. */
export const CardText = (props: { style: Style; children: string }) => <Text allowFontScaling={false} {...props} />
