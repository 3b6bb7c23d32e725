import { ImageBackground, TouchableOpacity } from '@app/kit'
import { resolveIconSource } from 'brivola.theme/app/icons/resolveIconSource'
import type { ReactNode } from 'react'

interface FolderItemContainerProps {
  style?: any
  styleName?: string
  shortcutId?: string
  accessibilityLabel?: string
  backgroundImageUrl?: string
  onPress?: () => void
  children: ReactNode
}

/** The cell that every folder item is drawn in. */
export function FolderItemContainer({ style, shortcutId, backgroundImageUrl, children, ...props }: FolderItemContainerProps) {
  const { backgroundImage: _, ...cell } = style ?? {}
  const source = backgroundImageUrl && resolveIconSource(backgroundImageUrl)
  return (
    <TouchableOpacity {...props} accessible={Boolean(shortcutId)} accessibilityRole="button" testID={shortcutId} style={cell}>
      {source ? <ImageBackground styleName="fill-parent" source={source} /> : null}
      {children}
    </TouchableOpacity>
  )
}
