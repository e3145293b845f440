import type { ConversationEntry } from './conversation';

/** What an entry with a questionnaire says, and what a tap on it does. The doctor sends one; the patient sends it back. */
export function questionnaireTexts(entry: ConversationEntry, isPatient: boolean) {
  const isDone = Number(entry.questionnaireState) !== 0;
  const name = `【${entry.questionnaireTemplateName ?? ''}】问卷`;
  if (entry.type === 'question') {
    return { title: `我已更新了${name}`, action: isPatient ? '点击修改' : '点击查看', isDone: true };
  }
  if (isPatient) {
    return { title: `${isDone ? '已填写' : '请填写'}${name}`, action: isDone ? '点击修改' : '点击填写', isDone };
  }
  return { title: `已发送${name}`, action: isDone ? '已填写，请点击查看' : '当前状态：未填写', isDone };
}
