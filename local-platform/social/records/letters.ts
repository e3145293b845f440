/*
 * Holds the letters of a world in one list for everybody, starting from samples whose ages are
 * turned into times and read marks.
 */
import { LetterType } from '../../../src/common-modules/social/letter';
import { worldPart } from '../../framework/world';

export interface Letter {
  id: number;
  from: number;
  to: number;
  content: string;
  time: Date;
  /**
   * Whether `to` has read it. Samples older than 24 hours start as read: 26 is, 8 is not.
   */
  isRead: boolean;
  letterType: LetterType;
  circleId?: number;
}

/**
 * A row with a `circleId` becomes a letter of type `LetterType.Circle`, the others plain text.
 */
type Row = [from: number, to: number, hoursAgo: number, content: string, circleId?: number];

/** Oldest first. */
const samples: Row[] = [
  [1003, 1001, 96, '周叔，明天还去江边吗？'],
  [1001, 1003, 95.5, '去，六点半老地方。'],
  [1003, 1001, 95.4, '好嘞！'],
  [2001, 1001, 50, '老周，上次说的饮食记录可以发到圈里，大家互相参考。', 61],
  [1001, 2001, 49, '好的林医生，晚上就写。'],
  [2005, 1001, 26, '周先生，欢迎来“控糖打卡”一起晒餐盘。', 63],
  [1010, 1001, 8, '你用的是哪种血糖仪？我的好像不太准。'],
  [1010, 1001, 7.8, '两次差了1.5……'],
  [1004, 2001, 30, '林医生，饺子那条帖子可以再详细写写配料吗？'],
  [2001, 1004, 29, '当然可以，大家都爱看。'],
  [2005, 2001, 5, '下周的餐盘讲座，您来讲肾病那一段好吗？'],
  [1015, 2001, 3, '复查单出来了，肌酐98！'],
];

/** Oldest first. */
export const letters = worldPart((): Letter[] =>
  samples.map(([from, to, hoursAgo, content, circleId], index) => ({
    id: 9000 + index,
    from,
    to,
    content,
    time: new Date(Date.now() - hoursAgo * 3_600_000),
    isRead: hoursAgo > 24,
    letterType: circleId ? LetterType.Circle : LetterType.Text,
    circleId,
  })),
);
