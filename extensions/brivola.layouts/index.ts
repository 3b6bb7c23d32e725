// Exports nothing: other extensions import the files of the layouts directly.
export {}
