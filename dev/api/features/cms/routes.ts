import { send, sendList, sendRecord } from '../../server/answers'
import { matching } from '../../server/lists'
import { refuse } from '../../server/refusals'
import { type App, fieldsOf, signedIn } from '../../server/request'
import { nextId } from '../../server/sampleData'
import type { World } from '../../server/world'
import type { CmsInstance } from './records'
import { cmsInstances, cmsModels } from './records'

/** Record types that the client has defined, and the records that customers create. */
export function routes(app: App, world: World) {
  const instancesOf = (key: string): CmsInstance[] => {
    const all = cmsInstances.of(world)
    if (!Object.hasOwn(all, key)) throw refuse(404, 'MODEL_NOT_FOUND')
    return all[key]
  }
  const find = (id: string) => {
    for (const [key, instances] of Object.entries(cmsInstances.of(world))) {
      const index = instances.findIndex(one => String(one.id) === id)
      if (index >= 0) return { key, instances, index, instance: instances[index] }
    }
    throw refuse(404, 'INSTANCE_NOT_FOUND')
  }

  app.get('/api/v1/cms/model/:key', c => {
    const model = cmsModels.find(({ key }) => key === c.req.param('key'))
    if (!model) throw refuse(404, 'MODEL_NOT_FOUND')
    return sendRecord(c, 'tarvik.cms.models', model)
  })

  app.get('/api/v1/cms/instances/:key', c => {
    const instances = instancesOf(c.req.param('key'))
    const values = instances.map(({ data }) => data)
    const fits = matching(JSON.parse(c.req.query('filter') || '{}'), values)
    return sendList(
      c,
      'tarvik.cms.model-instances',
      instances.filter(({ data }) => fits(data)),
    )
  })

  app.post('/api/v1/cms/instances/:key', c => {
    signedIn(c)
    const key = c.req.param('key')
    const instance = { id: nextId(), files: [], ...sorted(world, key, fieldsOf(c).data) }
    instancesOf(key).unshift(instance)
    return send(c, { id: instance.id }, 201)
  })
  app.patch('/api/v1/cms/instance/:id', c => {
    signedIn(c)
    const { key, instance } = find(c.req.param('id'))
    Object.assign(instance, sorted(world, key, fieldsOf(c).data))
    return send(c, { id: instance.id })
  })
  app.delete('/api/v1/cms/instance/:id', c => {
    signedIn(c)
    const { instances, index } = find(c.req.param('id'))
    instances.splice(index, 1)
    return c.body(null, 204)
  })
}

/** Separates pictures from other values. New pictures are sent as data, unchanged ones as their address. */
function sorted(world: World, key: string, sent: Record<string, unknown> = {}): Pick<CmsInstance, 'data' | 'images'> {
  const fields = cmsModels.find(model => model.key === key)?.definition.fields ?? []
  const pictures = fields.filter(({ type }) => type === 'image').map(field => field.key)
  const entries = Object.entries(sent)
  return {
    data: Object.fromEntries(entries.filter(([name]) => !pictures.includes(name))),
    images: entries
      .filter(([name, value]) => pictures.includes(name) && value)
      .map(([name, value]) => ({
        key: name,
        image: /^data:/.test(String(value)) ? world.uploads.keep(String(value)) : String(value),
      })),
  }
}
