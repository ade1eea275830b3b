import { Directory, Paths } from 'expo-file-system';
import { Platform } from 'react-native';

/** For what the app keeps to itself. On iOS its documents are for the user, who finds their downloads among them. */
export const ownFolder =
  Platform.OS === 'ios'
    ? new Directory(Paths.document.uri.replace(/Documents\/?$/, 'Library/Application%20Support/'))
    : Paths.document;
