import { drawsEveryRoute } from './everyRoute';

drawsEveryRoute('kitchen');
