// What the framework collects and what other extensions may use.
export {}
