import type { MessageReminder } from './message';
import { noticePages } from './notice-pages';

/** The kinds whose page depends on an answer of the server. */
export const TEAM_INVITATION = 6;
export const APPLICATION = 15;

/** The word and the look of a message's badge. */
export function badgeOf({ questionType }: MessageReminder): { text: string; look: string } {
  switch (Number(questionType)) {
    case 1:
      return { text: '问答', look: 'hue-green' };
    case 2:
      return { text: '问诊', look: 'hue-green' };
    case 3:
      return { text: '系统消息', look: 'hue-blue' };
    default:
      return { text: '消息', look: 'hue-blue' };
  }
}

/** The page that a message leads to. Some say all there is to say. */
export function pageOfMessage(message: MessageReminder, viewerRole: string) {
  const { questionType, conversationId, groupid: mdtGroupId } = message;
  switch (Number(questionType)) {
    case 1:
      return noticePages.question({ conversationId: conversationId!, viewerRole });
    case 4:
    case 17:
      return noticePages.community(message);
    case 5:
      return noticePages.team({ mdtGroupId });
    case 7:
    case 8:
      return noticePages.consultation(message);
    case 9:
    case 10:
      return noticePages.recognisedSheets();
    case 11:
      return noticePages.guestPlace(message);
    case 12:
      return noticePages.move(message);
    default:
      return undefined;
  }
}
