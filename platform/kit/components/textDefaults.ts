export interface TextDefaults {
  allowFontScaling?: boolean
  maxFontSizeMultiplier?: number
}

let defaults: TextDefaults = {}

/** How far texts and text fields follow the phone's own text size, unless one says otherwise itself. */
export function setTextDefaults(values: TextDefaults): void {
  defaults = values
}

/** Read at every drawing: the configuration may arrive after the first texts. */
export const textDefaults = (): TextDefaults => defaults
