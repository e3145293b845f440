import type { Id } from '@core/http/server-reply';

export enum PublicFlag {
  Granted = 1,
  Withdrawn = 2,
}

/** A doctor whose communities the user has joined. */
export interface ListedDoctor {
  doctorUserId: Id;
  name: string;
  faceUrl?: string;
  /** Whether the doctor may look at the user's health record: only `Granted` says yes. */
  publicFlag?: PublicFlag;
  circleList?: { circleFaceUrl?: string; circleName: string }[] | null;
}
