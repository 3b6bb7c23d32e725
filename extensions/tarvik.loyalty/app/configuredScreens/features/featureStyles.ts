import { fontOf, type Style, textGrowth, variable, withAlpha } from '@app/kit'

export function featureStyles(clientStyle: Style = {}) {
  const backgroundColor = variable('backgroundColor')
  const featuredColor = variable('featuredColor')
  const smallGutter = variable('smallGutter')
  const mediumGutter = variable('mediumGutter')
  const fontSize = variable('text.fontSize')
  return {
    container: { backgroundColor, ...clientStyle.container },
    slideContainer: {
      alignItems: 'flex-start',
      backgroundColor: featuredColor,
      padding: mediumGutter,
      // With large letters, the button would otherwise touch the slider's dots.
      paddingBottom: mediumGutter + (textGrowth() > 1 ? 14 : 0),
      borderRadius: 8,
      ...clientStyle.slideContainer,
    },
    slideTitle: {
      ...fontOf('title'),
      fontSize: fontSize * 1.01,
      color: backgroundColor,
      marginBottom: smallGutter,
      ...clientStyle.slideTitle,
    },
    slideDescription: { fontSize, color: backgroundColor, ...clientStyle.slideDescription },
    slideButton: {
      backgroundColor,
      marginTop: mediumGutter,
      paddingHorizontal: 12,
      paddingVertical: 8,
      borderRadius: 18,
      opacity: 0.93,
      ...clientStyle.slideButton,
    },
    slideButtonText: { ...fontOf('title'), color: featuredColor, ...clientStyle.slideButtonText },
    icon: { opacity: 0.5, ...clientStyle.icon, position: 'absolute' },
    dot: {
      backgroundColor: withAlpha(backgroundColor, 0.4),
      width: 8,
      height: 8,
      borderRadius: 4,
      margin: 3,
      ...clientStyle.dot,
    },
    activeDot: { backgroundColor, ...clientStyle.activeDot },
    pagination: { bottom: 10, ...clientStyle.pagination },
    dismissButton: {
      top: 0,
      right: 0,
      opacity: 0.8,
      padding: smallGutter / 0.8,
      ...clientStyle.dissmissButton,
      position: 'absolute',
    },
    dissmissButtonIcon: { color: backgroundColor, ...clientStyle.dissmissButtonIcon },
  }
}
