export type Place = { latitude: number; longitude: number; label: string }

export type Links = {
  /** Opens an address outside the app. False: it was refused, or nothing opens it. */
  openUrl(url: string, fromSettings?: boolean): Promise<boolean>
  openMap(place: Place): Promise<boolean>
}
