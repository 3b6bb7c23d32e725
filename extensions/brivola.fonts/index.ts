// Empty, because the fonts are in the client's folder.
export {}
