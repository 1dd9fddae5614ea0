import { TurboModuleRegistry } from 'react-native';

let present: boolean | undefined;

function lookUp(): boolean {
  try {
    return TurboModuleRegistry.get('RNCWebViewModule') != null;
  } catch {
    // A module that fails to load is of no more use than a missing one.
    return false;
  }
}

/** Whether pages can be shown inside the app. An older installed package may lack the view. */
export const hasWebView = (): boolean => (present ??= lookUp());
