import type { PersonalData } from '@/records/people/personal-data'
import { getTime } from '@/core/util/dates'

/** Who somebody is, as titles and values. */
export const personalRows = ({
  userName,
  gender,
  identityCardNum,
  createTime,
}: PersonalData): [title: string, value: string | undefined][] => [
  ['姓名', userName],
  ['性别', gender === 'MEN' ? '男' : '女'],
  ['身份证号', identityCardNum || '-'],
  ['注册时间', createTime && getTime('yyyy-MM-dd HH:mm:ss', createTime)],
]
