import { drawsEveryRoute } from './everyRoute';

drawsEveryRoute('grownup');
