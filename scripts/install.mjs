/** Installs missing packages, for npm scripts that run a package. */
import { installPackages, requireNode } from './setup.mjs';

requireNode();
await installPackages();
