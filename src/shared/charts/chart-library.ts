/** The parts of the chart library that the app draws with. Loaded with the first chart; nothing else imports it. */
import { LineChart, RadarChart } from 'echarts/charts';
import { GridComponent, MarkAreaComponent, RadarComponent, TooltipComponent } from 'echarts/components';
import { init, registerTheme, use } from 'echarts/core';
import { CanvasRenderer } from 'echarts/renderers';

use([CanvasRenderer, GridComponent, LineChart, MarkAreaComponent, RadarChart, RadarComponent, TooltipComponent]);

registerTheme('vintage', {
  color: ['#d87c7c', '#919e8b', '#d7ab82', '#6e7074', '#61a0a8', '#efa18d', '#787464', '#cc7e63', '#724e58', '#4b565b'],
});

/** The chart takes the colours and size of its element. */
export const createChart = (element: HTMLElement) => init(element, 'vintage');
