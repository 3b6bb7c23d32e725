/** Does nothing on phones, where React Native's modal already supports screen readers and the back button. */
export const DialogAccessibility = (_props: { isOpen: boolean; takesFocus: boolean; close?: () => void }) => null
