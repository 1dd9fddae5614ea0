import 'expo-router/entry';
import { watchHistory } from '@/native/back';

// Here and not in `boot`: a browser loads the root layout only after the router has begun to listen.
watchHistory();
