/*
 * Draws the sample sheets as SVG, to be held before a camera, and lists them as JSON. sheetPicture
 * picks the sample by its file name, draw lays its sheets on a table, and paper prints one sheet
 * line by line with row, text and rule. Nothing is cached: each request builds the picture anew,
 * with dates counted back from today.
 */
import { indexNamed, referenceValue } from '../dictionary/examinations';
import { workplaceNames } from '../dictionary/hospitals';
import { daysAgo } from '../framework/days';
import type { StoredFile } from '../framework/files';
import { type SampleSheet, samplePictures } from './samples';

const width = 720;
const height = 700;

/** On the file host: "sheets/kidney.svg", and "sheets/list.json" with what there is to photograph. */
export function sheetPicture(name: string): StoredFile | undefined {
  if (name === 'sheets/list.json') {
    const list = samplePictures.map((picture) => ({ label: picture.label, address: `${picture.name}.svg` }));
    return { type: 'application/json; charset=utf-8', content: Buffer.from(JSON.stringify(list)) };
  }
  // The whole name must match; any other gives undefined.
  const picture = samplePictures.find((item) => name === `sheets/${item.name}.svg`);
  return picture && { type: 'image/svg+xml', content: Buffer.from(draw(picture.sheets)) };
}

/** Side by side on a table. */
function draw(sheets: SampleSheet[]): string {
  const room = width + 40;
  const papers = sheets.map((sheet, position) => {
    // A single sheet lies straight. There are slants for two, so a picture with a third sheet
    // would need another one here. The turn goes around 360 350, the middle of a paper of 720 by
    // 700.
    const slant = sheets.length > 1 ? [-1.5, 2][position] : 0;
    return `<g transform="translate(${position * room + 20} 20) rotate(${slant} 360 350)">${paper(sheet)}</g>`;
  });
  const size = [room * sheets.length, height + 40];
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${size[0]}" height="${size[1]}" font-family="'Noto Sans CJK SC', 'PingFang SC', 'Microsoft YaHei', sans-serif">
    <filter id="blur"><feGaussianBlur stdDeviation="7"/></filter>
    <path fill="#b59f86" d="M0 0h${size[0]}v${size[1]}H0z"/>${papers.join('')}</svg>`;
}

function paper(sheet: SampleSheet): string {
  const isReceipt = sheet.fault === 'receipt';
  const lines = isReceipt ? receiptLines : sheet.values.flatMap(printedLines);
  // The first line decides on the headings for the whole sheet, so values with a range or words
  // and written findings should not be mixed on one.
  const isTable = lines[0].length > 1;
  const heads = isReceipt ? ['品名', '数量', '金额'] : isTable ? ['项目', '结果', '单位', '参考范围'] : ['检查结果'];
  // Four columns at most, as there are four positions.
  const row = (cells: string[], y: number) =>
    cells.map((cell, column) => text(cell, [50, 310, 440, 560][column], y, 22)).join('');
  const hospital = sheet.hospitalId ? workplaceNames.hospital(sheet.hospitalId)! : '';
  return [
    `<g${sheet.fault === 'blurred' ? ' filter="url(#blur)"' : ''}>`,
    `<path fill="#fdfdfb" d="M0 0h${width}v${height}H0z"/>`,
    text(hospital, width / 2, 80, 34, 'middle'),
    text(sheet.title, width / 2, 130, 28, 'middle'),
    text(`日期：${daysAgo(sheet.days)}`, 50, 190, 22),
    rule(210),
    row(heads, 245),
    rule(262),
    ...lines.map((cells, line) => row(cells, 310 + line * 50)),
    rule(610),
    text(isReceipt ? '请妥善保管，凭票退换' : '检验：徐静　　审核：何立群　　本报告仅对所检标本负责', 50, 650, 20),
    '</g>',
  ].join('');
}

/**
 * A value in the hospital's own unit is printed without a reference, because referenceValue gets
 * the index alone and not this unit. GLU with 100 mg/dL becomes 空腹, 100, mg/dL and an empty cell.
 * A finding gives two lines of one cell each, which is why the caller flattens the result.
 */
function printedLines({ code, value, unit, printedName }: SampleSheet['values'][number]): string[][] {
  const index = indexNamed(code);
  const name = printedName ?? index.indexName;
  // A finding is a sentence and goes below its name.
  if (!index.range && !index.words?.length) return [[`${name}：`], [value]];
  return [[name, value, unit ?? index.unit, unit ? '' : referenceValue(index)]];
}

const receiptLines = [
  ['阿托伐他汀钙片', '1盒', '42.50'],
  ['维生素C片', '2瓶', '9.60'],
  ['合计', '', '52.10'],
];

const rule = (y: number) => `<path stroke="#333" stroke-width="2" d="M40 ${y}h${width - 80}"/>`;
const text = (content: string, x: number, y: number, size: number, anchor = 'start') =>
  `<text x="${x}" y="${y}" font-size="${size}" text-anchor="${anchor}" fill="#222">${content}</text>`;
