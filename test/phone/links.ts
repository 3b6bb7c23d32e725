/** A link of the client's own: what a message, a poster or another app opens the app with. */
export const linkWith = (payload: object) => `https://dorva.example/?data=${encodeURIComponent(JSON.stringify(payload))}`
