import { isUserVerified } from './verification'

test.each<[isVerified: boolean, marks: object | null | undefined]>([
  [false, { is_email_verified: false }],
  [false, { is_email_verified: false, is_phone_number_verified: false }],
  [true, { is_email_verified: false, is_phone_number_verified: true }],
  [true, { is_email_verified: true }],
  [true, { is_email_verified: null, is_phone_number_verified: false }],
  [true, {}],
  [true, null],
  [true, undefined],
])('verified is %s if the server answers %j', (isVerified, marks) => {
  expect(isUserVerified({ notificationpreferences: marks as undefined })).toBe(isVerified)
})
