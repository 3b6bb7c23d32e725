import { type Entries, include, variable } from '@app/kit'
import { ext } from '../names'

/** Cached pictures take every size and variant of the kit's, also where they sit inside its components. */
export const pictureEntries = {
  [ext('FastImage')]: () => ({ [include]: ['brivola.ui.Image'] }),
  [ext('FastImageBackground')]: () => ({ [include]: ['brivola.ui.ImageBackground'] }),
  'brivola.ui.Row': () => ({ [ext('FastImage')]: { marginRight: variable('mediumGutter') } }),
  'brivola.ui.Lightbox': () => ({ [ext('FastImage')]: { '.preview': { flex: 1 } } }),
} satisfies Entries
