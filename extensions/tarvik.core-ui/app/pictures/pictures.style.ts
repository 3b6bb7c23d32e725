import { type Entries, include, variable } from '@app/kit'
import { vrelmont } from '../names'

/** Gives cached pictures all sizes and variants of the kit's, also inside the kit's components. */
export const pictureEntries = {
  [vrelmont('FastImage')]: () => ({ [include]: ['brivola.ui.Image'] }),
  [vrelmont('FastImageBackground')]: () => ({ [include]: ['brivola.ui.ImageBackground'] }),
  'brivola.ui.Row': () => ({ [vrelmont('FastImage')]: { marginRight: variable('mediumGutter') } }),
  'brivola.ui.Lightbox': () => ({ [vrelmont('FastImage')]: { '.preview': { flex: 1 } } }),
} satisfies Entries
