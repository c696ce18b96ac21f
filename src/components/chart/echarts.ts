import type { BarSeriesOption, LineSeriesOption, PieSeriesOption } from 'echarts/charts'
import type {
  DataZoomComponentOption,
  GraphicComponentOption,
  GridComponentOption,
  LegendComponentOption,
  TitleComponentOption,
  TooltipComponentOption,
} from 'echarts/components'
import type { ComposeOption } from 'echarts/core'
import { BarChart, LineChart, PieChart } from 'echarts/charts'
import { DataZoomComponent, GraphicComponent, GridComponent, LegendComponent, TitleComponent, TooltipComponent } from 'echarts/components'
import { init, use } from 'echarts/core'
import { LabelLayout } from 'echarts/features'
import { CanvasRenderer } from 'echarts/renderers'

use([
  BarChart,
  LineChart,
  PieChart,
  DataZoomComponent,
  GraphicComponent,
  GridComponent,
  LegendComponent,
  TitleComponent,
  TooltipComponent,
  LabelLayout,
  CanvasRenderer,
])

export type ChartOption = ComposeOption<
  | BarSeriesOption | LineSeriesOption | PieSeriesOption
  | DataZoomComponentOption | GraphicComponentOption | GridComponentOption
  | LegendComponentOption | TitleComponentOption | TooltipComponentOption
>

/** An empty chart in the house's colours and font. */
export function createChart(box: HTMLElement) {
  const style = getComputedStyle(box)
  const colour = (name: string) => style.getPropertyValue(name).trim()
  const axis = {
    axisLine: { lineStyle: { color: colour('--line') } },
    axisLabel: { color: colour('--text-faint'), fontSize: 10 },
    splitLine: { lineStyle: { color: colour('--line'), type: 'dashed' } },
  }
  return init(box, {
    color: [colour('--theme'), '#15c293', '#ffa75a', '#4a90ff', colour('--danger'), colour('--cloud')],
    textStyle: { fontFamily: style.fontFamily },
    categoryAxis: { ...axis, axisTick: { show: false }, splitLine: { show: false } },
    valueAxis: axis,
    // Which way a finger moves the chart, and which way the page, is said by the box's touch-action. What is out of view
    // still counts: an open box goes on naming the right amounts, and days on which nothing was sold have an axis.
    dataZoom: { preventDefaultMouseMove: false, filterMode: 'none' },
    // Drawn text: names from the server never become HTML.
    tooltip: { renderMode: 'richText', confine: true, textStyle: { fontSize: 12 } },
  })
}
