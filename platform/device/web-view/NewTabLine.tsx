/** Under a frame: many pages refuse to be shown in one, and no script can tell. */
export const NewTabLine = ({ address }: { address: string }) => (
  <a href={address} target="_blank" rel="noopener noreferrer" style={lineStyle}>
    {document.documentElement.lang.startsWith('de') ? 'In neuem Tab öffnen' : 'Open in a new tab'}
  </a>
)

const lineStyle = {
  padding: '10px 16px',
  textAlign: 'center',
  font: '13px/18px system-ui, sans-serif',
  color: '#5d5b52',
  background: '#f6f5ef',
} as const
