/*
 * Picks the picture for an examination item from a fixed table, with the pulse icon for ids that
 * the table lacks.
 */
import type { Id } from '@core/http/server-reply';
import barbell from '@icons/barbell-outline.svg';
import body from '@icons/body-outline.svg';
import fitness from '@icons/fitness-outline.svg';
import leaf from '@icons/leaf-outline.svg';
import pieChart from '@icons/pie-chart-outline.svg';
import pulse from '@icons/pulse-outline.svg';
import thermometer from '@icons/thermometer-outline.svg';
import water from '@icons/water-outline.svg';

/**
 * Object keys are texts, so 2 and "2" find the same icon.
 */
const icons: Partial<Record<string, string>> = {
  2: body,
  3: pieChart,
  4: fitness,
  5: leaf,
  6: thermometer,
  7: water,
  8: barbell,
};

/** Of an examination item, by its id. */
export const itemIcon = (id: Id): string => icons[id] ?? pulse;
