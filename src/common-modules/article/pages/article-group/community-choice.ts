/** The topic under which a choice of communities returns to the article that it is for. */
export const communitiesChosen = 'articleGroup:update';

export interface CommunityChoice {
  /** Joined by ","; empty for none. */
  expertCircleIdString: string;
}
