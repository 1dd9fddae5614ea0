import { BarcodeDetector, prepareZXingModule } from 'barcode-detector/ponyfill';
import reader from 'zxing-wasm/reader/zxing_reader.wasm';

export function createDetector(): BarcodeDetector {
  // Left to itself the library fetches its WebAssembly from somebody else's server.
  prepareZXingModule({ overrides: { locateFile } });
  return new BarcodeDetector({ formats: ['ean_13', 'ean_8', 'upc_a', 'upc_e', 'itf_14'] });
}

const locateFile = () => reader;
