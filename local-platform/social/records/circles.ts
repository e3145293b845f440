/*
 * Holds the circles of a world, which begin as the samples and are then shared by whoever reads or
 * changes them. The other functions go through `socialCircles` and hand out the stored circles
 * rather than copies, so a change to `followers` is seen everywhere.
 */
import type { Id } from '../../../src/core/http/server-reply';
import { findOrRefuse } from '../../framework/operation';
import { type World, worldPart } from '../../framework/world';
import { crowdIds } from '../../people/people';

/** A circle of friends ("交流圈"), opened by a doctor. */
export interface Circle {
  circleId: number;
  ownerId: number;
  circleName: string;
  circleImgUrl: string;
  /**
   * Ids out of `circleTags`.
   */
  tagIds: number[];
  /**
   * Includes the owner, in the samples as in circles opened later.
   */
  followers: Set<number>;
}

/** What circles are about. */
export const circleTags = ['自建', '肾病', '糖尿病', '高血压', '甲状腺', '饮食', '运动', '心理', '家属'].map(
  (name, index) => ({ id: 1 + index, name }),
);

/**
 * The tags are names with single spaces between them, and whatever numbers follow `crowd` are
 * followers.
 */
type CircleRow = [
  circleId: number,
  ownerId: number,
  circleName: string,
  picture: string,
  tags: string,
  crowd: number,
  ...followers: number[],
];

/** The rarest comes last: its followers are all named. */
const samples: CircleRow[] = [
  [61, 2001, '肾友厨房', 'kitchen', '自建 肾病 饮食', 126, 1001, 1004, 1006, 1009, 1013, 2001, 2005, 3001],
  [62, 2001, '移植后的新生活', 'sprout', '自建 肾病 心理', 38, 1004, 1005, 1011, 1015, 1020, 2001, 2003, 2004],
  [63, 2005, '控糖打卡', 'sugar', '糖尿病 饮食', 214, 1001, 1010, 1014, 1019, 2005, 2001],
  [64, 2002, '血压管家', 'pressure', '高血压', 302, 1001, 1007, 1009, 1012, 1017, 2002, 2006],
  [65, 2005, '甲友之家', 'thyroid', '甲状腺', 57, 1002, 1008, 2005, 2009],
  [66, 2002, '走路去，慢慢来', 'walk', '运动 高血压 糖尿病', 91, 1001, 1003, 1007, 1010, 1016, 2001, 2002, 2012],
  [67, 2003, '家属互助站', 'family', '家属 心理', 0, 1016, 1018, 2001, 2003, 3001],
  [68, 2008, '好好睡觉', 'sleep', '心理', 0, 1012, 2008],
];

/**
 * Tag names become ids: '糖尿病 饮食' gives [3, 6]. A name that is not in `circleTags` would throw
 * here.
 */
export const socialCircles = worldPart((): Circle[] =>
  samples.map(([circleId, ownerId, circleName, picture, tags, crowd, ...followers]) => ({
    circleId,
    ownerId,
    circleName,
    circleImgUrl: `/api/i/social/${picture}.svg`,
    tagIds: tags.split(' ').map((tag) => circleTags.find(({ name }) => name === tag)!.id),
    followers: new Set([...followers, ...crowdIds(crowd)]),
  })),
);

export const circleOf = (world: World, circleId: Id): Circle =>
  findOrRefuse(socialCircles(world), { circleId }, '该交流圈不存在');

/**
 * They all have to be in one and the same circle, as 1001 and 1004 are in 61.
 */
export const shareCircle = (world: World, ...userIds: number[]): boolean =>
  socialCircles(world).some(({ followers }) => userIds.every((userId) => followers.has(userId)));

export const circlesFollowedBy = (world: World, userId: number): Circle[] =>
  socialCircles(world).filter(({ followers }) => followers.has(userId));
