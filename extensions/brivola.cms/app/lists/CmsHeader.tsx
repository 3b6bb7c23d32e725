import { bindStyle, DropDownMenu, ScrollView, SearchField, type Stylable, Text, TouchableOpacity, View } from '@app/kit'
import { ext } from '../names'
import type { Category } from '../state'
import { t } from '../texts'

interface SearchInputProps {
  input: string
  onChangeText: (text: string) => void
  onClearPress: () => void
}

export const SearchInput = bindStyle(ext('SearchInput'))<SearchInputProps>(({ input, onChangeText, onClearPress, style }) => (
  <View style={style.container}>
    <SearchField
      testID="content.search"
      placeholder={t('searchPlaceholder')}
      value={input}
      onChangeText={onChangeText}
      onClear={onClearPress}
      style={{
        container: style.searchBackground,
        icon: style.searchIcon,
        input: style.searchTextInput,
        clearIcon: style.clearSearchIcon,
      }}
    />
  </View>
))

interface CategoryRowProps {
  categories: Category[]
  selectedCategory?: Category
  onCategorySelected: (category: Category) => void
}

type CategoryPickerProps = CategoryRowProps & Stylable

/** With a single category, there is nothing to choose. */
const hasChoice = ({ categories, selectedCategory }: Partial<CategoryPickerProps>) =>
  (categories?.length ?? 0) > 1 && selectedCategory?.id !== undefined

export const CategoryDropDown = ({ onCategorySelected, ...props }: CategoryPickerProps) =>
  hasChoice(props) ? (
    <DropDownMenu
      testID="content.categories"
      styleName={props.styleName}
      icon="down-arrow"
      options={props.categories}
      selected={props.selectedCategory}
      titleKey="name"
      valueKey="id"
      onSelect={onCategorySelected}
      style={props.style}
    />
  ) : null

/** Shows all categories in a row that scrolls sideways. */
const CategoryRow = bindStyle(ext('CategoryRow'))<CategoryRowProps>(props =>
  hasChoice(props) ? (
    <ScrollView
      horizontal
      accessibilityRole="tablist"
      showsHorizontalScrollIndicator={false}
      testID="content.categories"
      style={props.style.container}
    >
      {props.categories.map(category => {
        const selected = category.id === props.selectedCategory?.id
        return (
          <TouchableOpacity
            key={category.id}
            accessibilityRole="tab"
            accessibilityState={{ selected }}
            style={selected ? { ...props.style.category, ...props.style.selectedCategory } : props.style.category}
            onPress={() => props.onCategorySelected(category)}
          >
            <Text style={selected ? props.style.selectedText : undefined}>{category.name}</Text>
          </TouchableOpacity>
        )
      })}
    </ScrollView>
  ) : null,
)

const pickers = new Map([
  ['dropdown', (props: CategoryPickerProps) => <CategoryDropDown {...props} styleName="horizontal" />],
  ['horizontalList', (props: CategoryPickerProps) => <CategoryRow {...props} style={undefined} />],
])

interface CmsHeaderProps extends Partial<CategoryPickerProps> {
  /** The type of category picker, from the client's settings. */
  categoryPickerType?: string
  searchText?: string
  shouldRenderSearch?: boolean
  onCategorySelected: (category: Category) => void
  onSearchTextChange: (text: string) => void
  onClearSearchText: () => void
}

/** Search field and category picker above a list of content. */
export function CmsHeader({ categoryPickerType = 'dropdown', categories = [], searchText = '', ...props }: CmsHeaderProps) {
  const Picker = pickers.get(categoryPickerType)
  return (
    <>
      {props.shouldRenderSearch && (
        <SearchInput input={searchText} onChangeText={props.onSearchTextChange} onClearPress={props.onClearSearchText} />
      )}
      {Picker && (
        <Picker
          categories={categories}
          selectedCategory={props.selectedCategory}
          onCategorySelected={props.onCategorySelected}
          style={props.style}
        />
      )}
    </>
  )
}
