import { type Entries, include, variable } from '@app/kit'
import { ext } from '../names'

export const htmlEntries = {
  [ext('VrelHtml')]: () => ({
    baseFontStyle: { [include]: ['htmlBaseFontStyle'] },
    container: { padding: variable('mediumGutter') },
    lightboxImage: { [include]: ['lightboxImage'] },
    tags: { [include]: ['htmlTags'] },
    spinnerPlaceholder: { backgroundColor: variable('backgroundColor') },
  }),
} satisfies Entries
