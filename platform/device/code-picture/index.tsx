import type { CodePictureProps } from './props'

/**
 * Draws a QR code or barcode, together with its background, as an `img` element. Some browsers and extensions darken pages, but
 * not their pictures. Otherwise, the white around the code would become dark, and scanners couldn't read it.
 */
export const CodePicture = (props: CodePictureProps) => {
  const { name, width, height } = props
  const source = `data:image/svg+xml,${encodeURIComponent(drawSvg(props))}`
  return <img src={source} alt={name} style={{ width, height, flexShrink: 0, pointerEvents: 'none' }} />
}

function drawSvg({ width, height, area, drawing, color = 'black', backgroundColor = 'none' }: CodePictureProps): string {
  // The colours may come from the client's server.
  const fill = (colour: string) => `fill="${String(colour).replace(/[<&"]/g, '')}"`
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${area.join(' ')}" preserveAspectRatio="none">
    <rect x="${area[0]}" y="${area[1]}" width="100%" height="100%" ${fill(backgroundColor)}/>
    <path d="${drawing}" ${fill(color)}/></svg>`
}
