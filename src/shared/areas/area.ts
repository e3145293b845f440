import type { Id } from '@core/http/server-reply';

/** A province, a city or a district. The whole country comes as one list. */
export interface Area {
  id: Id;
  name: string;
  /** Of the area around this one. */
  parentId?: Id | null;
  /** 1 province, 2 city, 3 district. */
  type: number;
}
