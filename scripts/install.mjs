/** Installs what is missing, for commands that come from a package. */
import { installPackages, requireNode } from './setup.mjs';

requireNode();
await installPackages();
