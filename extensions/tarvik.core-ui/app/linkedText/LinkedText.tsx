import { openUrl } from '@app/device/links'
import { Text } from '@app/kit'
import { type ComponentProps, useMemo } from 'react'
import { splitTextLinks, type TextLink } from './textLinks'

export type { TextLink } from './textLinks'

type LinkedTextProps = Omit<ComponentProps<typeof Text>, 'children'> & {
  children: string
  /** By default the system opens the address. */
  onPressLink?: (link: TextLink) => void
  linkStyle?: object
  /** The number of characters shown of an address. */
  maxLinkLength?: number
  /** The text is inside a button, which keyboard and screen readers treat as one element: its links work only by touch. */
  isInButton?: boolean
}

const openOutside = ({ address }: TextLink) => void openUrl(address)

/** Draws plain text, and makes web addresses, mail addresses and phone numbers in it pressable. */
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
