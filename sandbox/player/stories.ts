import type { Player } from '.';

// Random stories of what happens to shoppers. A story follows from its number: the same number always gives the same
// story. `STORIES` sets how many are played, and `SEED` the number of the first.

const STORIES = Number(process.env.STORIES ?? 100);
const SEED = Number(process.env.SEED ?? 1);
export const TIME_FOR_MANY = 60_000 + STORIES * 1000;

/** A step of a story: how likely it is, whether it is possible now, and what it does. */
export type Step<Setting, Hero extends Player = Player> = [
  weight: number,
  isPossible: (player: Hero) => unknown,
  act: (player: Hero, setting: Setting) => unknown,
];

interface Plot<Setting, Hero extends Player> {
  steps: Record<string, Step<Setting, Hero>>;
  begin: (setting: Setting) => Promise<Hero>;
  /** Plays what follows each story, and returns what is wrong then. */
  end: (player: Hero, setting: Setting, story: string[]) => Promise<string[]>;
  titleOf: (setting: Setting) => string;
}

interface Played {
  story: string[];
  faults: string[];
}

/** Numbers from 0 to 1 that follow from the seed (mulberry32). */
const randomFrom = (seed: number) => () => {
  seed = (seed + 0x6d2b79f5) | 0;
  let mixed = Math.imul(seed ^ (seed >>> 15), 1 | seed);
  mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
  return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
};

const kindOf = (fault: string) => fault.replace(/[^a-z ]|: {.*/g, '');

export function storiesOf<Setting, Hero extends Player>({ steps, begin, end, titleOf }: Plot<Setting, Hero>) {
  /**
   * Chooses the steps of a story, each when its turn comes, from those that are possible then. The next step follows
   * after three seconds. After "step (2 calls)" it follows earlier if the app has made two requests by then.
   */
  function* makeUp(seed: number, player: Hero) {
    const random = randomFrom(seed);
    for (let left = 4 + random() * 12; left > 0; left--) {
      const possible = Object.entries(steps).filter(([, [, isPossible]]) => isPossible(player));
      let place = random() * possible.reduce((sum, [, [weight]]) => sum + weight, 0);
      const [step] = possible.find(([, [weight]]) => (place -= weight) < 0)!;
      yield random() < 0.4 ? `${step} (${Math.floor(random() * 9)} calls)` : step;
    }
  }

  async function play(setting: Setting, tell: (player: Hero) => Iterable<string>): Promise<Played> {
    const player = await begin(setting);
    const story: string[] = [];
    for (const scene of tell(player)) {
      const [, step, calls] = /^(.*?)(?: \((\d) calls\))?$/.exec(scene)!;
      const [, isPossible, act] = steps[step];
      if (!isPossible(player)) continue;
      story.push(scene);
      await act(player, setting);
      await player.advanceTime(3000, calls ? Number(calls) : undefined);
    }
    return { story, faults: await end(player, setting, story) };
  }

  /** Removes the steps that the failure doesn't need. */
  async function shorten(setting: Setting, { story, faults }: Played) {
    let shortest = { story, faults };
    for (let place = story.length - 1; place >= 0; place--) {
      const without = await play(setting, () => shortest.story.toSpliced(place, 1));
      if (without.faults.map(kindOf).includes(kindOf(faults[0]))) shortest = without;
    }
    return shortest;
  }

  const write = (setting: Setting, { story, faults }: Played) =>
    [titleOf(setting), ...story, ...faults.map((fault) => `=> ${fault}`)].join('\n  ');

  return {
    play: (setting: Setting, story: string[]) => play(setting, () => story),

    /** Plays random stories in these settings. If some go wrong, throws an error that has the shortest form of each. */
    async playMany(settings: Setting[]) {
      const failures: string[] = [];
      for (let seed = SEED; seed < SEED + STORIES; seed++) {
        const setting = settings[seed % settings.length];
        const played = await play(setting, (player) => makeUp(seed, player));
        if (played.faults.length)
          failures.push(`SEED=${seed}: ${write(setting, await shorten(setting, played))}`);
      }
      if (failures.length) throw new Error(failures.join('\n\n'));
    },
  };
}
