import type { Style } from '../style/merge'
import { variable } from '../style/variables'

export const toastEntries = (): Style => ({
  'brivola.ui.Toast': {
    container: {
      width: '92%',
      maxWidth: 480,
      padding: variable('mediumGutter'),
      borderRadius: 8,
      backgroundColor: variable('paperColor') ?? '#FFFFFF',
      shadowColor: '#000000',
      shadowOffset: { width: 0, height: 2 },
      shadowOpacity: 0.25,
      shadowRadius: 6,
      elevation: 6,
    },
    detailsContainer: { flexDirection: 'row', alignItems: 'center' },
    textContainer: { flex: 1, gap: variable('smallGutter') },
    icon: { marginRight: variable('smallGutter') },
    title: { fontWeight: 'bold' },
    message: {},
    button: { alignSelf: 'flex-end', marginTop: variable('smallGutter') },
    '.success': coloured(variable('successColor') ?? '#2E7D32'),
    '.error': coloured(variable('errorColor') ?? '#C62828'),
    '.info': coloured(variable('infoColor') ?? variable('text.color') ?? '#222222'),
  },
})

const coloured = (color: string): Style => ({ icon: { color }, title: { color } })
