import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto'

export const randomId = (): string => randomUUID()

/** Returns the text's SHA-256 hash in hexadecimal. */
export const sha256 = (text: string): Promise<string> => digestStringAsync(CryptoDigestAlgorithm.SHA256, text)
