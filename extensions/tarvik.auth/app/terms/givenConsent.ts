let isGiven = false

/** A customer has agreed to the terms on his way in. The server hears of it as soon as it knows who he is. */
export function rememberConsent() {
  isGiven = true
}

export function takeConsent(): boolean {
  const wasGiven = isGiven
  isGiven = false
  return wasGiven
}
