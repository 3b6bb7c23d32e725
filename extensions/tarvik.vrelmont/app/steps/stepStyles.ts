import { variable } from '@app/kit'
import { getFontStyles } from 'tarvik.vethora/app/fonts/getFontStyles'

const bar = { height: 10, position: 'absolute', borderRadius: 5 }

/** Everything grows with the arrows' size. */
export function stepStyles(iconSize: number) {
  const padding = iconSize * 0.75
  const height = iconSize + 2 * padding
  const button = {
    backgroundColor: variable('primaryButtonBackgroundColor'),
    borderColor: variable('primaryButtonBorderColor'),
    borderWidth: variable('buttonBaseBorderWidth'),
  }
  const font = getFontStyles(variable('text.fontFamily'))
  const fontSize = variable('text.fontSize')
  return {
    singleStepContainer: { height, flexDirection: 'row' },
    container: { width: '100%', flexDirection: 'row', justifyContent: 'center' },
    arrowButton: { ...button, borderRadius: height, padding },
    arrow: { width: iconSize, height: iconSize },
    progressBarContainer: { flex: 1, flexDirection: 'row', alignItems: 'center', marginLeft: 10 },
    progressLeftBar: { ...bar, zIndex: 1, backgroundColor: variable('featuredColor') },
    progressRightBar: { ...bar, width: '100%', backgroundColor: variable('shadowColor') },
    progressTextContainer: { marginHorizontal: 10, justifyContent: 'center' },
    progressText: { ...font, fontSize },
    finishButton: { ...button, borderRadius: 30, justifyContent: 'center', paddingHorizontal: 28 },
    finishText: {
      ...font,
      color: variable('primaryButtonText.color'),
      fontSize: fontSize * 1.2,
      fontWeight: 'bold',
      textAlign: 'center',
    },
  }
}
