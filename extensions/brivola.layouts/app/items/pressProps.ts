/** Reports a press with `value`. Without a handler the touchable neither dims nor takes the keyboard's focus. */
export function pressProps<Value>(onPress: ((value: Value) => void) | undefined, value: Value) {
  return onPress ? { onPress: () => onPress(value) } : { activeOpacity: 1, focusable: false }
}
