export async function appendFile(
  form: FormData,
  field: string,
  file: { uri: string; type: string; name: string },
): Promise<void> {
  const blob = await (await fetch(file.uri)).blob()
  form.append(field, new File([blob], file.name, { type: file.type }))
}
