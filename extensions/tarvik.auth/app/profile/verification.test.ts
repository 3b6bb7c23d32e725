import { isUserVerified } from './verification'

test.each<[string, isVerified: boolean, flags: object | null | undefined]>([
  ["customers with an unverified email address don't count as verified", false, { is_email_verified: false }],
  [
    "customers whose email address and phone number are both unverified don't count as verified",
    false,
    { is_email_verified: false, is_phone_number_verified: false },
  ],
  [
    'customers with a verified phone number count as verified, even if their email address is not',
    true,
    { is_email_verified: false, is_phone_number_verified: true },
  ],
  ['customers with a verified email address count as verified', true, { is_email_verified: true }],
  [
    'customers count as verified if it is unknown whether their email address is verified',
    true,
    { is_email_verified: null, is_phone_number_verified: false },
  ],
  ['customers count as verified if their notification settings do not mention verification', true, {}],
  ['customers count as verified if their notification settings are empty', true, null],
  ['customers count as verified if the app has no information about verification', true, undefined],
])('%s', (_, isVerified, flags) => {
  expect(isUserVerified({ notificationpreferences: flags as undefined })).toBe(isVerified)
})
