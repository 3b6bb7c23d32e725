import { lazyPart, setLazyScreenView } from '@app/framework'
import { registerHtmlElement } from '@app/kit'
import { Decorators } from 'brivola.navigation/app/decorators/Decorators'
import { ext } from './names'
import { LazyScreenView } from './start/LazyScreenView'
import { AppInitQueue } from './state/AppInitQueue'
import { withAppContext } from './withAppContext'

AppInitQueue.addExtension(ext())
Decorators.registerDecorator(withAppContext, 3)
setLazyScreenView(LazyScreenView)

const Attachment = lazyPart(async () => (await import('@app/kit/html')).BvAttachment)
registerHtmlElement('bv-attachment', Attachment)
registerHtmlElement('attachment', Attachment)
