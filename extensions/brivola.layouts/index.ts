// Exports nothing: other extensions import the layouts by name.
export {}
