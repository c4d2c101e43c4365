import { useState, type ReactNode } from 'react';
import { Modal } from 'react-native';

import { buttonToast } from '../../ui/Button';
import {
  AlertModal,
  Button,
  CustomCamera,
  ImageModal,
  MaintenanceBreak,
  TextView,
} from '../../ui/UiKit';
import { Sample, Section } from './Section';

const picture = require('../../imagesv2/ui/warning.svg');

const overlays: Record<string, (close: () => void) => ReactNode> = {
  AlertModal: (close) => (
    <Modal transparent>
      <AlertModal
        headerImage
        alertModalText="Do you want to leave this league? Your entry fee goes back to your wallet."
        cancelText="Cancel"
        confirmText="Leave"
        cancelAction={close}
        confirmAction={close}
      />
    </Modal>
  ),
  MaintenanceBreak: (close) => (
    <Modal>
      <MaintenanceBreak retry={close} />
    </Modal>
  ),
  CustomCamera: (close) => <CustomCamera defaultValue setImage={close} changeStatus={close} />,
  ImageModal: (close) => <ImageModal visible src={picture} cancelAction={close} />,
};

const success = { title: 'Squad saved', description: 'Good luck for the match.' };
const failure = { title: 'Unable to join', description: 'This league is full.' };

export function Overlays() {
  const [open, setOpen] = useState('');

  return (
    <Section title="Overlays">
      <Sample name="Opened by a press" row>
        {Object.keys(overlays).map((name) => (
          <Button
            key={name}
            quaternary
            sm
            width="auto"
            borderRadius={4}
            onPress={() => setOpen(name)}
          >
            <TextView>{name}</TextView>
          </Button>
        ))}
        <Button quaternary sm width="auto" borderRadius={4} onPress={() => buttonToast(success)}>
          <TextView>Success toast</TextView>
        </Button>
        <Button
          quaternary
          sm
          width="auto"
          borderRadius={4}
          onPress={() => buttonToast(failure, 'Error')}
        >
          <TextView>Failure toast</TextView>
        </Button>
      </Sample>
      {overlays[open]?.(() => setOpen(''))}
    </Section>
  );
}
