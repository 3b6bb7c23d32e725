import { GlobalModalComponent } from './modal/GlobalModalComponent'
import { ext } from './names'

/** The place where dialogs show, above all screens. */
export const render = () => <GlobalModalComponent key={ext()} />
