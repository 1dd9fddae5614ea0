import { useWindowDimensions } from 'react-native';
import { pictureWidth } from './sizes';

export const usePictureWidth = () => pictureWidth(useWindowDimensions().width);
