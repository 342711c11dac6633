/**
 * Writes a PDF of a single A4 page by hand, with each text on its own line from the top down. The
 * objects come first, and their positions then fill the table at the end.
 */
const LINE_HEIGHT = 16;
const A4 = [595, 842];
const TOP = 790;

/** PDF strings stand in brackets, so brackets inside need escaping. Non-ASCII characters become "?". */
const escape = (text: string) => text.replace(/[\\()]/g, '\\$&').replace(/[^\x20-\x7e]/g, '?');

export function createPdf(lines: string[]): Buffer<ArrayBuffer> {
  const text = lines.map((line) => `(${escape(line)}) Tj T*`).join('\n');
  const drawing = `BT /F1 11 Tf ${LINE_HEIGHT} TL 50 ${TOP} Td\n${text}\nET`;
  // The references such as "2 0 R" count from 1 in this order, so moving an object means
  // renumbering them.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${A4.join(' ')}] /Contents 4 0 R ` +
      '/Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${drawing.length} >>\nstream\n${drawing}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ];
  let file = '%PDF-1.4\n';
  const offsets = objects.map((object, index) => {
    // Characters equal bytes here, because `escape` leaves only ASCII. The first object starts at
    // 9, after the header.
    const offset = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(offset).padStart(10, '0')} 00000 n \n`;
  });
  const size = objects.length + 1;
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${offsets.join('')}`;
  const end = `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
  return Buffer.from(file + table + end, 'latin1');
}
