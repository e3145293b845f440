import { worldPart } from '../../framework/world';

/** A circle of friends ("交流圈") among patients, led by a doctor. */
export interface Circle {
  circleId: number;
  ownerId: number;
  circleName: string;
  circleFaceUrl: string;
  followers: Set<number>;
}

export const socialCircles = worldPart((): Circle[] => [
  { circleId: 61, ownerId: 2001, circleName: '肾友厨房', circleFaceUrl: '', followers: new Set([1001, 1004]) },
  { circleId: 62, ownerId: 2001, circleName: '移植后的新生活', circleFaceUrl: '', followers: new Set([1004, 1005]) },
]);
