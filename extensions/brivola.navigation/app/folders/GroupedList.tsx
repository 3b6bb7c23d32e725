import { bindStyle, getFontStyles, Text, View, variable } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { type ReactNode, useMemo } from 'react'
import { StyleSheet } from 'react-native'
import { getNavigationItemTitle } from '../items/NavigationBaseItem'
import { GROUPED_LIST } from '../names'
import { FolderLayout, type FolderProps } from './FolderLayout'
import { listStyleNames } from './FolderList'
import { groupChildren, textStyle } from './folderRules'
import { ListItem } from './items'
import { withSubNavigationScreen } from './withSubNavigationScreen'

function boxStyles() {
  const colour = variable('subNavItemColor')
  const smallGutter = variable('smallGutter')
  const mediumGutter = variable('mediumGutter')
  return {
    container: {
      backgroundColor: variable('subNavItemBackground'),
      paddingTop: mediumGutter,
      borderColor: variable('subNavListBorderColor'),
      borderBottomWidth: StyleSheet.hairlineWidth,
    },
    title: {
      ...getFontStyles(variable('title.fontFamily'), variable('title.fontWeight'), variable('title.fontStyle')),
      fontSize: 18,
      lineHeight: 21.6,
      color: colour,
      paddingTop: smallGutter,
      paddingHorizontal: mediumGutter,
    },
    itemContainer: { color: colour, marginTop: smallGutter, paddingHorizontal: mediumGutter },
  }
}

interface GroupContainerProps {
  title: string
  style?: { container?: object; title?: object; itemContainer?: object }
  children: ReactNode
}

/** A box of rows with a title. */
export function GroupContainer({ title, style = {}, children }: GroupContainerProps) {
  const base = useMemo(boxStyles, [])
  return (
    <View style={{ ...base.container, ...style.container }}>
      {title ? (
        <Text accessibilityRole="header" numberOfLines={1} style={{ ...base.title, ...style.title }}>
          {title}
        </Text>
      ) : null}
      <View style={{ ...base.itemContainer, ...style.itemContainer }}>{children}</View>
    </View>
  )
}

const Groups = bindStyle(
  GROUPED_LIST,
  listStyleNames,
)<FolderProps>(props => {
  const { style, shortcut } = props
  const scrollViewProps = () => ({ contentContainerStyle: { ...style.scrollViewContentContainerStyle } })
  return (
    <FolderLayout {...props} scrollViewProps={scrollViewProps}>
      {({ settings }) => {
        const rowStyle = { ...style, text: textStyle(style, settings) }
        return groupChildren(shortcut)
          .filter(({ children }) => children.length)
          .map(({ title, children }, index) => (
            <GroupContainer key={`page_${index}`} title={getNavigationItemTitle(title)} style={style.group}>
              {children.map((child, i) => (
                <ListItem
                  key={`item_${i}`}
                  shortcut={child}
                  style={rowStyle}
                  showText={settings.showText}
                  showIcon={settings.showIcon}
                />
              ))}
            </GroupContainer>
          ))
      }}
    </FolderLayout>
  )
})

/** Lists the folder's entries in groups with titles. The server's settings can change the style while the app runs. */
function GroupedList(props: FolderProps) {
  const serverStyle = useSelector(state => getVrelSettings(state, 'navigation')?.screens?.[GROUPED_LIST]?.props?.style)
  return <Groups {...props} style={serverStyle} />
}

export default withSubNavigationScreen(GroupedList)
