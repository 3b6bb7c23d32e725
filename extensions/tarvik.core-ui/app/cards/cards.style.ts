import { platform } from '@app/device/platform'
import { type Entries, getFontStyles, lineHeight, textStyle, type Variable } from '@app/kit'
import { ext } from '../names'

/** Styles of the basic card and of the three reward cards built on it. */
export const cardEntries = (variable: Variable) =>
  ({
    [ext('BaseCard')]: () => ({
      minHeight: 100,
      borderRadius: variable('roundness'),
      backgroundColor: variable('surface'),
      opacity: platform.os === 'android' ? 0.99 : 1,
    }),
    [ext('RewardLargeCard')]: () => largeCard(sharedStyles(variable)),
    [ext('RewardCard')]: () => rowCard(sharedStyles(variable), variable),
    [ext('RewardGridItemCard')]: () => gridCard(sharedStyles(variable)),
  }) satisfies Entries

function sharedStyles(variable: Variable) {
  const roundness = variable('roundness')
  return {
    title: textStyle('cardTitle', variable),
    subtitle: textStyle('cardSubTitle', variable),
    chipText: textStyle('chipText', variable),
    // The picture lies inside the card's border, so its corners are rounded a little less.
    picture: { borderRadius: Math.max(2, roundness) - 2 },
    chip: {
      alignItems: 'center',
      justifyContent: 'center',
      minWidth: 30,
      paddingVertical: 4,
      paddingHorizontal: 8,
      backgroundColor: variable('chipColor'),
      borderRadius: 20,
    },
    progressBar: {
      height: 8,
      color: variable('completeProgressBarColor'),
      unfilledColor: variable('halfcompleteProgressBarColor'),
      borderRadius: roundness,
      borderWidth: 0,
    },
  }
}

type SharedStyles = ReturnType<typeof sharedStyles>

const largeCard = ({ title, subtitle, chipText, picture, chip, progressBar }: SharedStyles) => ({
  cardStyle: { flex: 1, marginVertical: 8, marginHorizontal: 16 },
  imageContainer: { margin: 8, marginBottom: 16 },
  imageStyle: { ...picture, height: 219, width: '100%' },
  titleStyles: { container: { paddingHorizontal: 12, paddingBottom: 16 }, text: title },
  progressBar,
  progressBarContainer: { height: 20, paddingHorizontal: 12, paddingBottom: 14 },
  horizontalContainer: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    paddingHorizontal: 12,
    marginBottom: 16,
  },
  subtitleStyles: { container: { flex: 1 }, text: subtitle },
  chipStyles: { container: chip, text: chipText },
})

const rowCard = ({ title, subtitle, picture, progressBar }: SharedStyles, variable: Variable) => ({
  cardStyle: { flexDirection: 'row', marginVertical: 8, marginHorizontal: 16 },
  imageContainer: { padding: 8, paddingRight: 10, minHeight: 116 },
  // Smaller on the smallest phones, where long words in the title need the room.
  imageStyle: { ...picture, height: Math.min(100, variable('sizes.window.width') * 0.27), aspectRatio: 1 },
  verticalContainer: { flex: 1, padding: 8, paddingLeft: 0 },
  titleStyles: { container: { flex: 1 }, text: { lineHeight: lineHeight(title.fontSize), ...title } },
  ctaButtonStyles: {
    container: {
      justifyContent: 'flex-end',
      borderBottomWidth: 2,
      borderBottomColor: title.color,
      marginLeft: 2,
      marginBottom: 2,
    },
    text: { ...textStyle('text', variable), ...getFontStyles(variable('text.fontFamily'), '700'), color: title.color },
  },
  subtitleStyles: { container: { flex: 1 }, text: { lineHeight: lineHeight(subtitle.fontSize), ...subtitle } },
  progressBar,
  progressBarContainer: {},
})

const gridCard = ({ title, subtitle, chipText, picture, chip, progressBar }: SharedStyles) => ({
  cardStyle: { flex: 1 },
  imageContainer: { margin: 8, marginBottom: 0 },
  imageStyle: { ...picture, height: 150, width: '100%' },
  // Always as high as two lines, so that the cards in a row stay aligned.
  titleStyles: {
    container: { minHeight: 2 * lineHeight(title.fontSize), justifyContent: 'center', margin: 12, marginVertical: 8 },
    text: title,
  },
  validUntilStyles: {
    container: { paddingHorizontal: 12, paddingBottom: 12, minHeight: lineHeight(subtitle.fontSize) + 12 },
    text: subtitle,
  },
  progressBar,
  progressBarContainer: { height: 20, paddingHorizontal: 12 },
  horizontalContainer: { alignItems: 'flex-start', paddingHorizontal: 12, paddingBottom: 16 },
  subtitleStyles: { container: { flex: 1, maxWidth: '100%' }, text: subtitle },
  chipStyles: { container: { ...chip, marginTop: 8 }, text: { ...chipText, fontSize: 12 } },
})
