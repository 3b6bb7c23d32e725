const references: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' }
const escaped = (text: string) => text.replace(/[&<>"']/g, character => references[character]!)

/** Makes a page that shows a photo. It may load pictures, but run no scripts. */
export const photoPage = (photo: string, background = 'white'): string => `<!DOCTYPE html>
<html><head><meta name="viewport" content="width=device-width, initial-scale=1">
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; img-src http: https:; style-src 'unsafe-inline'"></head>
<body style="margin:0;background-color:${escaped(background)}"><img src="${escaped(photo)}" alt="" style="width:100%"></body></html>`
