import type { ComponentType, Ref } from 'react';
import type { ViewStyle } from 'react-native';

export interface WebPageHandle {
  /** The page hears it as a "message" event with this data. */
  post(data: unknown): void;
}

type WebPageMessage = { nativeEvent: { data: string } };

export type WebPageProps = {
  url: string;
  handle?: Ref<WebPageHandle>;
  /** A page of our own servers: it may use the camera and the microphone. */
  trusted: boolean;
  /** Somebody typed its address: it is kept apart from the app, whichever server it lies on or leads to. */
  isolated?: boolean;
  style?: ViewStyle;
  onLoad?: () => void;
  onError?: (event: unknown) => void;
  onMessage?: (event: WebPageMessage) => void;
  androidLayerType?: 'none' | 'software' | 'hardware';
  /** Further settings of the phone's web view; they win over the others. */
  nativeProps?: Record<string, unknown>;
};

/** Shows a page inside the app and exchanges messages with it. */
export type WebPage = ComponentType<WebPageProps>;
