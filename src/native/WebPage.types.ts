import type { Ref } from 'react';

export interface WebPageHandle {
  goBack(): void;
}

/** An outside page inside the app. Draw it only where `hasWebView` says yes. */
export interface WebPageProps {
  url: string;
  /** Called after each navigation. */
  onCanGoBack: (canGoBack: boolean) => void;
  ref?: Ref<WebPageHandle>;
}
