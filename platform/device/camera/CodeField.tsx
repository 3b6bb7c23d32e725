import { useState } from 'react'
import { TextInput } from 'react-native'

/** A field for development without a camera. Typing a code and pressing Enter has the same effect as scanning it. */
export function CodeField({ onCode }: { onCode(text: string): void }) {
  const [text, setText] = useState('')
  return (
    <TextInput
      testID="dev.camera.code"
      value={text}
      onChangeText={setText}
      onSubmitEditing={() => {
        if (text) onCode(text)
      }}
      submitBehavior="submit"
      autoCapitalize="none"
      autoCorrect={false}
      placeholder="Type a code, press Enter"
      placeholderTextColor="#77756b"
      style={{ marginTop: 'auto', padding: 14, fontSize: 16, color: '#1d1c18', backgroundColor: '#fffbe6' }}
    />
  )
}
