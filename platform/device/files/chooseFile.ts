/** The browser's own choice of a file, or a phone's camera; null when the customer gives up. */
export function chooseFile(mediaTypes: string, fromCamera = false): Promise<File | null> {
  const input = document.createElement('input')
  input.type = 'file'
  input.accept = mediaTypes
  input.hidden = true
  if (fromCamera) input.setAttribute('capture', '')
  // Some browsers forget a choice that stands nowhere in the page.
  document.body.append(input)
  return new Promise(resolve => {
    const answer = () => {
      input.remove()
      resolve(input.files?.[0] ?? null)
    }
    input.addEventListener('change', answer)
    input.addEventListener('cancel', answer)
    input.click()
  })
}
