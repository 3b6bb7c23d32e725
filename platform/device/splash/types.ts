/** The first picture of the app: held from the entry on, and taken away once there is a screen to see. */
export type Splash = { keep(): void; hide(): void }
