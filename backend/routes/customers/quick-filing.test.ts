/*
 * Follows a licence from its sample picture to a customer who waits for approval. The picture is
 * fetched and uploaded, its text is read back, and the filing is built from what was read. The
 * steps share one app and its state, so their order matters: the filing that succeeds is what the
 * duplicate check and the final list depend on.
 */
import { expect, test } from 'vitest'
import { createApp } from '../../app.ts'
import { phone, prefix } from '../../phone.ts'

test('photographed licences are read, and a customer is filed from them', async () => {
  // Uploading and reading must reach the same app, since a picture is recognised only if it was
  // uploaded there.
  const app = createApp()
  const ask = await phone(app).session('sales')
  const upload = async (path: string) => {
    // The sample paths hold Chinese characters, hence encodeURI.
    const picture = await (await app.request(encodeURI(path), { headers: { cookie: 'world=test' } })).blob()
    const body = new FormData()
    body.append('files', new File([picture], 'licence.png', { type: 'image/png' }))
    return (await (await app.request(`${prefix}/app/front/buyers/batchRegisterUploadFile`, {
      method: 'POST',
      body,
      headers: { cookie: 'world=test' },
    })).json()).data.fileUrl as string
  }
  const read = async (url: string, sign: number) => (await ask(`/pc/front/buyersRegister/ocrImageRecognize?url=${url}&sign=${sign}`)).data

  const fileUrl = await upload('/samples/24/杭州栖云中医诊所.png')
  const licence = await read(fileUrl, 1)
  expect(licence).toMatchObject({ ENTNAME: '杭州栖云中医诊所', OPTO: '长期', REGORGDISTRICT: '西湖区' })
  // The same picture under the other sign: it is of kind 24 where 19 is wanted, so there is no
  // data.
  expect(await read(fileUrl, 2)).toBeNull()
  expect(await read(await upload('/samples/19/杭州栖云中医诊所.png'), 2)).toMatchObject([{ NAME: '杭州栖云中医诊所' }])

  // Each licence has two addresses but an empty fileId, which splits into one id. The lengths
  // differ, so the pictures are filed without ids.
  const filing = {
    buyerTypeCode: '1',
    phoneNum: '13900003333',
    buyersNm: licence.ENTNAME,
    socialCreditCode: licence.CREDITCODE,
    districtId: '330106',
    dom: licence.DOM,
    licenseData: ['24', '10'].map(licenseNo => ({ licenseNo, fileUrl: `${fileUrl},${fileUrl}`, fileId: '', isForever: 'Y' })),
  }
  const file = async (change = {}) => (await ask('/lht/customer/front/fastSaveBuyersRegister', { ...filing, ...change })).code
  // Both refusals are tried before the filing that succeeds. After it, the credit code would be
  // taken and could be the reason for the refusal instead.
  expect(await file({ salesmanId: 's4' }), 'for a salesman of another team').toBe('1')
  expect(await file({ creatOrgId: '1003' }), 'for another organisation').toBe('1')
  expect(await file()).toBe('0')
  // Phone number and name are changed as well, which leaves the credit code as the one thing in
  // common with the filed customer.
  expect(await file({ phoneNum: '13900004444', buyersNm: '另一个名字' }), 'the same credit code').toBe('1')
  const { data } = await ask('/lht/customer/pageSelectEttleAccount', { condition: { searchField: '栖云', approveStat: 'WAIT_APPROVE' } })
  // The filing gave neither receiverAddr nor businessAddress, so this address comes from the
  // licence's DOM with the region taken off.
  expect(data.records).toMatchObject([{ district: '西湖区', receiverAddr: '青禾路21号', approveStat: 'WAIT_APPROVE' }])
}, 60_000) // Reading text takes its time.
