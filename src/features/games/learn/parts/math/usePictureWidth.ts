import { useWide } from '../../../kit/useFit';
import { pictureWidth } from './sizes';

export const usePictureWidth = () => pictureWidth(useWide().width);
