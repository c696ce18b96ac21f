// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import { createApp, h, nextTick, ref } from 'vue'
import { $_msg } from '@/core/util/toast'
import MeterNumber from './MeterNumber.vue'

// The toast is replaced by a spy, so the message can be checked without being shown.
vi.mock('@/core/util/toast', () => ({ $_msg: vi.fn() }))

test('a typed quantity that is not sold is corrected before the eyes of who typed it', async () => {
  const quantity = ref(10)
  const meter = ref<InstanceType<typeof MeterNumber>>()
  const host = document.createElement('div')
  // The parent hands each update back as `modelValue`, which lets a correction reach the field.
  const app = createApp(() => h(MeterNumber, {
    'ref': meter,
    'modelValue': quantity.value,
    'onUpdate:modelValue': (value: number) => { quantity.value = value },
    'min': 10,
    'multiple': 5,
  }))
  app.component('VanIcon', () => h('i')).mount(host)
  const field = host.querySelector('input')!
  const type = (text: string) => {
    field.value = text
    field.dispatchEvent(new Event('input'))
  }

  // With steps of 5 from 10, 17 is not sold and goes down to 15. It is passed on as typed until
  // `acceptTyped` judges it.
  type('17')
  expect(quantity.value).toBe(17)
  expect(meter.value!.acceptTyped()).toBe(false)
  await nextTick()
  expect([quantity.value, field.value]).toEqual([15, '15'])
  expect($_msg).toHaveBeenCalledWith('商品数量已调整为：15，请确认最终数量')
  // Although 15 is valid, a second call still refuses; typing 20 afterwards is accepted.
  expect(meter.value!.acceptTyped(), 'by the rest of the same tap').toBe(false)

  type('20')
  expect(meter.value!.acceptTyped()).toBe(true)
  expect(quantity.value).toBe(20)
})
