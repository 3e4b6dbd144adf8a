/** Terms, privacy and support of a cloud that somebody runs on their own machine, in four languages. */

export interface LegalPage {
  title: string;
  /** Heading and paragraph, as markup. */
  sections: readonly (readonly [string, string])[];
}

/** Language and kind, as in the address: "en/terms". */
export const LEGAL: ReadonlyMap<string, LegalPage> = new Map(
  Object.entries({
    'en/terms': {
      title: 'Terms of Use',
      sections: [
        [
          'What this is',
          'Xavo Radovoriz is a messenger. This cloud, run by whoever gave you its address, carries sealed messages between devices. It comes without a guarantee.',
        ],
        [
          'What is not allowed',
          'Offensive, abusive, sexual, violent or illegal content, harassment, threats, spam, and anything that harms minors. Anyone can be blocked and reported from within the conversation.',
        ],
        [
          'Your access key',
          'The access key is the account. Nobody can restore it for you: keep it safe and show it to nobody.',
        ],
        [
          'How long things last',
          'Messages and media are deleted after 48 hours. Do not keep your only copy here.',
        ],
      ],
    },
    'en/privacy': {
      title: 'Privacy Policy',
      sections: [
        [
          'What this cloud cannot read',
          'Messages, media, calls, names, pictures and your contact list are sealed on your device before they leave it.',
        ],
        [
          'What it sees',
          'Account numbers: who sends to whom, when and how much; whose presence you watch; when you are online, unless you hide it; your notification settings and the names of your devices. Reports are kept as you send them, with the messages you choose to include.',
        ],
        [
          'How long it keeps them',
          'Messages and media: 48 hours. A contact request waits until your device has read it. Your sealed account data, settings and reports stay until they are deleted.',
        ],
        [
          'Deleting everything',
          'Delete your account in the You tab: your messages, media and settings leave this cloud at once.',
        ],
      ],
    },
    'en/support': {
      title: 'Support',
      sections: [
        [
          'I lost my access key',
          'If a device is still signed in, open the You tab there and show the key. Without a device and without the key the account cannot be recovered.',
        ],
        [
          'Messages do not arrive',
          'Check the connection of both sides. What you write waits on your device and is sent as soon as it can be, for up to 72 hours.',
        ],
        [
          'Somebody bothers me',
          'Hold the conversation, or use the name at its top, to block or report them. A blocked person can no longer reach you.',
        ],
        ['Anything else', 'Ask the person who runs this cloud.'],
      ],
    },
    'pt/terms': {
      title: 'Termos de Utilização',
      sections: [
        [
          'O que é',
          'O Xavo Radovoriz é um mensageiro. Esta nuvem, mantida por quem te deu o endereço, transporta mensagens seladas entre dispositivos. É fornecida sem garantia.',
        ],
        [
          'O que não é permitido',
          'Conteúdo ofensivo, abusivo, sexual, violento ou ilegal, assédio, ameaças, spam e tudo o que prejudique menores. Qualquer pessoa pode ser bloqueada e denunciada a partir da conversa.',
        ],
        [
          'A tua chave de acesso',
          'A chave de acesso é a conta. Ninguém a pode recuperar por ti: guarda-a bem e não a mostres a ninguém.',
        ],
        [
          'Quanto tempo duram as coisas',
          'As mensagens e os ficheiros são apagados ao fim de 48 horas. Não guardes aqui a tua única cópia.',
        ],
      ],
    },
    'pt/privacy': {
      title: 'Política de Privacidade',
      sections: [
        [
          'O que esta nuvem não consegue ler',
          'Mensagens, ficheiros, chamadas, nomes, fotografias e a tua lista de contactos são selados no teu dispositivo antes de saírem dele.',
        ],
        [
          'O que ela vê',
          'Números de conta: quem envia a quem, quando e quanto; de quem acompanhas a presença; quando estás online, se não o esconderes; as tuas definições de notificações e os nomes dos teus dispositivos. As denúncias ficam guardadas como as envias, com as mensagens que escolheres incluir.',
        ],
        [
          'Durante quanto tempo',
          'Mensagens e ficheiros: 48 horas. Um pedido de contacto espera até o teu dispositivo o ler. Os dados selados da conta, as definições e as denúncias ficam até serem apagados.',
        ],
        [
          'Apagar tudo',
          'Apaga a conta no separador Tu: as mensagens, os ficheiros e as definições saem logo desta nuvem.',
        ],
      ],
    },
    'pt/support': {
      title: 'Ajuda',
      sections: [
        [
          'Perdi a chave de acesso',
          'Se ainda tens um dispositivo com a sessão iniciada, abre nele o separador Tu e mostra a chave. Sem dispositivo e sem chave, a conta não pode ser recuperada.',
        ],
        [
          'As mensagens não chegam',
          'Verifica a ligação dos dois lados. O que escreves espera no teu dispositivo e segue assim que possível, durante 72 horas.',
        ],
        [
          'Alguém me incomoda',
          'Mantém premida a conversa, ou usa o nome no topo dela, para bloquear ou denunciar. Quem está bloqueado já não te consegue contactar.',
        ],
        ['Outro assunto', 'Fala com a pessoa que mantém esta nuvem.'],
      ],
    },
    'es/terms': {
      title: 'Términos de uso',
      sections: [
        [
          'Qué es',
          'Xavo Radovoriz es un mensajero. Esta nube, que mantiene quien te dio su dirección, lleva mensajes sellados entre dispositivos. Se ofrece sin garantía.',
        ],
        [
          'Qué no está permitido',
          'Contenido ofensivo, abusivo, sexual, violento o ilegal, acoso, amenazas, spam y todo lo que dañe a menores. Cualquier persona puede ser bloqueada y denunciada desde la conversación.',
        ],
        [
          'Tu clave de acceso',
          'La clave de acceso es la cuenta. Nadie puede recuperarla por ti: guárdala bien y no se la enseñes a nadie.',
        ],
        [
          'Cuánto duran las cosas',
          'Los mensajes y archivos se borran a las 48 horas. No guardes aquí tu única copia.',
        ],
      ],
    },
    'es/privacy': {
      title: 'Política de privacidad',
      sections: [
        [
          'Lo que esta nube no puede leer',
          'Mensajes, archivos, llamadas, nombres, fotos y tu lista de contactos se sellan en tu dispositivo antes de salir de él.',
        ],
        [
          'Lo que ve',
          'Números de cuenta: quién envía a quién, cuándo y cuánto; de quién sigues la presencia; cuándo estás en línea, si no lo ocultas; tus ajustes de avisos y los nombres de tus dispositivos. Las denuncias se guardan como las envías, con los mensajes que elijas incluir.',
        ],
        [
          'Cuánto tiempo lo guarda',
          'Mensajes y archivos: 48 horas. Una solicitud de contacto espera hasta que tu dispositivo la lea. Los datos sellados de la cuenta, los ajustes y las denuncias quedan hasta que se borren.',
        ],
        [
          'Borrarlo todo',
          'Borra la cuenta en la pestaña Tú: tus mensajes, archivos y ajustes salen enseguida de esta nube.',
        ],
      ],
    },
    'es/support': {
      title: 'Ayuda',
      sections: [
        [
          'He perdido mi clave de acceso',
          'Si algún dispositivo sigue con la sesión abierta, abre en él la pestaña Tú y muestra la clave. Sin dispositivo y sin clave, la cuenta no se puede recuperar.',
        ],
        [
          'Los mensajes no llegan',
          'Comprueba la conexión de ambos lados. Lo que escribes espera en tu dispositivo y sale en cuanto se puede, durante 72 horas.',
        ],
        [
          'Alguien me molesta',
          'Mantén pulsada la conversación, o usa el nombre de arriba, para bloquear o denunciar. Una persona bloqueada ya no puede contactarte.',
        ],
        ['Otra cosa', 'Pregunta a la persona que mantiene esta nube.'],
      ],
    },
    'it/terms': {
      title: 'Condizioni d’uso',
      sections: [
        [
          'Che cos’è',
          'Xavo Radovoriz è un messenger. Questo cloud, gestito da chi ti ha dato l’indirizzo, trasporta messaggi sigillati tra dispositivi. È fornito senza garanzia.',
        ],
        [
          'Che cosa non è permesso',
          'Contenuti offensivi, abusivi, sessuali, violenti o illegali, molestie, minacce, spam e tutto ciò che danneggia i minori. Chiunque può essere bloccato e segnalato dalla conversazione.',
        ],
        [
          'La tua chiave di accesso',
          'La chiave di accesso è l’account. Nessuno può recuperarla per te: conservala bene e non mostrarla a nessuno.',
        ],
        [
          'Quanto durano le cose',
          'Messaggi e file vengono eliminati dopo 48 ore. Non tenere qui la tua unica copia.',
        ],
      ],
    },
    'it/privacy': {
      title: 'Informativa sulla privacy',
      sections: [
        [
          'Che cosa questo cloud non può leggere',
          'Messaggi, file, chiamate, nomi, foto e la lista dei contatti vengono sigillati sul tuo dispositivo prima di uscirne.',
        ],
        [
          'Che cosa vede',
          'Numeri di account: chi invia a chi, quando e quanto; di chi segui la presenza; quando sei online, se non lo nascondi; le impostazioni delle notifiche e i nomi dei tuoi dispositivi. Le segnalazioni restano come le invii, con i messaggi che scegli di includere.',
        ],
        [
          'Per quanto tempo',
          'Messaggi e file: 48 ore. Una richiesta di contatto aspetta finché il tuo dispositivo non la legge. I dati sigillati dell’account, le impostazioni e le segnalazioni restano finché non vengono eliminati.',
        ],
        [
          'Eliminare tutto',
          'Elimina l’account nella scheda Tu: messaggi, file e impostazioni lasciano subito questo cloud.',
        ],
      ],
    },
    'it/support': {
      title: 'Assistenza',
      sections: [
        [
          'Ho perso la chiave di accesso',
          'Se un dispositivo è ancora connesso, apri lì la scheda Tu e mostra la chiave. Senza dispositivo e senza chiave l’account non si può recuperare.',
        ],
        [
          'I messaggi non arrivano',
          'Controlla la connessione di entrambi. Quello che scrivi aspetta sul tuo dispositivo e parte appena possibile, per 72 ore.',
        ],
        [
          'Qualcuno mi disturba',
          'Tieni premuta la conversazione, o usa il nome in alto, per bloccare o segnalare. Chi è bloccato non può più raggiungerti.',
        ],
        ['Altro', 'Chiedi a chi gestisce questo cloud.'],
      ],
    },
  } satisfies Record<string, LegalPage>),
);
