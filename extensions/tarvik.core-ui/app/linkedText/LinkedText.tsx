import { openUrl } from '@app/device/links'
import { Text } from '@app/kit'
import { type ComponentProps, useMemo } from 'react'
import { splitTextLinks, type TextLink } from './textLinks'

export type { TextLink } from './textLinks'

type LinkedTextProps = Omit<ComponentProps<typeof Text>, 'children'> & {
  children: string
  /** Without it the system opens the address. */
  onPressLink?: (link: TextLink) => void
  linkStyle?: object
  /** A longer address is cut where it shows. */
  maxLinkLength?: number
  /** Inside a button, which keyboard and screen readers take as one: its links are for fingers only. */
  isInButton?: boolean
}

const openOutside = ({ address }: TextLink) => void openUrl(address)

/** A plain text in which web and mail addresses and phone numbers can be pressed. */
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
