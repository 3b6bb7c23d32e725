import { createContext } from 'react'

export interface HtmlDrawingProps {
  html: string
  contentWidth: number
  baseStyle: any
  /** The style entry of HTML texts. */
  entry: any
  customTagStyles: Record<string, any>
  allowUnderlinedLinks: boolean
  attachments?: { id: string | number; src: string }[]
  /** The attachment that the screen shows above the text already. */
  leadId?: string | number
  openLink: (href: string) => void
}

/** What the drawings of single elements need to know. */
export const HtmlContext = createContext({} as HtmlDrawingProps)
