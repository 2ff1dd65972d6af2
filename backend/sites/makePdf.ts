import type { LegalText } from './legalTexts';

const LETTERS_A_LINE = 82;

/** One page of plain text in the font that every reader has. */
export function makePdf({ title, paragraphs }: LegalText) {
  const lines = paragraphs.flatMap(paragraph => [...wrap(paragraph), '']);
  const text = [
    `BT /F1 22 Tf 64 760 Td (${escape(title)}) Tj ET`,
    'BT /F1 11 Tf 17 TL 64 720 Td',
    ...lines.map(line => `(${escape(line)}) Tj T*`),
    'ET',
  ].join('\n');
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R ' +
      '/Resources << /Font << /F1 << /Type /Font /Subtype /Type1 /BaseFont /Helvetica >> >> >> >>',
    `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
  ];
  let pdf = '%PDF-1.4\n';
  const starts = objects.map((object, index) => {
    const start = pdf.length;
    pdf += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(start).padStart(10, '0')} 00000 n \n`;
  });
  const table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${starts.join('')}`;
  const end = `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${pdf.length}\n%%EOF`;
  return Buffer.from(pdf + table + end, 'latin1');
}

const escape = (text: string) => text.replace(/[\\()]/g, '\\$&');

function wrap(text: string) {
  const lines = [''];
  for (const word of text.split(' ')) {
    const line = `${lines[lines.length - 1]} ${word}`.trim();
    if (line.length > LETTERS_A_LINE) lines.push(word);
    else lines[lines.length - 1] = line;
  }
  return lines;
}
