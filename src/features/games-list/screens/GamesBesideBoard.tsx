import { HomeColumn } from '../controls/HomeColumn';

/** On a tablet the next game is one touch away. */
export default function GamesBesideBoard() {
  return <HomeColumn name="GamesBesideBoard" />;
}
