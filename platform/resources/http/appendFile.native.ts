/** Adds a file to a form. Expo's `fetch` calls `bytes` to read the file when the form is sent. */
export async function appendFile(
  form: FormData,
  field: string,
  { uri, type, name }: { uri: string; type: string; name: string },
): Promise<void> {
  const { File } = await import('expo-file-system')
  const part = { name, type, bytes: () => new File(uri).bytes() }
  form.append(field, part as unknown as Blob)
}
