import { existsSync, readFileSync, statSync } from 'node:fs'
import { dirname, join, relative, resolve } from 'node:path'

const root = resolve(import.meta.dirname, '..')
const source = join(root, 'src')

/** The rooms of the house from the top down. Each may import from those after it, never from those before it. */
const rooms = ['screens', 'components', 'api', 'core', 'platform']

/**
 * The floors of core from the top down; each name is a folder or a file. A floor imports only from those below it.
 * What is not named here, such as `storage` and `events`, lies beneath them all.
 */
const floors = [
  ['start-up', 'plugin'],
  ['links'],
  ['cart-count', 'signing-in', 'switch-customer', 'visits'],
  ['client'],
  ['cart-pages', 'customer-service', 'sending', 'served-customer', 'time'],
  ['lists', 'navigation'],
  ['request'],
  ['tabs', 'util'],
  ['session'],
  ['store'],
]

/** Counted from the lowest floor, which is 0. What lies beneath them all has -1. */
const heightOf = part => floors.toReversed().findIndex(parts => parts.includes(part.replace(/\.ts$/, '')))

const isFile = path => statSync(path, { throwIfNoEntry: false })?.isFile()

/** The file that an import means; nothing for packages. */
function fileOf(importer, name) {
  const path = name.startsWith('@/') ? join(source, name.slice(2)) : name.startsWith('.') ? join(dirname(importer), name) : undefined
  return path && [path, `${path}.ts`, join(path, 'index.ts')].find(isFile)
}

/** The page that alone may use a file: it lies in a folder beside the page and named like it. */
function ownerOf(file) {
  for (let folder = dirname(file); folder.length > source.length; folder = dirname(folder)) {
    if (existsSync(`${folder}.vue`)) return folder
  }
}

function mistake(importer, target, name) {
  const from = relative(source, importer).split(/[/\\]/)
  if (!target) return from[0] !== 'platform' && /capacitor/.test(name) ? 'Only the platform imports what belongs to the phone.' : undefined
  const to = relative(source, target).split(/[/\\]/)
  if (from[0] === 'records' && rooms.includes(to[0])) return 'The records know nothing of the app.'
  if (!rooms.includes(from[0])) return
  if (to[0] === '..' && !target.endsWith('.json')) return 'The app imports nothing from beyond src.'
  if (from[0] === 'screens' && to[0] === 'screens' && from.length > 2 && to.length > 2 && to[1] !== from[1])
    return 'What several packages use lies in components or core.'
  if (rooms.includes(to[0]) && rooms.indexOf(to[0]) < rooms.indexOf(from[0])) return `Imports point one way: ${rooms.join(' → ')}.`
  const isWithinCore = from[0] === 'core' && to[0] === 'core' && from[1] !== to[1] && !importer.endsWith('.test.ts')
  if (isWithinCore && heightOf(to[1]) >= Math.max(heightOf(from[1]), 0))
    return `${to[1]} does not lie below ${from[1]}. The floors of core, from the top down: ${floors.map(parts => parts.join(', ')).join(' → ')}.`
  if (from[0] === 'platform' && to[0] !== 'platform' && to[0] !== '..') return 'The platform knows nothing of the business.'
  const owner = ownerOf(target)
  if (owner && importer !== `${owner}.vue` && !importer.startsWith(join(owner, '/')))
    return `This belongs to ${relative(source, owner)}.vue alone; what pages share lies in components or core.`
}

const statement = /^(?:import|export)\s+(?!type\b)(?:[\w*{][^'"]*?\sfrom\s+)?'([^']+)'/gm
const known = new Map()

/** The files that must run before this one. */
function neededBy(file) {
  const { mtimeMs } = statSync(file)
  if (known.get(file)?.mtimeMs !== mtimeMs) {
    const names = [...readFileSync(file, 'utf8').matchAll(statement)].map(([, name]) => name)
    known.set(file, { mtimeMs, files: names.map(name => fileOf(file, name)).filter(Boolean) })
  }
  return known.get(file).files
}

/** The way from one file to another along the imports. */
function way(from, to, seen = new Set()) {
  if (from === to) return [to]
  seen.add(from)
  for (const next of neededBy(from)) {
    const rest = !seen.has(next) && way(next, to, seen)
    if (rest) return [from, ...rest]
  }
}

function circle(importer, target, name, { type, importKind, exportKind }) {
  // What is fetched later is no circle.
  const files = target && type !== 'ImportExpression' && importKind !== 'type' && exportKind !== 'type' && way(target, importer)
  if (files) return `These files import each other: ${files.map(file => relative(root, file)).join(' → ')}.`
}

/** A rule that says of an import what is wrong with it, if anything. */
const rule = fault => ({
  create(context) {
    function check(node) {
      const name = node.source?.value
      const message = typeof name === 'string' && fault(context.filename, fileOf(context.filename, name), name, node)
      if (message) context.report({ node, message })
    }
    return { ImportDeclaration: check, ExportNamedDeclaration: check, ExportAllDeclaration: check, ImportExpression: check }
  },
})

/** Hold the plan of the house: who may import what. */
export const imports = { 'one-way': rule(mistake), 'no-circle': rule(circle) }
