/** A hospital of the platform's catalogue. Lists of them carry the page count `pages` beside `data`. */
export interface Hospital {
  hospitalId: number | string;
  hospitalName: string;
  address?: string;
}

export interface HospitalQuery {
  hospitalName?: string;
  pageNum?: number;
  pageSize?: number;
}

export interface HospitalPage {
  httpCode: number;
  data: Hospital[];
  pages?: number;
}

/** What a hospital search sends: every field has a default. */
export function hospitalQuery({ hospitalName = '', pageNum = 1, pageSize = 30 }: HospitalQuery = {}) {
  return { hospitalName, pageNum, pageSize };
}
