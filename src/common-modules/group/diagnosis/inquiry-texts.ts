import type { AdvisedReport } from './advised-reports';
import { type TreatmentStep, isLast } from './treatment-step';

/** What the patient has, as far as the doctor has said so: the names of the diseases, the advised reports, own words. */
export function diagnosisText(diseases: (string | undefined)[], reports: AdvisedReport[], own: string): string {
  const names = diseases.filter(Boolean).join(',');
  const numbered = reports.map(({ reportName }, index) => `${index + 1}、${reportName}    `).join('');
  return [
    names && `患有的疾病为：${names}。\n`,
    numbered && `建议您优先检查以下项目并补充的指标：\n${numbered}\n`,
    typedText(own),
  ]
    .join('')
    .trim();
}

/** What is to be done, as the last step of a treatment plan says it. */
export function treatmentText(step: TreatmentStep): string {
  const { remark, treatmentList, indexList, indexNames, indexList2, indexNames2, treatmentMessage } = step;
  return [
    isLast(step) && remark,
    treatmentList && ['当前的治疗方案为：', ...treatmentList, ''].join('\n'),
    indexList && `您必须补充的指标为：\n${indexNames}\n`,
    indexList2 && `您可选择补充的指标为：\n${indexNames2}\n`,
    treatmentMessage && '请录入您的治疗及用药记录 \n',
  ]
    .map((part) => part || '')
    .join('');
}

/**
 * Whether what the doctor has made of a plan still recommends a drug: its name stands there, if the plan names it, and no
 * line of the doctor's own stops it, as "请勿服用…" or "…，暂停一周". In doubt the patient is offered one drug too few.
 */
export function keepsDrug(plan: string, revised: string, drugName: string): boolean {
  const planned = plan.split('\n');
  const own = revised.split('\n').filter((line) => !planned.includes(line));
  const parts = own.join('\n').split(drugName);
  const isStopped =
    parts.slice(0, -1).some((before) => /(停|禁|勿|不再|暂不)[^，。；,;\n]*$/.test(before)) ||
    parts.slice(1).some((after) => /^[^不勿。\n]{0,2}停/.test(after));
  return !isStopped && (revised.includes(drugName) || !plan.includes(drugName));
}

/** Both texts are shown as markup, in which what somebody has typed must not mean anything. */
export const typedText = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');

/** The server takes the texts as they would stand inside a JSON text. */
export const insideJson = (text: string) => JSON.stringify(text).slice(1, -1);

/**
 * The indexes that the patient is asked for, the required ones first. While there are some that the patient may leave
 * out, the drugs are not settled yet.
 */
export function askedIndexes({ indexList, indexList2 }: TreatmentStep) {
  const wanted = [indexList, indexList2].filter(Boolean);
  return { indexList: wanted.length ? wanted.join() : undefined, isSettled: !indexList2 };
}
