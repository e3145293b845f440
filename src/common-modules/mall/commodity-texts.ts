import { readJson } from '@core/http/read-json';

/** What a commodity says of itself. */
export interface CommodityTexts {
  introduction?: string | null;
  /** Markup. */
  importantNote?: string | null;
}

/** From the JSON that the server keeps them in. */
export const textsIn = (json: string | null | undefined): CommodityTexts => (read(json) as CommodityTexts | null) ?? {};

/** The same for a list, such as the rows of instructions. */
export function textListIn<T extends object>(json: string | null | undefined): T[] {
  const list = read(json);
  return Array.isArray(list) ? list.filter((item) => item && typeof item === 'object') : [];
}

/** What cannot be read must not cost the whole record, or the list that it stands in. */
function read(json: string | null | undefined): unknown {
  try {
    return readJson(json || 'null');
  } catch {
    return null;
  }
}
