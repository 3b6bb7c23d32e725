import { include } from '../style/includes'

/** What all containers share. */
export const containerIncludes = { [include]: ['commonVariants', 'containerVariants', 'guttersPadding'] }

const named = /(^| )(horizontal|vertical)( |$)/

/** Without a direction from the caller, names such as "h-center" follow the direction that the container has by itself. */
const direction = (own: string) => (props: { styleName?: string }) => (props.styleName && !named.test(props.styleName) ? own : '')

export const columnByDefault = direction('as-column')
export const rowByDefault = direction('as-row')
