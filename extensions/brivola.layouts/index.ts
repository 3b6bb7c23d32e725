// What the framework collects, and what others find with `getExtension` while the app runs.
export {}
