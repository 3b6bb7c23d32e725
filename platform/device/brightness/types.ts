/** The screen's brightness while the app is in front, from 0 to 1; -1 gives the control back to the system. */
export type Brightness = { get(): Promise<number>; set(value: number): Promise<void> }
