import { type Entries, include, scaled, scopedVariables, variable } from '@app/kit'
import { ext } from './names'

const scoped = scopedVariables(ext())
const paleLine = 'rgba(68,79,108,0.2)'

function searchInput() {
  const background = scoped('searchInputBackgroundColor') || '#F0F0F0'
  const text = scoped('searchTextColor') || '#666666'
  return {
    container: {
      backgroundColor: scopedVariables('brivola.navigation')('navBarBackground'),
      minHeight: 44,
      justifyContent: 'center',
    },
    searchBackground: { backgroundColor: background, borderRadius: 4, marginHorizontal: variable('smallGutter'), minHeight: 30 },
    searchIcon: { color: text, marginHorizontal: 10, marginVertical: 3 },
    searchTextInput: {
      backgroundColor: background,
      color: text,
      placeholderTextColor: text,
      selectionColor: text,
      // Grows with the phone's letters.
      height: 'auto',
      minHeight: 30,
      paddingVertical: 0,
      paddingHorizontal: variable('smallGutter'),
    },
    clearSearchIcon: { color: text },
  }
}

const categoryRow = () => ({
  container: { flexGrow: 0, backgroundColor: variable('paperColor') },
  category: { justifyContent: 'center', minHeight: 44, paddingHorizontal: variable('mediumGutter') },
  selectedCategory: { borderBottomWidth: 2, borderBottomColor: variable('primaryButtonBackgroundColor') },
  selectedText: { fontWeight: 'bold' },
})

const fullGridRowItemView = () => ({
  container: { borderColor: paleLine, borderRadius: 4, borderWidth: 1, marginBottom: 8 },
  imageContainer: { height: scaled(224) },
  textContainer: {
    backgroundColor: variable('paperColor'),
    borderTopColor: paleLine,
    borderTopWidth: 1,
    height: scaled(92),
    paddingBottom: 4,
    paddingLeft: 16,
    paddingRight: 16,
    paddingTop: 16,
  },
  title: { fontSize: 20, fontWeight: 'bold', lineHeight: 24 },
  description: { fontSize: 14, lineHeight: 16, paddingBottom: 16, paddingTop: 4 },
})

export const themeStyles = {
  [ext('SearchInput')]: searchInput,
  [ext('CategoryRow')]: categoryRow,
  // Dark enough for small white text on a light picture.
  [ext('PictureTile')]: () => ({ backgroundColor: 'rgba(0, 0, 0, 0.55)' }),
  [ext('FullGridRowItemView')]: fullGridRowItemView,
  [ext('HalfGridRowItemView')]: () => ({
    [include]: [ext('FullGridRowItemView')] as const,
    container: { marginHorizontal: 4 },
    imageContainer: { height: scaled(110) },
    textContainer: { height: scaled(108) },
  }),
} satisfies Entries
