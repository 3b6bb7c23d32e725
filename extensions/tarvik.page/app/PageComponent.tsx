import { type TreeComponentProps, useTreeDependencies } from '@app/framework'
import { bindStyle } from '@app/kit'
import { hasOnlyFailed, type Id } from '@app/resources'
import { MissingPart } from 'brivola.application/app/LoadFailure'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import type { ComponentProps } from 'react'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { ext } from './names'
import { fetchAppPages, getPage, getPages } from './pages'

interface PageComponentProps
  extends Omit<ComponentProps<typeof VrelHtml>, 'html'>,
    Pick<TreeComponentProps, 'componentMounted' | 'tryAgain'> {
  pageId?: Id
}

/** Shows the text of one of the client's pages as part of a configured screen. */
export const PageComponent = bindStyle(ext('PageComponent'))<PageComponentProps>(props => {
  const { pageId = '', componentMounted, tryAgain, ...text } = props
  const dispatch = useDispatch()
  const pages = useSelector(state => getPages(state))
  const info = useSelector(state => getPage(state, pageId))?.info
  const func = () => dispatch(fetchAppPages())
  useTreeDependencies(componentMounted, pageId !== '' && { name: `fetchAppPages${pageId}`, func })
  if (hasOnlyFailed(pages)) return <MissingPart data={pages} tryAgain={tryAgain} />
  return info ? <VrelHtml {...text} html={info} /> : null
})
