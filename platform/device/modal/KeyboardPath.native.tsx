/** Does nothing on phones, which name dialogs and return the focus themselves. */
export const KeyboardPath = (_props: { isOpen: boolean; close?: () => void }) => null
