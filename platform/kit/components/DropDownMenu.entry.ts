import { include } from '../style/includes'
import type { Style } from '../style/merge'
import { variable } from '../style/variables'

export const dropDownMenuEntries = (): Style => {
  const barColour = variable('brivola.navigation.navBarText.color') ?? variable('navBarText.color')
  return {
    'brivola.ui.DropDownMenu': {
      [include]: ['commonVariants', 'guttersMargin'],
      horizontalContainer: { justifyContent: 'center', alignItems: 'center', minHeight: 40 },
      selectedOption: {
        flexDirection: 'row',
        alignItems: 'center',
        maxWidth: '100%',
        'brivola.ui.Text': { flexShrink: 1 },
        'brivola.ui.Icon': { width: 18, height: 18, marginLeft: variable('smallGutter') },
      },
      '.horizontal': { alignSelf: 'stretch', horizontalContainer: { paddingHorizontal: variable('mediumGutter') } },
      '.navigation-bar': {
        selectedOption: { 'brivola.ui.Text': { color: barColour }, 'brivola.ui.Icon': { color: barColour } },
      },
    },
    'brivola.ui.DropDownModal': {
      layer: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: variable('largeGutter') },
      backdrop: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
      list: {
        width: '100%',
        maxWidth: 420,
        maxHeight: '80%',
        borderRadius: 8,
        overflow: 'hidden',
        backgroundColor: variable('paperColor') ?? '#FFFFFF',
      },
      modalItem: item('normal'),
      selectedModalItem: item('bold'),
    },
  }
}

const item = (fontWeight: string): Style => ({
  justifyContent: 'center',
  minHeight: 48,
  paddingHorizontal: variable('mediumGutter'),
  paddingVertical: 10,
  'brivola.ui.Text': { fontWeight },
})
