import { openUrl } from '@app/device/links'
import { Text } from '@app/kit'
import { type ComponentProps, useMemo } from 'react'
import { splitTextLinks, type TextLink } from './textLinks'

export type { TextLink } from './textLinks'

type LinkedTextProps = Omit<ComponentProps<typeof Text>, 'children'> & {
  children: string
  /** By default, the system opens the address. */
  onPressLink?: (link: TextLink) => void
  linkStyle?: object
  /** Longer addresses are shortened to this number of characters. */
  maxLinkLength?: number
  /**
   * Whether the text is inside a button. Keyboard and screen readers treat the button as one element, so the links only work by
   * touch.
   */
  isInButton?: boolean
}

const openOutside = ({ address }: TextLink) => void openUrl(address)

/** Shows plain text, and turns the web addresses, email addresses and phone numbers in it into links. */
export function LinkedText({
  children,
  onPressLink = openOutside,
  linkStyle,
  maxLinkLength,
  isInButton,
  ...props
}: LinkedTextProps) {
  const parts = useMemo(() => splitTextLinks(children, maxLinkLength), [children, maxLinkLength])
  return (
    <Text {...props}>
      {parts.map(({ text, link }, index) =>
        link ? (
          <Text
            key={index}
            accessibilityRole={isInButton ? undefined : 'link'}
            style={{ textDecorationLine: 'underline', ...linkStyle }}
            onPress={event => {
              event?.stopPropagation?.()
              onPressLink(link)
            }}
          >
            {text}
          </Text>
        ) : (
          text
        ),
      )}
    </Text>
  )
}
