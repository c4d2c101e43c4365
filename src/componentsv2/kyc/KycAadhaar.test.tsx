import { act, fireEvent, screen } from '@testing-library/react-native';

import { useSandbox } from '../../../test/sandbox';
import { here, openScreen } from '../../../test/openScreen';
import type { Actions } from '../../api';
import type { UserData } from '../../core/records/user';
import type { Given } from '../../shell/navigation/params';

const sandbox = useSandbox();
void sandbox;
