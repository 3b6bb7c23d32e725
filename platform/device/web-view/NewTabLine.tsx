import { dialogStyles } from '../dialog-look'
import { deviceTexts } from '../locale/deviceTexts'

/** A link below a web page that opens the page in a new browser tab. Many pages refuse to be shown in a frame, and stay empty. */
export function NewTabLine({ address }: { address: string }) {
  const { card, text } = dialogStyles()
  return (
    <a href={address} target="_blank" rel="noopener noreferrer" style={{ ...lineStyle, ...card, color: text.color }}>
      {deviceTexts.openInNewTab()}
    </a>
  )
}

const lineStyle = {
  padding: '13px 16px',
  textAlign: 'center',
  font: '13px/18px system-ui, sans-serif',
} as const
