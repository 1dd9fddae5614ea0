import { Animated } from 'react-native';
import { Group } from '@/foundation/ui/layout';

export const MovingGroup = Animated.createAnimatedComponent(Group);
