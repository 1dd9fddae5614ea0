import { useStore } from 'zustand';
import { onHouseholdLeft } from '@/foundation/session/session';
import { OrvoDevice } from '@/native/orvoDevice';
import { askForStorage } from '@/native/storagePermission';
import { textFiles } from '@/native/textFiles';
import { importServer } from './calls';
import { createImporter } from './importer';
import type { OldFrameImport } from './records';

const importer = createImporter({ frame: OrvoDevice, server: importServer, files: textFiles, askForStorage });
onHouseholdLeft(importer.forget);

export const { oldFrameAvailable, lookOld, askToRead, importInfo } = importer;
export const { startOld, pauseOld, resumeOld, stopOld, resumeIfOpen } = importer;

export function useOldFrame(): OldFrameImport {
  return useStore(importer.state);
}
