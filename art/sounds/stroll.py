"""The second menu tune: somebody whistles on his way to the rink, and the whole street claps, hums and joins in."""
import numpy as np

from organ import frequency
from synth import RATE, burst, clock, decay, line, mix, noise, thump, tone
from theme import later, orchestra, struck

BEAT = 0.49

# Strummed notes, and the bass's root and fifth.
CHORDS = {'F': ('A4 C5 F5', 'F2 C3'), 'A#': ('A#4 D5 F5', 'A#1 F2'), 'C': ('G4 C5 E5', 'C2 G2'), 'Dm': ('A4 D5 F5', 'D2 A2'),
          'Gm': ('G4 A#4 D5', 'G1 D2'), 'Am': ('A4 C5 E5', 'A1 E2'), 'G': ('F4 G4 B4', 'G1 D2'), 'D': ('A4 C5 F#5', 'D2 A2')}

# A bar that has two chords changes in its middle. Every other bar of the tune leaves room for an answer.
VERSE = 'F C F/A# C A#/C Dm Gm/C F'
TUNE = ('C6 A5:.5 C6 D6:.5 C6 A5:.5 G5:1.5 -:2 C6 A5:.5 C6 F6:.5 D6 C6:2 -:2 '
        'D6 A#5:.5 D6 F6:.5 E6 C6:.5 A5:1.5 -:2 A#5 D6:.5 C6 A5:.5 G5 F5:2 -:2')
ANSWER = ((6, 7), (14, 14.5, 15), (22, 23), (30, 30.5, 31))
HARMONY = ('A5 F5:.5 A5 A#5:.5 A5 F5:.5 E5:1.5 -:2 A5 F5:.5 A5 D6:.5 A#5 G5:2 -:2 '
           'A#5 F5:.5 A#5 D6:.5 C6 A5:.5 F5:1.5 -:2 G5 A#5:.5 A5 F5:.5 E5 C5:2 -:2')
BRIDGE = 'A# F Gm C A# Am G C'
LIFT = ('D5:1.5 F5:.5 A#5:2 A5:1.5 G5:.5 F5:2 G5:1.5 A5:.5 A#5 D6 C6:3 - '
        'D5:1.5 F5:.5 A#5:2 C6:1.5 A#5:.5 A5:2 B5:1.5 A5:.5 G5 B5 C6 D6 E6 -')
LAST_LINE = 'A#5 D6:.5 C6 A5:.5 G5 F5:4'


def swung(beat):
    """Seconds from the start: the second half of each beat comes late."""
    whole, part = divmod(beat, 1)
    return (whole + (part * 1.26 if part < 0.5 else 0.63 + (part - 0.5) * 0.74)) * BEAT


def sung(tune, voice, key, octave=0):
    placed, beat = [], 0
    for word in tune.split():
        note, _, beats = word.partition(':')
        length = float(beats or 1)
        if note != '-':
            start, end = swung(beat), swung(beat + length)
            placed.append((start, voice(frequency(note) * 2 ** (octave + key / 12), end - start)))
        beat += length
    return placed


def whistle(rng):
    def blow(pitch, seconds):
        shake = np.sin(2 * np.pi * 5.6 * clock(seconds)) * line(seconds, (0.12, 0), (0.35, 0.011))
        lips = tone(pitch * line(seconds, (0, rng.uniform(0.93, 0.96)), (0.05, 1)) * (1 + shake), (1, 0.05, 0.02))
        breath = noise(rng, seconds, pitch * 0.9, pitch * 1.7)
        return (0.5 * lips + 0.035 * breath) * line(seconds, (0, 0), (0.035, 1), (seconds - 0.05, 0.85), (seconds, 0))
    return blow


def humming(rng, people=5):
    def hum(pitch, seconds):
        def one():
            sway = 1 + rng.normal(0, 0.004) + 0.007 * np.sin(2 * np.pi * (rng.uniform(4.6, 5.8) * clock(seconds) + rng.random()))
            late = rng.uniform(0, 0.03)
            breath = line(seconds, (late, 0), (late + 0.07, 1), (seconds - 0.08, 0.9), (seconds, 0))
            return tone(pitch * sway, (1, 0.55, 0.3, 0.1, 0.05)) * breath
        return 0.8 / people * sum(one() for _ in range(people))
    return hum


def organ(pitch, seconds):
    rotor = np.sin(2 * np.pi * 6.4 * clock(seconds))
    key = line(seconds, (0, 0), (0.006, 1.25), (0.06, 1), (seconds - 0.05, 1), (seconds - 0.03, 0)) * (1 + 0.15 * rotor)
    return 0.4 * key * tone(pitch * (1 + 0.004 * rotor), (1, 0.5, 0.2))


def bell(pitch, seconds):
    return 0.42 * struck(pitch, 1.2, 4, 0.8, 0.22)


def strum(rng, chord, key):
    """Down on the beat, and short and up after it."""
    def string(note, seconds):
        pitch = frequency(note) * 2 ** (key / 12)
        t = clock(seconds)
        return sum(np.sin(2 * np.pi * n * pitch * t) * decay(seconds, 0.16 / n ** 0.7, 0.002) / n for n in (1, 2, 3, 4, 6)) \
            * line(seconds, (seconds - 0.03, 1), (seconds, 0))

    notes = chord.split()
    return [(swung(at) + 0.012 * finger, strength * rng.uniform(0.85, 1) * string(note, 0.5 if at % 1 == 0 else 0.2))
            for at, strength, order in ((0, 0.3, 1), (1, 0.42, 1), (1.5, 0.3, -1))
            for finger, note in enumerate(notes[::order])]


def bass(roots, key):
    root, fifth = (frequency(note) * 2 ** (key / 12) for note in roots.split())

    def pluck(pitch, seconds):
        return tone(np.full(int(seconds * RATE), pitch), (1, 0.7, 0.35, 0.16, 0.08)) * decay(seconds, 0.3, 0.006) \
            * line(seconds, (seconds - 0.05, 1), (seconds, 0))

    return [(swung(0), 0.85 * pluck(root, 0.9 * BEAT)), (swung(1), 0.7 * pluck(fifth, 0.6 * BEAT)),
            (swung(1.5), 0.4 * pluck(root, 0.35 * BEAT))]


def snap(rng):
    return 1.6 * burst(rng, 0.12, 1300, 3800, 0.01) + 0.6 * burst(rng, 0.12, 2500, 7000, 0.02)


def clap(rng):
    """Nobody is quite together."""
    return mix(0.25, *[(late, rng.uniform(0.9, 1.6) * burst(rng, 0.1, low, low * 2.8, 0.01))
                       for late, low in zip(rng.uniform(0, 0.022, 6), rng.uniform(750, 1500, 6))])


def brushes(rng):
    ride = [(swung(at), strength * burst(rng, 0.12, 6000, 13000, 0.02)) for at, strength in ((0, 0.2), (1, 0.32), (1.5, 0.2),
                                                                                           (2, 0.2), (3, 0.32), (3.5, 0.2))]
    return ride + [(swung(at), 1.3 * thump(0.25, 120, 50, 0.045)) for at in (0, 2)]


def menu_music(rng):
    parts = {name: [] for name in ('low', 'brushes', 'snaps', 'strings', 'whistle', 'organ', 'bells', 'hum left', 'hum right',
                                   'clap left', 'clap right')}
    lips, here, there = whistle(rng), humming(rng), humming(rng)
    start = 0

    def section(chords, key=0, strings=True, drummer=True, answers=(), **tunes):
        nonlocal start
        bars = chords.split()
        for n, bar in enumerate(bars):
            first, _, second = bar.partition('/')
            at = start + 4 * n * BEAT
            for half, chord in enumerate((first, second or first)):
                notes, roots = CHORDS[chord]
                parts['low'] += later(at + 2 * half * BEAT, bass(roots, key))
                if strings:
                    parts['strings'] += later(at + 2 * half * BEAT, strum(rng, notes, key))
            parts['snaps'] += [(at + beat * BEAT, snap(rng)) for beat in (1, 3)]
            if drummer:
                parts['brushes'] += later(at, brushes(rng))
        for beat in (beat for answer in answers for beat in answer):
            for side in ('clap left', 'clap right'):
                parts[side].append((start + swung(beat), clap(rng)))
        for name, placed in tunes.items():
            parts[name.replace('_', ' ')] += later(start, placed)
        start += 4 * len(bars) * BEAT

    def hummed(tune, key=0):
        return {'hum_left': sung(tune, here, key, -1), 'hum_right': sung(tune, there, key, -1)}

    section('F C', strings=False, drummer=False)
    section('F C', drummer=False)
    section(VERSE, drummer=False, answers=ANSWER, whistle=sung(TUNE, lips, 0))
    section(VERSE, answers=ANSWER, whistle=sung(TUNE, lips, 0), bells=sung(HARMONY, bell, 0))
    section(BRIDGE, organ=sung(LIFT, organ, 0))
    section(VERSE, strings=False, drummer=False, answers=ANSWER, **hummed(TUNE))
    section('C D', answers=((4, 4.5, 5, 6, 6.5, 7),))
    section(VERSE, key=2, answers=ANSWER, whistle=sung(TUNE, lips, 2), bells=sung(HARMONY, bell, 2), **hummed(TUNE, 2))
    section('Gm/C F', key=2, answers=((6, 6.5, 7),), whistle=sung(LAST_LINE, lips, 2), bells=sung('-:4 A5 C6 F6:2', bell, 2),
            **hummed(LAST_LINE, 2))
    section('F', key=2, drummer=False, strings=False, answers=((0,),))

    wet, dry = 0.3, 0.08
    return orchestra(start + 1.5, (0, dry, parts['low']), (0.25, dry, parts['brushes']), (-0.3, 0.2, parts['snaps']),
                     (0.4, 0.15, parts['strings']), (-0.1, wet, parts['whistle']), (-0.35, wet, parts['organ']),
                     (0.5, wet, parts['bells']), (-0.8, wet, parts['hum left']), (0.8, wet, parts['hum right']),
                     (-0.9, wet, parts['clap left']), (0.9, wet, parts['clap right']))
