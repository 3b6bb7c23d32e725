import type { Style } from '../style/merge'

export const lightboxEntries = (): Style => ({
  'brivola.ui.Lightbox': {
    open: { flex: 1, backgroundColor: '#000000' },
    'brivola.ui.Image': { '.preview': { flex: 1, resizeMode: 'contain' } },
  },
})
