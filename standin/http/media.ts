import type { FastifyInstance } from 'fastify';
import type { Upload } from './route';

/** How files of each kind begin. */
const BEGINNINGS: [type: string, beginning: RegExp][] = [
  ['image/jpeg', /^\xff\xd8\xff/],
  ['image/png', /^\x89PNG/],
  ['image/gif', /^GIF8/],
  ['image/webp', /^RIFF.{4}WEBP/s],
  ['image/heic', /^.{4}ftyp(?:heic|heix|mif1)/s],
  ['video/quicktime', /^.{4}ftypqt/s],
  ['video/mp4', /^.{4}ftyp/s],
  ['video/webm', /^.Eß£/s],
  ['application/pdf', /^%PDF-/],
];

/** Files are served as what they are, whatever the upload called them. */
const typeOf = (data: Buffer) => {
  const start = data.toString('latin1', 0, 16);
  return BEGINNINGS.find(([, beginning]) => beginning.test(start))?.[0] ?? 'application/octet-stream';
};

/** Uploaded pictures, videos and documents, kept until the service stops. */
export class Media {
  private readonly files = new Map<string, Upload>();

  keep(file: Upload): string {
    const address = `/media/${this.files.size + 1}/${encodeURIComponent(file.filename || 'file')}`;
    this.files.set(address, { ...file, type: typeOf(file.data) });
    return address;
  }

  serve(app: FastifyInstance) {
    app.get('/media/*', (request, reply) => {
      const file = this.files.get(request.url.split('?')[0] ?? '');
      // An uploaded page must not run as one.
      return file
        ? reply
            .header('content-security-policy', 'sandbox')
            .header('x-content-type-options', 'nosniff')
            .type(file.type)
            .send(file.data)
        : reply.code(404).send({ error: 'There is no such file.' });
    });
  }
}
