/** Phones send the file that the address names. */
export async function appendFile(
  form: FormData,
  field: string,
  file: { uri: string; type: string; name: string },
): Promise<void> {
  form.append(field, file as unknown as Blob)
}
