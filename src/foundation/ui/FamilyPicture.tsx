import type { ImageProps } from 'expo-image';
import { useGuardedFile } from '@/native/guardedFile';
import { useFileHeaders } from './hooks/useFileHeaders';
import { Picture } from './Picture';

interface Props extends Omit<ImageProps, 'source' | 'onError'> {
  uri: string;
  onFail?: () => void;
}

/** A picture that the family server gives only to the family. */
export function FamilyPicture({ uri, onFail, ...look }: Props) {
  const { headers, retry } = useFileHeaders(onFail);
  return <Picture {...look} source={useGuardedFile(uri, headers, retry)} onError={retry} />;
}
