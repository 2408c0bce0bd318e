/*
 * Writes the theme's colours and font names onto the root element as CSS custom properties, then
 * registers the fonts, starts listening to the simulated server and mounts the workbench.
 */
import { createRoot } from 'react-dom/client';
import { registerFonts } from '@/ui/theme/fonts';
import { AccentColors, FontNames, MainColors, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import './panel.css';
import { watchServer } from './server';
import { Workbench } from './Workbench';

/** The page around the app wears the app's own colours. */
for (const [name, value] of Object.entries({ ...NeutralColors, ...MainColors, ...AccentColors, ...PrimaryColors }))
  if (typeof value === 'string') document.documentElement.style.setProperty(`--${name}`, value);
// The inner quotes keep a family name with spaces in one piece.
for (const [name, family] of Object.entries(FontNames))
  document.documentElement.style.setProperty(`--${name}`, `'${family}'`);

registerFonts();
watchServer();
createRoot(document.getElementById('workbench')!).render(<Workbench />);
