import { openUrl } from '@app/device/links'

/** Dials a number as people write it, in groups. */
export const openPhoneLink = (phoneNumber: string): Promise<boolean> => openUrl(`tel:${phoneNumber.replace(/\s/g, '')}`)
