import { isUserVerified } from './verification'

test.each<[isVerified: boolean, flags: object | null | undefined]>([
  [false, { is_email_verified: false }],
  [false, { is_email_verified: false, is_phone_number_verified: false }],
  [true, { is_email_verified: false, is_phone_number_verified: true }],
  [true, { is_email_verified: true }],
  [true, { is_email_verified: null, is_phone_number_verified: false }],
  [true, {}],
  [true, null],
  [true, undefined],
])('`isUserVerified` returns %s if the profile has the flags %j', (isVerified, flags) => {
  expect(isUserVerified({ notificationpreferences: flags as undefined })).toBe(isVerified)
})
