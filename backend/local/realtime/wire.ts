/** What travels over a socket. `topic` is the channel, `joinRef` says which joining of it is meant. */
export type Message = {
  joinRef: string | null;
  ref: string | null;
  topic: string;
  event: string;
  // biome-ignore lint/suspicious/noExplicitAny: what a client sends is checked where it is used
  payload: any;
};

// A client's broadcast comes as bytes: its kind, the lengths of five texts, the encoding, the texts, the content.
const [FROM_CLIENT, TO_CLIENT] = [3, 4];
const [BYTES, JSON_TEXT] = [0, 1];

/** Reads a message of either version of the protocol: 1.0.0 sends records, 2.0.0 lists and bytes. */
export function decode(data: Buffer, binary: boolean): Message {
  if (binary) return decodeBroadcast(data);
  const read = JSON.parse(data.toString());
  const [joinRef, ref, topic, event, payload] = Array.isArray(read)
    ? read
    : [read.join_ref, read.ref, read.topic, read.event, read.payload];
  return { joinRef: joinRef ?? null, ref: ref ?? null, topic, event, payload: payload ?? {} };
}

function decodeBroadcast(data: Buffer): Message {
  if (data[0] !== FROM_CLIENT) throw new Error(`a message of the unknown kind ${data[0]}`);
  let at = 7;
  const [joinRef = '', ref = '', topic = '', event = ''] = [...data.subarray(1, 6)].map((length) => {
    at += length;
    return data.toString('utf8', at - length, at);
  });
  const content = data.subarray(at);
  const payload = data[6] === JSON_TEXT ? JSON.parse(content.toString()) : content;
  return { joinRef, ref, topic, event: 'broadcast', payload: { type: 'broadcast', event, payload } };
}

export function encode(version: string, message: Message): string | Buffer {
  const { joinRef, ref, topic, event, payload } = message;
  if (version === '1.0.0') return JSON.stringify({ join_ref: joinRef, ref, topic, event, payload });
  if (event === 'broadcast' && Buffer.isBuffer(payload.payload)) {
    const texts = [Buffer.from(topic), Buffer.from(payload.event)];
    const lengths = texts.map((text) => text.length);
    return Buffer.concat([Buffer.from([TO_CLIENT, ...lengths, 0, BYTES]), ...texts, payload.payload]);
  }
  return JSON.stringify([joinRef, ref, topic, event, payload]);
}
