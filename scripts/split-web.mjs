// Expo puts everything that two lazily loaded files share into one file and loads it at start: most of the app, before
// anyone has signed in. Here the modules are dealt out anew: what is imported lazily gets a file of its own, and what
// several of them share lies in files by who needs it, each loaded with the first of them.
import { createHash } from 'node:crypto';

/** Shared code with fewer characters is copied into each file that needs it: another request would cost more. */
const SMALL = 16_000;

const MODULE_END = /,(\d+),(\[[\d,nul]*\]|\{(?:"\w+":(?:\d+|null|\{[^{}]*\}),?)*\})\);\s*$/;
const LAZY_IMPORT = /([\w$]+)\[(\d+)\],\1\.paths/g;

function readModule(text) {
  const end = MODULE_END.exec(text);
  if (!end) throw new Error(`Not a module as Metro writes it: ${text.slice(0, 200)}`);
  const { paths = {}, ...imports } = JSON.parse(end[2]);
  const code = text.slice(0, end.index);
  const lazyPlaces = [...code.matchAll(LAZY_IMPORT)].map((match) => match[2]);
  const needed = Object.keys(imports).filter((place) => imports[place] !== null && !lazyPlaces.includes(place));
  return {
    id: Number(end[1]),
    text,
    code,
    imports,
    paths,
    needed: needed.map((place) => imports[place]),
    lazy: lazyPlaces.map((place) => imports[place]),
  };
}

const readModules = (text) =>
  text
    .split(/^(?=__d\()/m)
    .filter((part) => part.startsWith('__d('))
    .map(readModule);

/** Runs in the browser, before the app. A file only hands over its modules: they count once all that they need are there. */
function serveLazyImports(addresses, filesOf) {
  const parts = (globalThis.appParts = {});
  const loading = {};
  const load = (file) =>
    (loading[file] ??= new Promise((resolve, reject) => {
      const request = (attemptsLeft) => {
        const script = document.createElement('script');
        script.src = addresses[file];
        script.onload = resolve;
        script.onerror = async () => {
          script.remove();
          // A newer release has taken the file away: only the page's reload helps.
          const gone = await fetch(script.src, { method: 'HEAD' }).then(
            ({ status }) => status === 404,
            () => false,
          );
          if (!gone && attemptsLeft > 0) return setTimeout(request, 2000, attemptsLeft - 1);
          delete loading[file];
          reject(new Error(`Could not load ${addresses[file]}`));
        };
        document.head.append(script);
      };
      request(15);
    }));
  const open = async (target) => {
    await Promise.all(filesOf[target].map(load));
    for (const file of filesOf[target]) {
      parts[file]?.();
      delete parts[file];
    }
  };
  // Expo would set its own loader, which knows but one file for each import.
  Object.defineProperty(globalThis, '__loadBundleAsync', { get: () => open, set() {} });
}

/**
 * Takes the scripts of a web export by address, and the addresses that the page loads at start, the app's entry last.
 * Gives back the new scripts, the new addresses for the start, and for each lazy import its file's name and the addresses that it loads.
 */
export function splitScripts(scripts, atStart) {
  const entry = scripts.get(atStart.at(-1));
  const runAt = entry.search(/^__r\(/m);
  const started = readModules(entry.slice(0, runAt));
  const inEntry = new Set(started.map(({ id }) => id));
  const later = [...scripts].filter(([address]) => !atStart.includes(address)).flatMap(([, text]) => readModules(text));
  const modules = new Map([...started, ...later].map((module) => [module.id, module]));

  const reach = (id, found = new Set()) => {
    if (inEntry.has(id) || found.has(id)) return found;
    if (!modules.has(id)) throw new Error(`No script holds module ${id}`);
    found.add(id);
    for (const next of modules.get(id).needed) reach(next, found);
    return found;
  };
  const targets = [...new Set([...modules.values()].flatMap(({ lazy }) => lazy))]
    .filter((id) => !inEntry.has(id))
    .sort((a, b) => a - b);
  const users = new Map();
  for (const target of targets) for (const id of reach(target)) users.set(id, [...(users.get(id) ?? []), target]);

  const write = ({ id, text, code, imports, lazy }) => {
    if (lazy.length === 0) return `${text.trimEnd()}\n`;
    const paths = Object.fromEntries(lazy.filter((target) => !inEntry.has(target)).map((target) => [target, target]));
    return `${code},${id},${JSON.stringify({ ...imports, paths })});\n`;
  };
  const groups = new Map();
  for (const [id, needing] of users)
    groups.set(needing.join(), (groups.get(needing.join()) ?? '') + write(modules.get(id)));

  const names = Object.assign({}, ...[...modules.values()].map(({ paths }) => paths));
  const nameOf = (target) => /([^/]*?)(-[0-9a-f]+)?\.js$/.exec(names[target] ?? 'shared.js')[1];
  const files = targets.map((target) => ({ name: nameOf(target), users: [target], text: '' }));
  for (const [key, text] of groups) {
    const needing = key.split(',').map(Number);
    if (needing.length > 1 && text.length >= SMALL) files.push({ name: 'shared', users: needing, text });
    else for (const target of needing) files[targets.indexOf(target)].text += text;
  }

  const result = new Map(atStart.slice(0, -1).map((address) => [address, scripts.get(address)]));
  const folder = atStart.at(-1).replace(/[^/]*$/, '');
  const add = (name, text) => {
    const address = `${folder}${name}-${createHash('md5').update(text).digest('hex')}.js`;
    result.set(address, text);
    return address;
  };
  const addresses = files.map(({ name, text }, file) => add(name, `appParts[${file}]=()=>{\n${text}};\n`));
  const filesOf = Object.fromEntries(
    targets.map((target) => [target, files.flatMap((file, index) => (file.users.includes(target) ? [index] : []))]),
  );
  const prelude = entry.slice(0, entry.search(/^__d\(/m));
  const loader = `(${serveLazyImports})(${JSON.stringify(addresses)},${JSON.stringify(filesOf)});\n`;
  const newEntry = add('index', prelude + started.map(write).join('') + loader + entry.slice(runAt));
  return {
    scripts: result,
    atStart: [...atStart.slice(0, -1), newEntry],
    imports: targets.map((target) => ({
      name: nameOf(target),
      addresses: filesOf[target].map((file) => addresses[file]),
    })),
  };
}
