/** Phones know by themselves where a dialog came from, and how it is left. */
export const KeyboardPath = (_props: { isOpen: boolean; close?: () => void }) => null
