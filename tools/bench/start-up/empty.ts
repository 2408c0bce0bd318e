import './device';
import { showEmptyScreen } from './showEmptyScreen';

showEmptyScreen();
