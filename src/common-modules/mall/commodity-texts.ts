import { readJson } from '@core/http/read-json';

/** What a commodity says of itself. */
export interface CommodityTexts {
  introduction?: string | null;
  /** Markup. */
  importantNote?: string | null;
}

/** From the JSON that the server keeps them in. One that cannot be read must not cost the whole list. */
export function textsIn(json: string | null | undefined): CommodityTexts {
  try {
    return readJson<CommodityTexts | null>(json || '{}') ?? {};
  } catch {
    return {};
  }
}
