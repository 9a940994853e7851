/*
 * Shows QR codes in different settings: a ticket with an emblem in its middle, a greeting beyond
 * ASCII, and a coloured code of a set minimum version.
 */
import { Tuvo } from '@/Interface/Illustrations';
import { QRCode } from '@/Interface/QRCode';
import { palette } from '@/Interface/Theme';
import { Section, Specimen } from '../kit';

const ticket = 'https://tuvo.example/events/Xq3vB7nLk2RtY8mWc/tickets/Hd5sP9aZf4JuE6gNo';
/**
 * At 48 of the ticket's 240, the emblem spans a fifth of the side. It hides part of the code,
 * which level H, the strongest error correction, has to make up for, so enlarge it with care.
 */
const emblem = { width: 48, height: 48, excavate: true, padding: 1 };

export function QRCodesPage() {
  return (
    <>
      <Section title="A ticket" note="Point a phone's camera at it.">
        <Specimen caption="Level H, with the emblem" centred>
          <QRCode
            aria-label="Ticket"
            value={ticket}
            size={240}
            level="H"
            includeMargin
            imageSettings={emblem}
          >
            <Tuvo noTypography />
          </QRCode>
        </Specimen>
      </Section>
      <Section title="Plain codes" row>
        <Specimen caption="With a quiet zone" centred>
          <QRCode aria-label="Greeting" value="Blåbær på Tøyen" includeMargin />
        </Specimen>
        <Specimen caption="Coloured, version 4" centred>
          <QRCode value="Tuvo" marginSize={2} minVersion={4} fgColor={palette.cobalt9} />
        </Specimen>
      </Section>
    </>
  );
}
