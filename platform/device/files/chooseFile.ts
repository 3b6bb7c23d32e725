/** Opens the browser's file dialog, or the camera with `fromCamera`. Resolves with null if the customer cancels. */
export function chooseFile(mediaTypes: string, fromCamera = false): Promise<File | null> {
  const input = document.createElement('input')
  input.type = 'file'
  input.accept = mediaTypes
  input.hidden = true
  if (fromCamera) input.setAttribute('capture', '')
  // The input is added to the page, because some browsers don't report the chosen file otherwise.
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
