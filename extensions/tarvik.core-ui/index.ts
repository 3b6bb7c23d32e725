// What other extensions may use.
export {}
