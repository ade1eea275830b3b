import type { FastifyInstance } from 'fastify';
import type { Upload } from './route';

/** Uploaded pictures, videos and documents, kept until the service stops. */
export class Media {
  private readonly files = new Map<string, Upload>();

  keep(file: Upload): string {
    const address = `/media/${this.files.size + 1}/${encodeURIComponent(file.filename || 'file')}`;
    this.files.set(address, file);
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
