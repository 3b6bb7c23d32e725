import { closeSync, openSync, rmSync, writeSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { qrSquares } from '../../dev/api/features/controls/qrPicture'
import { findChromium } from '../../scripts/chromium.mjs'
import { test as base } from '../app'

const [WIDTH, HEIGHT] = [1280, 720]
const [DESK, PAPER, INK] = [110, 235, 25]
const header = `YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 Ip A1:1 C420jpeg\nFRAME\n`

/** Returns a video of a single frame. It shows printed codes side by side, or an empty desk if there are none. */
function drawVideo(texts: string[]): Buffer {
  const light = Buffer.alloc(WIDTH * HEIGHT, DESK)
  const fill = (x: number, y: number, size: number, tone: number) => {
    for (let row = y; row < y + size; row++) light.fill(tone, row * WIDTH + x, row * WIDTH + x + size)
  }
  for (const [index, text] of texts.entries()) {
    const { size, data } = qrSquares(text)
    const field = Math.floor(480 / size)
    const width = WIDTH / texts.length
    const left = Math.floor(index * width + (width - size * field) / 2)
    const top = Math.floor((HEIGHT - size * field) / 2)
    fill(left - 4 * field, top - 4 * field, (size + 8) * field, PAPER)
    data.forEach((isDark, i) => {
      if (isDark) fill(left + (i % size) * field, top + Math.floor(i / size) * field, field, INK)
    })
  }
  return Buffer.concat([Buffer.from(header), light, Buffer.alloc((WIDTH * HEIGHT) / 2, 128)])
}

/** Replaces the camera with a video file. New pictures are written into the same file, because the browser keeps it open. */
export class FakeCamera {
  constructor(readonly videoFile: string) {
    this.clear()
  }
  /** Returns the code of a receipt. It differs each time, because the server credits a receipt only once. */
  newReceipt({ cashBox = 'DORVA-1', total = '12,50' } = {}) {
    return `_R1-AT0_${cashBox}_${Date.now()}_2026-01-15T10:12:13_0,00_0,00_${total}_0,00_0,00_dHVy_C1_cHJl_c2ln`
  }
  show(...texts: string[]) {
    const file = openSync(this.videoFile, 'r+')
    writeSync(file, drawVideo(texts), 0, undefined, 0)
    closeSync(file)
  }
  clear() {
    closeSync(openSync(this.videoFile, 'a'))
    this.show()
  }
}

interface WorkerFixtures {
  videoFile: string
}

/** Gives the app a fake camera, which can show codes to scan. */
export const test = base.extend<{ camera: FakeCamera }, WorkerFixtures>({
  permissions: ['camera'],
  videoFile: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the names of the used fixtures from this pattern
    async ({}, use, { workerIndex }) => {
      const videoFile = join(tmpdir(), `receipt-${process.pid}-${workerIndex}.y4m`)
      new FakeCamera(videoFile).clear()
      await use(videoFile)
      rmSync(videoFile, { force: true })
    },
    { scope: 'worker' },
  ],
  launchOptions: [
    async ({ launchOptions, videoFile }, use) => {
      const options = ['--use-fake-device-for-media-stream', `--use-file-for-fake-video-capture=${videoFile}`]
      const args = [...(launchOptions.args ?? []), ...options]
      // If there is no browser on this machine, `channel` chooses the one of Playwright's browsers that has a camera.
      await use({ ...launchOptions, executablePath: findChromium(), channel: 'chromium', args })
    },
    { scope: 'worker' },
  ],
  camera: async ({ videoFile }, use, info) => {
    // Doubles the time limit: the camera and the code reader need a second processor core, which other journeys may be using.
    info.setTimeout(info.timeout * 2)
    await use(new FakeCamera(videoFile))
  },
})
