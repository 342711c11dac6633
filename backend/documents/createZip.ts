import { crc32 } from 'node:zlib';

/** The first of January 1980, with which the format begins. */
const DATE = 0x0021;

/** The numbers of a record one after the other, each with its size in bytes. */
function pack(...fields: [value: number, size: 2 | 4][]): Buffer {
  return Buffer.concat(
    fields.map(([value, size]) => {
      const field = Buffer.alloc(size);
      field.writeUIntLE(value, 0, size);
      return field;
    }),
  );
}

/** An archive of these texts, each under its path. Nothing is compressed. */
export function createZip(files: Record<string, string>): Buffer<ArrayBuffer> {
  const entries: Buffer[] = [];
  const directory: Buffer[] = [];
  let offset = 0;
  for (const [path, text] of Object.entries(files)) {
    const name = Buffer.from(path);
    const content = Buffer.from(text);
    // 20 is the format's version, 2.0. The zeros mean: no flags, no compression, midnight, no extra field.
    const header = pack(
      [20, 2],
      [0, 2],
      [0, 2],
      [0, 2],
      [DATE, 2],
      [crc32(content), 4],
      [content.length, 4],
      [content.length, 4],
      [name.length, 2],
      [0, 2],
    );
    const entry = Buffer.concat([pack([0x04034b50, 4]), header, name, content]);
    const location = pack([0, 2], [0, 2], [0, 2], [0, 4], [offset, 4]);
    directory.push(Buffer.concat([pack([0x02014b50, 4], [20, 2]), header, location, name]));
    entries.push(entry);
    offset += entry.length;
  }
  const size = directory.reduce((total, { length }) => total + length, 0);
  const count = directory.length;
  const end = pack(
    [0x06054b50, 4],
    [0, 2],
    [0, 2],
    [count, 2],
    [count, 2],
    [size, 4],
    [offset, 4],
    [0, 2],
  );
  return Buffer.concat([...entries, ...directory, end]);
}
