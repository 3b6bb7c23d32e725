import { type Entries, include, variable } from '@app/kit'
import { vrelmont } from '../names'

/** Gives cached pictures the same sizes and variants as the kit's pictures. */
export const pictureEntries = {
  [vrelmont('FastImage')]: () => ({ [include]: ['brivola.ui.Image'] }),
  [vrelmont('FastImageBackground')]: () => ({ [include]: ['brivola.ui.ImageBackground'] }),
  'brivola.ui.Row': () => ({ [vrelmont('FastImage')]: { marginRight: variable('mediumGutter') } }),
  'brivola.ui.Lightbox': () => ({ [vrelmont('FastImage')]: { '.preview': { flex: 1 } } }),
} satisfies Entries
