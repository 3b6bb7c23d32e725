import { calendarFile } from './calendarFile'

test("line breaks and separators in an event's texts can't add fields to the calendar file", () => {
  const file = calendarFile({
    title: 'Fest; Musik, Tanz\nEND:VEVENT',
    url: 'https://dorva.example/fest\r\nATTENDEE:x',
    location: 'Hauptplatz 1, Wien',
    start: new Date('2026-07-01T18:00:00+02:00'),
    end: new Date('2026-07-01T20:30:00+02:00'),
  })
  const lines = file.split('\r\n')
  expect(lines).toContain('DTSTART:20260701T160000Z')
  expect(lines).toContain('DTEND:20260701T183000Z')
  expect(lines).toContain('SUMMARY:Fest\\; Musik\\, Tanz\\nEND:VEVENT')
  expect(lines).toContain('LOCATION:Hauptplatz 1\\, Wien')
  expect(lines.filter(line => line.startsWith('ATTENDEE') || line === 'END:VEVENT')).toEqual(['END:VEVENT'])
})
