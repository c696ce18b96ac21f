import type { DistrictNode } from '@/records/promoters/promoted-goods'

/** A province, city or district that can be ticked. */
export interface AreaNode {
  districtId: string
  name: string
  nodeCode: string
  children: AreaNode[]
  checked: boolean
  isUnfolded: boolean
  /** Nothing lies below it. */
  isLeaf: boolean
  /** The promoter may choose the region as a whole, and its own id is sent. Otherwise only the listed parts of it. */
  isWhole: boolean
}

export const areaNode = ({ districtId, name, nodeCode, districtList = [] }: DistrictNode, checked = true): AreaNode => ({
  districtId,
  name,
  nodeCode,
  children: districtList.map(child => areaNode(child, checked)),
  checked,
  isUnfolded: false,
  isLeaf: false,
  isWhole: !districtList.length,
})

function setAll(nodes: AreaNode[], checked: boolean) {
  for (const node of nodes) {
    node.checked = checked
    setAll(node.children, checked)
  }
}

/** A node with children is ticked when all of them are. */
function tickParents(nodes: AreaNode[]) {
  for (const node of nodes.filter(node => node.children.length)) {
    tickParents(node.children)
    node.checked = node.children.every(child => child.checked)
  }
}

/** Ticks a node of the tree with all that lies in it, or takes the ticks away. */
export function toggle(tree: AreaNode[], node: AreaNode) {
  setAll([node], !node.checked)
  tickParents(tree)
}

export const isAll = (tree: AreaNode[]) => tree.length > 0 && tree.every(node => node.checked)

export const toggleAll = (tree: AreaNode[]) => setAll(tree, !isAll(tree))

interface ChosenArea { sellZoneIds: string, sellZoneNms: string }

const chosenParts = (nodes: AreaNode[], above: string[] = []): { id: string, name: string }[] => nodes.flatMap((node) => {
  const names = [...above, node.name]
  return node.checked && node.isWhole ? { id: node.districtId, name: names.join('-') } : chosenParts(node.children, names)
})

/** The ticked regions, in as few as possible: a whole province in place of all its cities. */
export function chosenArea(tree: AreaNode[], isNationwide: boolean): ChosenArea {
  if (isNationwide && isAll(tree))
    return { sellZoneIds: '-1', sellZoneNms: '全国' }
  const parts = chosenParts(tree)
  return { sellZoneIds: parts.map(({ id }) => id).join(','), sellZoneNms: parts.map(({ name }) => name).join(',') }
}
