/*
 * Builds an Excel workbook as a zip of small XML files. A reader starts at the package's
 * relations, which lead to the workbook, and the workbook's own relations lead on to the sheet.
 * Paths, content types and relation ids therefore have to agree with each other.
 */
import { escapeHtml } from '../../src/ui/escapeHtml';
import { createZip } from './createZip';

const TYPES = 'application/vnd.openxmlformats-officedocument.spreadsheetml';
const RELATIONS = 'http://schemas.openxmlformats.org/officeDocument/2006/relationships';
const PACKAGE = 'http://schemas.openxmlformats.org/package/2006';
const MAIN = 'http://schemas.openxmlformats.org/spreadsheetml/2006/main';
const HEAD = '<?xml version="1.0" encoding="UTF-8" standalone="yes"?>';

/**
 * Each of these files holds one relation, so "rId1" can be fixed. The workbook's `r:id` refers to
 * it.
 */
const toRelations = (type: string, target: string) =>
  `${HEAD}<Relationships xmlns="${PACKAGE}/relationships">` +
  `<Relationship Id="rId1" Type="${RELATIONS}/${type}" Target="${target}"/></Relationships>`;

/**
 * Numbers stay numbers, with which Excel can calculate. Text stands in the cell itself, so the
 * archive needs no table of shared strings.
 */
const toCell = (value: string | number) =>
  typeof value === 'number'
    ? `<c><v>${value}</v></c>`
    : `<c t="inlineStr"><is><t>${escapeHtml(value)}</t></is></c>`;

/** A file for Excel with one sheet. */
export function createSpreadsheet(rows: (string | number)[][]): Buffer<ArrayBuffer> {
  const cells = rows.map((row) => `<row>${row.map(toCell).join('')}</row>`).join('');
  return createZip({
    '[Content_Types].xml':
      `${HEAD}<Types xmlns="${PACKAGE}/content-types">` +
      '<Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/>' +
      `<Override PartName="/workbook.xml" ContentType="${TYPES}.sheet.main+xml"/>` +
      `<Override PartName="/sheet.xml" ContentType="${TYPES}.worksheet+xml"/></Types>`,
    '_rels/.rels': toRelations('officeDocument', 'workbook.xml'),
    'workbook.xml':
      `${HEAD}<workbook xmlns="${MAIN}" xmlns:r="${RELATIONS}">` +
      '<sheets><sheet name="Documents" sheetId="1" r:id="rId1"/></sheets></workbook>',
    '_rels/workbook.xml.rels': toRelations('worksheet', 'sheet.xml'),
    'sheet.xml': `${HEAD}<worksheet xmlns="${MAIN}"><sheetData>${cells}</sheetData></worksheet>`,
  });
}
