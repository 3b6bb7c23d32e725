export type PickedDocument = { uri: string; name: string; type: string; size: number }

/** `types`: media types, or names such as "pdf", "images", "docx", "allFiles". null: cancelled; a failure rejects. */
export type PickDocument = (types: string[]) => Promise<PickedDocument | null>
