import type { FastifyError, FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';

import { logRequest } from '../control/readings';
import type { Service } from '../service';
import { accountFor, communitiesOf, rolePermissions, staffRole } from '../world/people';
import type { Account, Link } from '../world/records';
import { Table } from '../world/table';
import { isPicture } from './media';
import { outOfReach } from './reach';
import { FileAnswer, Refusal, refuse, type Access, type Call, type Route, type Upload } from './route';

const MAX_UPLOAD = 100_000_000;

const asTexts = (fields: unknown): Record<string, string> =>
  Object.fromEntries(
    Object.entries((fields ?? {}) as Record<string, unknown>).map(([name, value]) => [
      name,
      Array.isArray(value) ? value.join(',') : String(value),
    ]),
  );

const readForm = async (request: FastifyRequest) => {
  const fields: Record<string, string> = {};
  const files: Record<string, Upload> = {};
  for await (const part of request.parts({ limits: { fileSize: MAX_UPLOAD } })) {
    if (part.type === 'field') fields[part.fieldname] = String(part.value);
    else files[part.fieldname] = { filename: part.filename, type: part.mimetype, data: await part.toBuffer() };
  }
  return { fields, files };
};

/** Besides those of chats, whose field also takes videos. */
const PICTURES = ['profile_picture', 'image'];

const checkPictures = (files: Record<string, Upload>) => {
  for (const [field, file] of Object.entries(files))
    if (PICTURES.includes(field) && !isPicture(file)) refuse(422, 'This file isn’t a photo.');
};

const tokenOf = (request: FastifyRequest) => /token=([\w-]+)/i.exec(request.headers.authorization ?? '')?.[1] ?? '';

const admit = (service: Service, access: Access, token: string, input: Record<string, string>): Account | undefined => {
  if (access === 'anyone') return undefined;
  const email = service.sessions.emailOf(token);
  if (email === undefined) return refuse(401, 'Your session has expired. Please sign in again.');
  const account = accountFor(service.world, email);
  if (access === 'client') return account;
  if (!account) return refuse(401, 'Your session has expired. Please sign in again.');

  // Who works in one community may be a relative in another: that doesn't make them staff there.
  const world = access === 'user' ? service.world : { ...service.world, links: new Table<Link>() };
  const problem = outOfReach(world, account, input);
  if (problem)
    return problem.exists ? refuse(403, 'You do not have access to this record.') : refuse(404, 'Record not found');
  if (access !== 'user') {
    const communityId = communityIdOf(service, account, input);
    const role = staffRole(service.world, account, communityId);
    const granted = role && rolePermissions(service.world, role);
    const allowed =
      access === 'staff' ||
      role !== 'staff' ||
      (access !== 'admin' && access.some((permission) => granted?.[permission]));
    if (!role || !allowed) return refuse(403, 'Your role does not allow this.');
  }
  return account;
};

const communityIdOf = ({ world }: Service, account: Account, { facility_id, resident_id }: Record<string, string>) =>
  world.communities.get(facility_id)?.id ??
  world.residents.get(resident_id)?.community_id ??
  communitiesOf(world, account)[0]?.community.id ??
  '';

/** Picture and file addresses are kept as paths; the app gets them whole, at the address by which it asked. */
export const toJson = (answer: unknown, origin: string) =>
  JSON.stringify(answer, (key, value: unknown) =>
    typeof value === 'string' &&
    value.startsWith('/') &&
    (/url(_v2)?$/.test(key) || /^\/(pages|pictures|media)\//.test(value))
      ? origin + value
      : value,
  );

const send = (request: FastifyRequest, reply: FastifyReply, status: number, answer: unknown) =>
  answer instanceof FileAnswer
    ? reply.code(status).type(answer.type).send(answer.data)
    : reply
        .code(status)
        .type('application/json; charset=utf-8')
        .send(toJson(answer ?? {}, `${request.protocol}://${request.host}`));

export const addRoutes = (app: FastifyInstance, service: Service, routes: Route[]) => {
  for (const [address, access, answer] of routes) {
    const [method = '', url = ''] = address.split(' ');
    app.route({
      method,
      url,
      handler: async (request, reply) => {
        try {
          const form =
            request.isMultipart() && request.headers['content-length'] !== '0'
              ? await readForm(request)
              : { fields: asTexts(request.body), files: {} };
          const input = { ...asTexts(request.query), ...form.fields, ...asTexts(request.params) };
          logRequest(service, method, url, input, reply.raw);
          const token = tokenOf(request);
          const user = admit(service, access, token, input) as Account;
          checkPictures(form.files);
          const call: Call = {
            service,
            world: service.world,
            token,
            user,
            input,
            json: request.body,
            files: form.files,
            communityId: user ? communityIdOf(service, user, input) : (input.facility_id ?? ''),
          };
          const body: unknown = typeof answer === 'function' ? await (answer as (call: Call) => unknown)(call) : answer;
          return send(request, reply, 200, body);
        } catch (error) {
          if (error instanceof Refusal) return send(request, reply, error.status, error.body);
          const { name, message, statusCode = name === 'SyntaxError' ? 400 : undefined } = error as FastifyError;
          if (!statusCode) console.error(`${address}:`, error);
          return send(request, reply, statusCode ?? 500, { error: message });
        }
      },
    });
  }
};
