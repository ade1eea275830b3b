/**
 * Writes a small PDF by hand: catalog, page list and font as objects 1 to 3, then two objects for
 * each page, then the table of their offsets.
 */
const FIRST_PAGE = 4;

/** A PDF with one line of text on each page, for the reports and menus that the service offers. */
export const simplePdf = (...pages: string[]) => {
  // Three pages get the ids 4, 6 and 8, and their contents 5, 7 and 9.
  const ids = pages.map((_, index) => FIRST_PAGE + 2 * index);
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    `<</Type/Pages/Kids[${ids.map((id) => `${id} 0 R`).join(' ')}]/Count ${pages.length}>>`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>',
    ...pages.flatMap((text, index) => {
      // With only ASCII left, the length in characters is also the length in bytes.
      const line = `BT /F1 18 Tf 60 720 Td (${text.replace(/[\\()]/g, '\\$&').replace(/[^\x20-\x7e]/g, '?')}) Tj ET`;
      return [
        `<</Type/Page/Parent 2 0 R/MediaBox[0 0 612 792]/Contents ${ids[index]! + 1} 0 R/Resources<</Font<</F1 3 0 R>>>>>>`,
        `<</Length ${line.length}>>stream\n${line}\nendstream`,
      ];
    }),
  ];
  let body = '%PDF-1.4\n';
  const offsets = objects.map((object, index) => {
    const offset = body.length;
    body += `${index + 1} 0 obj${object}endobj\n`;
    return String(offset).padStart(10, '0');
  });
  // One more than the objects, for the free entry 0.
  const size = objects.length + 1;
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${offsets.map((offset) => `${offset} 00000 n \n`).join('')}`;
  return Buffer.from(`${body}${table}trailer<</Size ${size}/Root 1 0 R>>\nstartxref\n${body.length}\n%%EOF`, 'latin1');
};
