const office = 'application/vnd.openxmlformats-officedocument'

const mediaTypes: Record<string, string> = {
  images: 'image/*',
  audio: 'audio/*',
  video: 'video/*',
  pdf: 'application/pdf',
  plainText: 'text/plain',
  csv: 'text/csv',
  zip: 'application/zip',
  doc: 'application/msword',
  docx: `${office}.wordprocessingml.document`,
  xls: 'application/vnd.ms-excel',
  xlsx: `${office}.spreadsheetml.sheet`,
  ppt: 'application/vnd.ms-powerpoint',
  pptx: `${office}.presentationml.presentation`,
}

const mediaTypeOf = (name: string) => {
  if (name.includes('/')) return name
  return Object.hasOwn(mediaTypes, name) ? mediaTypes[name] : '*/*'
}

/** Converts names such as "pdf" to media types. "allFiles", an unknown name or an empty list allows all files. */
export function toMediaTypes(names: string[]): string[] {
  const types = names.map(mediaTypeOf)
  return !types.length || types.includes('*/*') ? ['*/*'] : types
}
