import { createExt } from '@app/framework'

/** Prefixes a local name with this extension's id. */
export const ext = createExt('brivola.cms')

export const CATEGORIES_SCHEMA = 'brivola.core.categories'
export const IMAGE_ATTACHMENTS_SCHEMA = 'brivola.core.image-attachments'
export const VIDEO_ATTACHMENTS_SCHEMA = 'brivola.core.video-attachments'
export const AUDIO_ATTACHMENTS_SCHEMA = 'brivola.core.audio-attachments'
