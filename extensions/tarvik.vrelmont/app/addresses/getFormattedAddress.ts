interface Address {
  street?: string | null
  city_code?: string | number | null
  city?: string | null
}

/** "Main Street 1, 1010 Vienna", without what is missing. */
export function getFormattedAddress({ street, city_code: code, city }: Address): string {
  const place = [code, city].filter(Boolean).join(' ')
  return [street, place].filter(Boolean).join(', ')
}
