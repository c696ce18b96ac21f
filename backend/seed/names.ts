/*
 * Makes up names, addresses and phone numbers: people and streets are drawn from the random source
 * passed in, while places and phone numbers follow from an index alone.
 */
import type { Random } from './random.ts'
import { cycle } from './random.ts'

/**
 * Spreading the string gives one entry for each character, so a drawn surname is a single
 * character.
 */
const surnames = [...'林沈陆顾江叶苏温许程简薛阮祝骆詹柯卢尹邵']
const givenNames = ['知夏', '怀瑾', '雨棠', '景行', '若溪', '明远', '书瑶', '子衿', '云舒', '嘉木', '亦安', '清和', '望舒', '思齐', '南乔', '之恒', '向晚', '初晴', '敬之', '乐言']
const places = [
  '禾岭',
  '云渡',
  '青梧',
  '杏陌',
  '澄湖',
  '竹汀',
  '晴川里',
  '百草巷',
  '南桥头',
  '望春亭',
  '松隐',
  '荷塘湾',
  '晓市',
  '石榴坊',
  '半夏',
  '和春里',
  '月溪',
  '东篱',
  '桂影',
  '茶亭',
]
const streets = ['青禾路', '望江街', '杏林巷', '春晓大道', '学府路', '迎宾路', '临溪街', '梧桐路', '文澜路', '长乐街']

export const personName = (random: Random) => random.pick(surnames) + random.pick(givenNames)

export const placeName = (index: number) => cycle(places, index)

export const streetAddress = (random: Random) => `${random.pick(streets)}${random.between(2, 680)}号`

/** Numbers from a range that no operator gives out. */
export const phoneNumber = (index: number) => `1990000${String(index).padStart(4, '0')}`
