import type { TableColumn } from './lht-table'
import { useWindowSize } from '@vueuse/core'
import { computed } from 'vue'

/** Columns that are equally wide where there is room, on tablets; that of the row's number stays narrow. */
export function useEvenColumns(columns: () => readonly TableColumn[]) {
  const { width } = useWindowSize()
  return computed(() => width.value < 700
    ? columns()
    : columns().map(column => column.props === 'index' ? column : { ...column, width: undefined }))
}
