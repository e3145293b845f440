import { persistedState } from './state-config';

/** The organisations whose members use the app; pages switch texts and rules by them. */
export enum OrgId {
  Civoran = 10,
  Oxbrel = 11,
  Corlith = 12,
  Dorvitsa = 13,
  Morvelin = 14,
  HealthHouse = 15,
}

export interface OrgInfo {
  orgId: OrgId | null;
}

export const orgInfoState = persistedState<OrgInfo>('org-info', { orgId: null });
