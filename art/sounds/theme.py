"""The first menu tune: a minute and a half for electric piano, bass, drums, organ and bells."""
import numpy as np

from organ import SOFT, frequency, play
from synth import RATE, burst, clock, decay, hall, line, mix, panned, thump, tone

BEAT = 0.55
BAR = 4 * BEAT

# The piano's voicing, and the bass's root and fifth.
CHORDS = {'C': ('E4 G4 B4 D5', 'C2 G2'), 'Am': ('E4 G4 A4 C5', 'A1 E2'), 'Dm': ('F4 A4 C5 E5', 'D2 A2'),
          'G': ('D4 F4 A4 B4', 'G1 D2'), 'Em': ('D4 E4 G4 B4', 'E2 B2'), 'A': ('C#4 E4 G4 A4', 'A1 E2'),
          'F': ('E4 F4 A4 C5', 'F2 C3'), 'E': ('D4 E4 G#4 B4', 'E2 B2')}

VAMP = 'C Am Dm G'
VERSE = 'C Am Dm G Em A Dm G'
BRIDGE = 'F G Em Am Dm E Am G'

TUNE = ('-:.5 G4:.5 C5:.5 E5:1.5 G5 A5:1.5 G5:.5 E5 C5 -:.5 F5:.5 A5:.5 F5:1.5 D5 E5:.5 D5:.5 B4:.5 G4:1.5 - '
        '-:.5 G4:.5 B4:.5 E5:1.5 G5 A5:1.5 G5:.5 E5 C#5 D5:.5 F5:.5 A5:.5 C6:1.5 A5 G5:2.5 -:1.5')
ANSWER = ('E5:.5 G5:.5 -:.5 C6:1.5 B5:.5 G5:.5 A5:2.5 -:.5 '
          'E5:.5 G5:.5 F5:.5 A5:.5 -:.5 D6:1.5 C6:.5 A5:.5 B5:2.5 -:.5 A5:.5 G5:.5 '
          'E6:1.5 D6:.5 B5 G5 C#6:1.5 A5:.5 G5 E5 F5:.5 E5:.5 D5:.5 F5:.5 A5 C6 B5 D6:2 -')
LIFT = ('A5:1.5 A5:.5 C6 A5 B5:1.5 G5:2 -:.5 G5:1.5 G5:.5 B5 G5 A5:1.5 E5:2 -:.5 '
        'D5:.5 F5:.5 A5 G5:.5 F5:.5 E5:.5 D5:.5 E5 G#5 B5 D6 C6:1.5 B5:.5 A5 E5 D5:3 -')

# Chords, the organ's tune, the bells' tune, and how much the drummer does.
FORM = [(VAMP, None, None, 0.5), (VERSE, TUNE, None, 1), (VERSE, None, ANSWER, 1), (BRIDGE, LIFT, None, 1),
        (VAMP, None, None, 0), (VERSE, TUNE, TUNE, 1)]


def struck(pitch, seconds, overtone, brightness, half_life):
    """A tine or a bar: bright at the blow, pure as it dies away."""
    turn = 2 * np.pi * pitch * clock(seconds)
    sound = np.sin(turn + brightness * decay(seconds, 0.12) * np.sin(overtone * turn)) * decay(seconds, half_life, 0.003)
    return sound * line(seconds, (seconds - 0.06, 1), (seconds, 0))


def piano(rng, chord):
    return [(at * BEAT + 0.006 * finger, strength * rng.uniform(0.85, 1) * struck(frequency(note), beats * BEAT, 1, 1.5, 0.55))
            for at, beats, strength in ((0, 1.3, 0.42), (1.5, 0.5, 0.3), (2.5, 1.3, 0.36))
            for finger, note in enumerate(CHORDS[chord][0].split())]


def bass(chord):
    root, fifth = map(frequency, CHORDS[chord][1].split())

    def pluck(pitch, seconds):
        string = tone(np.full(int(seconds * RATE), pitch), (1, 0.6, 0.3, 0.14, 0.06))
        return string * decay(seconds, 0.4, 0.006) * line(seconds, (seconds - 0.04, 1), (seconds, 0))

    return [(at * BEAT, pluck(pitch, beats * BEAT))
            for at, beats, pitch in ((0, 1.2, root), (1.5, 0.4, root), (2, 0.9, fifth), (3, 0.4, 2 * root), (3.5, 0.4, fifth))]


def drums(rng, effort, last_bar):
    hats = [(eighth / 2 * BEAT, (0.4 if eighth % 2 else 0.22) * burst(rng, 0.12, 6500, 14000, 0.016)) for eighth in range(8)]
    kicks = [(at * BEAT, 1.7 * thump(0.3, 130, 48, 0.05)) for at in (0, 1.5, 2)]
    snares = [(at * BEAT, (1 if at % 1 == 0 else 0.55)
               * (1.5 * burst(rng, 0.25, 1000, 7000, 0.035) + 0.6 * thump(0.25, 250, 180, 0.025)))
              for at in ((1, 3, 3.5, 3.75) if last_bar else (1, 3))]
    return hats + (kicks if effort > 0 else []) + (snares if effort == 1 or last_bar else [])


def bells(tune):
    placed, time = [], 0
    for word in tune.split():
        note, _, beats = word.partition(':')
        if note != '-':
            placed.append((time, 0.75 * struck(frequency(note), 1.4, 4, 0.9, 0.26)))
        time += float(beats or 1) * BEAT
    return placed


def later(seconds, placed):
    return [(seconds + time, sound) for time, sound in placed]


def orchestra(seconds, *players):
    """Each has a place from left to right, a share of the hall's answer, and what he plays when."""
    whole = np.zeros((2, int(seconds * RATE)))
    for place, wet, placed in players:
        part = mix(seconds, *placed)
        whole += panned(part, place) + hall(part, wet) - part
    return whole


def menu_music(rng):
    low, high, keys, organ, chimes, start = [], [], [], [], [], 0
    for chords, organ_tune, bell_tune, effort in FORM:
        bars = chords.split()
        for n, chord in enumerate(bars):
            low += later(start + n * BAR, bass(chord))
            high += later(start + n * BAR, drums(rng, effort, last_bar=n == len(bars) - 1))
            keys += later(start + n * BAR, piano(rng, chord))
        organ += later(start, play(organ_tune or '', BEAT, SOFT, 0.55))
        chimes += later(start, bells(bell_tune or ''))
        start += len(bars) * BAR

    # One bar to come home.
    low += later(start, bass('C')[:1])
    keys += later(start, piano(rng, 'C')[:4])
    chimes += later(start, bells('G5:.5 B5:.5 C6'))
    return orchestra(start + 2.5, (0, 0.08, low), (0.15, 0.08, high),
                     (-0.4, 0.35, keys), (0.35, 0.35, organ), (-0.1, 0.35, chimes))
