import type { TreeComponentProps } from '@app/framework'
import { bindStyle } from '@app/kit'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { type ComponentProps, useEffect } from 'react'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { ext } from './names'
import { fetchAppPages, getPage } from './pages'

interface PageComponentProps extends Omit<ComponentProps<typeof VrelHtml>, 'html'>, Pick<TreeComponentProps, 'componentMounted'> {
  pageId?: string
}

/** The text of one of the client's pages as a part of a configured screen. */
export const PageComponent = bindStyle(ext('PageComponent'))<PageComponentProps>(({ pageId = '', componentMounted, ...text }) => {
  const dispatch = useDispatch()
  const info = useSelector(state => getPage(state, pageId)?.info)
  // biome-ignore lint/correctness/useExhaustiveDependencies: registered once
  useEffect(() => {
    const func = () => dispatch(fetchAppPages())
    if (pageId) componentMounted?.(true, [{ name: `fetchAppPages${pageId}`, func }])
  }, [])
  return info ? <VrelHtml {...text} html={info} /> : null
})
