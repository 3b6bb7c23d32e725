import { openBrowser } from './browser.mjs'
const urls = process.argv.slice(3); const n = Number(process.argv[2])
const b = await openBrowser(); const all = urls.map(() => [])
for (let i = 0; i < n; i++) for (const [k, u] of urls.entries()) all[k].push(await b.customerStart(u))
const med = (a, f) => Math.round(a.map(f).sort((x, y) => x - y)[a.length >> 1])
urls.forEach((u, k) => console.log(u, 'text', med(all[k], x => x.text), 'work', med(all[k], x => x.work), 'content', med(all[k], x => x.content), 'kib', med(all[k], x => x.kib)))
await b.close()
