import { lazyPart, setLazyScreenView } from '@app/framework'
import { registerHtmlElement } from '@app/kit'
import { setUpdatedTexts } from 'brivola.i18n/app/start/lifecycle'
import { configUpdateService } from './configuration/ConfigurationUpdateService'
import { ext } from './names'
import { LazyScreenView } from './start/LazyScreenView'
import { AppInitQueue } from './state/AppInitQueue'

AppInitQueue.addExtension(ext())
setUpdatedTexts(() => configUpdateService.getTexts())
setLazyScreenView(LazyScreenView)

const Attachment = lazyPart(async () => (await import('@app/kit/html')).BvAttachment)
registerHtmlElement('bv-attachment', Attachment)
registerHtmlElement('attachment', Attachment)
