/**
 * Adds a file to a form. The file is only read when the form is sent. Expo's `fetch` doesn't accept the file's URI, but it
 * accepts any object with a `bytes` function.
 */
export async function appendFile(
  form: FormData,
  field: string,
  { uri, type, name }: { uri: string; type: string; name: string },
): Promise<void> {
  const { File } = await import('expo-file-system')
  const part = { name, type, bytes: () => new File(uri).bytes() }
  form.append(field, part as unknown as Blob)
}
