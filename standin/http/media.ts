import type { FastifyInstance } from 'fastify';

import type { Upload } from './route';

/** How files of each kind begin. */
const BEGINNINGS: [type: string, beginning: RegExp][] = [
  ['image/jpeg', /^\xff\xd8\xff/],
  ['image/png', /^\x89PNG/],
  ['image/gif', /^GIF8/],
  ['image/webp', /^RIFF.{4}WEBP/s],
  ['image/heic', /^.{4}ftyp(?:heic|heix|mif1)/s],
  ['image/avif', /^.{4}ftypavif/s],
  ['video/quicktime', /^.{4}ftypqt/s],
  ['video/mp4', /^.{4}ftyp/s],
  ['video/webm', /^.Eß£/s],
  ['application/pdf', /^%PDF-/],
];

/** Files are served as what they are, whatever the upload called them. A table is known by its name alone. */
const typeOf = ({ data, filename }: Upload) => {
  const start = data.toString('latin1', 0, 16);
  const known = BEGINNINGS.find(([, beginning]) => beginning.test(start))?.[0];
  return known ?? (/\.csv$/i.test(filename) ? 'text/csv' : 'application/octet-stream');
};

export const isPicture = (file: Upload) => typeOf(file).startsWith('image/');

/** Uploaded pictures, videos and documents, kept until the service stops. */
export class Media {
  private readonly files = new Map<string, Upload>();

  keep(file: Upload): string {
    const address = `/media/${this.files.size + 1}/${encodeURIComponent(file.filename || 'file')}`;
    this.files.set(address, { ...file, type: typeOf(file) });
    return address;
  }

  serve(app: FastifyInstance) {
    app.get('/media/*', (request, reply) => {
      const file = this.files.get(request.url.split('?')[0] ?? '');
      // An uploaded page must not run as one. Browsers show no PDF in a sandbox, and a PDF runs nothing.
      if (file && file.type !== 'application/pdf') reply.header('content-security-policy', 'sandbox');
      return file
        ? reply.header('x-content-type-options', 'nosniff').type(file.type).send(file.data)
        : reply.code(404).send({ error: 'There is no such file.' });
    });
  }
}
