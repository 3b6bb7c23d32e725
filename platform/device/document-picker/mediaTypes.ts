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

/** "allFiles", an unknown name or no name at all offers every file. */
export function toMediaTypes(names: string[]): string[] {
  const types = names.map(mediaTypeOf)
  return !types.length || types.includes('*/*') ? ['*/*'] : types
}
