import './device';
import { startStores } from '@/app/startStores';
import { showEmptyScreen } from './showEmptyScreen';

startStores();
showEmptyScreen();
