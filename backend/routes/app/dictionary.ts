/*
 * Answers two lookups, a paged search among the owner entries and the dosage forms grouped by
 * letter.
 */
import type { DictEntry } from '../../../src/records/app/app.ts'
import type { PageQuery } from '../../../src/records/app/page.ts'
import { ok, pageOf } from '../../answer.ts'
import { bodyOf, family } from '../../caller.ts'
import { ownerEntries } from '../../world/goods/held-stock.ts'

export const dictionary = family()

/**
 * Values follow the place in the list: the third label gets "03". Each call starts again at "01",
 * so a dosage form's value is unique only within its letter.
 */
const entries = (dictType: string, labels: string[]): DictEntry[] =>
  labels.map((dictLabel, index) => ({ dictType, dictLabel, dictValue: String(index + 1).padStart(2, '0'), dictName: dictLabel }))

const dictionaries: DictEntry[] = ownerEntries

dictionary.post('/dictData/findDictDataPage', async (c) => {
  const query = await bodyOf<PageQuery<Partial<DictEntry>>>(c)
  const { dictType, dictLabel = '' } = query.condition ?? {}
  // The type must match exactly, while a missing label fits each entry of that type.
  return ok(pageOf(dictionaries.filter(entry => entry.dictType === dictType && entry.dictLabel.includes(dictLabel)), query))
})

/** Dosage forms by the first letter of their Chinese names. */
const dosageForms = {
  D: ['滴丸剂', '滴眼剂', '酊剂'],
  H: ['合剂'],
  J: ['胶囊剂'],
  K: ['颗粒剂', '口服溶液剂'],
  P: ['片剂', '喷雾剂'],
  Q: ['气雾剂'],
  R: ['乳膏剂', '软膏剂', '溶液剂'],
  S: ['散剂'],
  T: ['贴膏剂'],
  W: ['丸剂'],
  X: ['洗剂'],
}

// The answer is an array of objects with a single key each, such as D, in the order written above.
dictionary.get('/dictData/getDosageFromInfo', () =>
  ok(Object.entries(dosageForms).map(([letter, names]) => ({ [letter]: entries('DOSAGE_FORM', names) }))))
