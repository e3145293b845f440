import type { Id, ServerReply } from '@core/http/server-reply';

/** A hospital of the platform's catalogue. */
export interface Hospital {
  hospitalId: Id;
  hospitalName: string;
  address?: string;
}

export interface HospitalQuery {
  hospitalName?: string;
  pageNum?: number;
  pageSize?: number;
}

export interface HospitalPage extends ServerReply<Hospital[]> {
  /** How many pages there are. */
  pages?: number;
}

/** What a hospital search sends: every field has a default. */
export function hospitalQuery({ hospitalName = '', pageNum = 1, pageSize = 30 }: HospitalQuery = {}) {
  return { hospitalName, pageNum, pageSize };
}
