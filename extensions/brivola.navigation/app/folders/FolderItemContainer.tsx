import { ImageBackground, TouchableOpacity, View } from '@app/kit'
import { resolveIconSource } from 'brivola.theme/app/icons/resolveIconSource'
import type { ReactNode } from 'react'

interface FolderItemContainerProps {
  style?: any
  styleName?: string
  shortcutId?: string
  accessibilityLabel?: string
  backgroundImageUrl?: string
  /** The cell's colour lies over its picture too, so that a title on it can be read. */
  isShaded?: boolean
  onPress?: () => void
  children: ReactNode
}

/** The cell that every folder item is drawn in. */
export function FolderItemContainer(given: FolderItemContainerProps) {
  const { style, shortcutId, backgroundImageUrl, isShaded, children, ...props } = given
  const { backgroundImage: _, ...cell } = style ?? {}
  const source = backgroundImageUrl && resolveIconSource(backgroundImageUrl)
  return (
    <TouchableOpacity {...props} accessible={Boolean(shortcutId)} accessibilityRole="button" testID={shortcutId} style={cell}>
      {source ? (
        <ImageBackground styleName="fill-parent" source={source}>
          {isShaded ? <View styleName="fill-parent" style={{ backgroundColor: cell.backgroundColor }} /> : null}
        </ImageBackground>
      ) : null}
      {children}
    </TouchableOpacity>
  )
}
