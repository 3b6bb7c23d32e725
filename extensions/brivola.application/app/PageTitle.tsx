import { Title } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { useSelector } from 'brivola.redux/app/state'
import type { ComponentProps } from 'react'

/** Returns the title of a header or page in capitals, unless the client's settings turn capitals off. */
export function usePageTitle(title?: string | null): string {
  const isKept = useSelector(state => getVrelSettings(state, 'application')?.disable_uppercase_page_titles)
  const text = String(title ?? '')
  return isKept ? text : text.toUpperCase()
}

type PageTitleProps = Omit<ComponentProps<typeof Title>, 'children'> & { children?: string | null }

export const PageTitle = ({ children, ...props }: PageTitleProps) => <Title {...props}>{usePageTitle(children)}</Title>
