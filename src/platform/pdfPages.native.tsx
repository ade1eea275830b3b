import { requireOptionalNativeModule } from 'expo';
import { File, Paths } from 'expo-file-system';
import { Image } from 'expo-image';
import { useEffect, useRef, useState } from 'react';
import { FlatList, PixelRatio, useWindowDimensions, View } from 'react-native';
import { WebView } from 'react-native-webview';

import type { PdfPages as PdfPagesType, PdfPagesProps } from './pdfPages.types';

/** Our own, in modules/. iOS' web view shows PDFs by itself. */
const drawer = requireOptionalNativeModule<{
  countPages(path: string): Promise<number>;
  drawPage(path: string, index: number, width: number, picture: string): Promise<number>;
}>('PdfPages');

/** Height to width of a page that isn't drawn yet. */
const LETTER = 11 / 8.5;
const GAP = 8;

const pathOf = ({ uri }: File) => decodeURIComponent(uri.replace('file://', ''));
const remove = (file: File) => file.exists && file.delete();

function startOf(file: File) {
  const handle = file.open();
  const bytes = handle.readBytes(1024);
  handle.close();
  return String.fromCharCode(...bytes);
}

async function load(url: string, name: string) {
  const file = new File(Paths.cache, `${name}.pdf`);
  await File.downloadFileAsync(url, file, { idempotent: true });
  // The web view would run a page that somebody uploaded as a PDF.
  if (startOf(file).includes('%PDF-')) return file;
  remove(file);
  throw new Error('This is no PDF.');
}

interface Loaded {
  file: File;
  pages: number;
}

let opened = 0;

export const PdfPages: PdfPagesType = ({ url, onLoad, onError }) => {
  const [loaded, setLoaded] = useState<Loaded>();
  const events = useRef({ onLoad, onError });
  useEffect(() => {
    events.current = { onLoad, onError };
  });
  useEffect(() => {
    let left = false;
    let file: File | undefined;
    const open = async () => {
      file = await load(url, `document_${(opened += 1)}`);
      const pages = drawer ? await drawer.countPages(pathOf(file)) : 0;
      if (left) remove(file);
      else setLoaded({ file, pages });
    };
    open().catch((error: unknown) => left || events.current.onError('unreadable', error));
    return () => {
      left = true;
      if (file) remove(file);
    };
  }, [url]);

  if (!loaded) return null;
  const { file, pages } = loaded;
  if (drawer) {
    return (
      <FlatList
        data={Array.from({ length: pages }, (_, index) => index)}
        keyExtractor={String}
        onLayout={onLoad}
        initialNumToRender={2}
        windowSize={3}
        renderItem={({ item }) => <Page file={file} index={item} onError={onError} />}
      />
    );
  }
  return (
    <WebView
      source={{ uri: file.uri }}
      originWhitelist={['file://*']}
      allowingReadAccessToURL={file.uri}
      javaScriptEnabled={false}
      onLoad={onLoad}
      onError={({ nativeEvent }) => onError('unreadable', nativeEvent.description)}
    />
  );
};

/** Drawn while it is near the window, and forgotten afterwards. */
function Page({ file, index, onError }: { file: File; index: number; onError: PdfPagesProps['onError'] }) {
  const { width } = useWindowDimensions();
  const [drawn, setDrawn] = useState<{ uri?: string; shape: number }>({ shape: LETTER });
  const fail = useRef(onError);
  useEffect(() => {
    fail.current = onError;
  });
  useEffect(() => {
    const picture = new File(`${file.uri}_${index}_${Math.round(width)}.jpg`);
    let left = false;
    drawer?.drawPage(pathOf(file), index, PixelRatio.getPixelSizeForLayoutSize(width), pathOf(picture)).then(
      (shape) => (left ? remove(picture) : setDrawn({ uri: picture.uri, shape })),
      (error: unknown) => left || fail.current('unreadable', error),
    );
    return () => {
      left = true;
      remove(picture);
    };
  }, [file, index, width]);
  return (
    <View accessible accessibilityRole="image" accessibilityLabel={`Page ${index + 1}`} style={{ marginBottom: GAP }}>
      {/* The next start gives the same names to other documents. */}
      <Image
        source={drawn.uri}
        cachePolicy="none"
        contentFit="contain"
        style={{ width, height: width * drawn.shape }}
      />
    </View>
  );
}
