import { Image } from 'react-native';
import { requireOptionalNativeModule } from 'expo';
import type { MeasureImage, PdfPagesModule } from './pdfPages.types';

export const PdfPages: PdfPagesModule | null = requireOptionalNativeModule<PdfPagesModule>('PdfPages');

export const measureImage: MeasureImage = (address) => Image.getSize(address);
