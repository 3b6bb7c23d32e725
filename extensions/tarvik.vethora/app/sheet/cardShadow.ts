/** The light shadow beneath a card. `elevation` is Android's measure of it. */
export const cardShadow = (shadowColor: string, elevation: number) => ({
  shadowColor,
  shadowOffset: { width: 0, height: 1 },
  shadowOpacity: 0.22,
  shadowRadius: 2.22,
  elevation,
})
