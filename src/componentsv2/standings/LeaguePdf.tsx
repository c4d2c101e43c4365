import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { crashLog } from '../../platform/crashLog';
import { dialogs } from '../../platform/dialogs';
import { files } from '../../platform/files';
import { Pdf } from '../../platform/pdf';
import { permissions } from '../../platform/permissions';
import type { Routes } from '../../shell/NavigationService';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { PageCover, type PageState } from '../../ui/layout/PageCover';
import { Screen } from '../../ui/layout/Screen';
import { PermissionSetting } from '../../ui/permissions/PermissionSetting';
import { getPdfFileName } from './pdf/getPdfFileName';

async function saveCopy(title: string, link: string): Promise<void> {
  const response = await permissions.request('WRITE_EXTERNAL_STORAGE');
  if (response !== 'granted') return PermissionSetting('WRITE_EXTERNAL_STORAGE');

  const fileName = getPdfFileName(title, link, new Date());
  if (!fileName) throw new Error('The address of the document names no kind of file');
  await files.download({
    url: link,
    fileName,
    folder: 'downloads',
    mimeType: 'application/pdf',
    title: fileName,
    description: 'pdf',
  });
  dialogs.alert('', 'File Downloaded Successfully.');
}

/** Shows a document, and saves a copy in the phone's downloads. */
export function LeaguePdf({ navigation, commonReducer }: LeagueScreenProps<Routes['LeaguePdf']>) {
  const { pdf_link: link = '', title = '' } = navigation.state.params ?? {};
  const isSaved = useRef(false);
  /** Saves only one copy, even if the document is loaded again. */
  const save = async () => {
    if (isSaved.current) return;
    isSaved.current = true;
    try {
      await saveCopy(title, link);
    } catch (error) {
      isSaved.current = false;
      crashLog.recordError(error);
    }
  };
  const saveOnOpen = useEffectEvent(save);
  useEffect(() => void saveOnOpen(), []);

  const [state, setState] = useState<PageState>('loading');
  return (
    <Screen title={title} maintenanceStatus={commonReducer.serverMaintenances}>
      <View style={styles.full}>
        {state !== 'failed' && (
          <Pdf
            url={link}
            onLoad={() => {
              setState('shown');
              void save();
            }}
            onError={() => setState('failed')}
            style={styles.full}
          />
        )}
        <PageCover state={state} contentName="This document" onRetry={() => setState('loading')} />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({ full: { flex: 1 } });
