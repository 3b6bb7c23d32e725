// Exports nothing: the fonts lie in the client's folder.
export {}
