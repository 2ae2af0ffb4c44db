"""The arena's organist and drummer. A tune is words of "notes:beats": "C4+E4:2" is a chord of two beats, "-" a rest."""
import numpy as np

from synth import burst, clock, drive, hall, line, mix, thump, tone

STEPS = {'C': 0, 'D': 2, 'E': 4, 'F': 5, 'G': 7, 'A': 9, 'B': 11}
# Drawbars, counted from the octave below the note.
BRIGHT = (0.6, 1, 0.7, 0.7, 0, 0.45, 0, 0.4, 0, 0, 0, 0.15, 0, 0, 0, 0.2)
SOFT, PEDAL = (0, 1, 0, 0.5, 0, 0.2), (0, 1, 0, 0.6, 0, 0.3, 0, 0.15)
CHORDS = {'C': 'E4+G4+C5', 'F': 'F4+A4+C5', 'G': 'D4+G4+B4', 'Am': 'E4+A4+C5', 'Dm': 'D4+F4+A4', 'E': 'E4+G#4+B4'}
BASSES = {'C': 'C3 G2', 'F': 'F2 C3', 'G': 'G2 D3', 'Am': 'A2 E2', 'Dm': 'D3 A2', 'E': 'E2 B2'}


def frequency(note):
    return 440 * 2 ** ((STEPS[note[0]] + ('#' in note) + 12 * int(note[-1]) - 57) / 12)


def play(tune, beat, drawbars, strength):
    placed, time = [], 0
    for word in tune.split():
        notes, _, beats = word.partition(':')
        length = float(beats or 1) * beat
        held = length - min(0.05, length * 0.15)
        rotor = np.sin(2 * np.pi * 6.4 * (clock(held) + time))
        key = line(held, (0, 0), (0.006, 1.25), (0.06, 1), (held - 0.015, 1), (held, 0)) * (1 + 0.15 * rotor) * strength
        placed += [(time, tone(frequency(note) / 2 * (1 + 0.004 * rotor), drawbars) * key)
                   for note in notes.split('+') if note != '-']
        time += length
    return placed


def oom_pah(chords, beat):
    """Two beats for each chord: the pedal on the beat, the hand between."""
    hand = ' '.join(f'-:.5 {CHORDS[chord]}:.5 ' * 2 for chord in chords.split())
    return play(hand, beat, SOFT, 0.5) + play(' '.join(BASSES[chord] for chord in chords.split()), beat, PEDAL, 1.1)


def drums(rng, beats, beat):
    placed = []
    for count in range(beats):
        snare = 5 * burst(rng, 0.3, 900, 7000, 0.035) + 1.5 * thump(0.3, 260, 180, 0.025)
        placed.append((count * beat, snare if count % 2 else 4 * thump(0.3, 140, 50, 0.05)))
        placed.append(((count + 0.5) * beat, 1.2 * burst(rng, 0.1, 6000, 14000, 0.015)))
    return placed


def cymbal(rng, time):
    return [(time, 3 * burst(rng, 2, 3500, 13000, 0.28) + 4 * thump(2, 140, 50, 0.07))]


def piece(seconds, placed):
    return hall(drive(mix(seconds, *placed), 1.3), 0.5)


def dance(rng, tune, chords, beat, first_bar):
    """Six bars of four beats with the drummer, begun at any of them, and a last chord."""
    *bars, ending = tune.split('|')
    tune = ' '.join(bars[first_bar:] + bars[:first_bar] + [ending])
    chords = chords.split()
    chords = ' '.join(chords[2 * first_bar:] + chords[:2 * first_bar])
    return piece(12, play(tune, beat, BRIGHT, 0.8) + oom_pah(chords, beat) + drums(rng, 24, beat) + cymbal(rng, 24 * beat))


def skaters_polka(rng, first_bar=0):
    tune = ('E5:.5 G5:.5 -:.5 G5:.5 A5:.5 G5:.5 E5 | F5:.5 A5:.5 -:.5 A5:.5 G5:1.5 D5:.5 | '
            'E5:.5 G5:.5 -:.5 G5:.5 C6:.5 B5:.5 A5 | F5:.5 E5:.5 D5:.5 F5:.5 G5 - | '
            'A5:.5 A5:.5 -:.5 C6:.5 B5:.5 B5:.5 -:.5 D6:.5 | C6:.5 G5:.5 E5:.5 A5:.5 F5:.5 D5:.5 G5:.5 B5:.5 | E5+G5+C6:3')
    return dance(rng, tune, 'C C F G C Am Dm G F G Am G', 0.4, first_bar)


def minor_chase(rng, first_bar=0):
    tune = ('A4:.5 A4:.5 C5:.5 E5:.5 A5:.5 -:.5 E5 | F5:.5 -:.5 D5:.5 F5:.5 E5:1.5 B4:.5 | '
            'A4:.5 A4:.5 C5:.5 E5:.5 A5:.5 -:.5 C6 | D6:.5 C6:.5 A5:.5 F5:.5 G#5 E5 | '
            'F5:.5 A5:.5 C6 G5:.5 B5:.5 D6 | C6:.5 B5:.5 A5:.5 E5:.5 G#5:.5 E5:.5 B5:.5 G#5:.5 | C5+E5+A5:3')
    return dance(rng, tune, 'Am Am Dm E Am Am Dm E F G Am E', 0.37, first_bar)


def stairs_march(rng, first_bar=0):
    tune = ('C5:.75 C5:.25 E5:.5 G5:.5 B4:.75 B4:.25 D5:.5 G5:.5 | C5:.75 C5:.25 E5:.5 A5:.5 A5 F5 | '
            'G5:.75 G5:.25 E5:.5 C6:.5 B5:.75 A5:.25 G5:.5 D5:.5 | F5:.5 A5:.5 C6:.5 A5:.5 G5 - | '
            'F5:.75 F5:.25 A5:.5 D6:.5 E6:.75 D6:.25 C6:.5 G5:.5 | A5:.5 C6:.5 A5:.5 F5:.5 G5:.5 A5:.5 B5:.5 D6:.5 | E5+G5+C6:3')
    return dance(rng, tune, 'C G Am F C G F G Dm C F G', 0.42, first_bar)


# The tunes before a faceoff, and the bar on which each begins. Play mostly ends them within three bars, so each is also begun
# later on, where it sounds like another.
FACEOFFS = [(minor_chase, 0), (skaters_polka, 0), (stairs_march, 0), (minor_chase, 1), (skaters_polka, 1), (stairs_march, 2),
            (minor_chase, 4), (skaters_polka, 4), (stairs_march, 4)]


def goal_scored(rng):
    tune = 'E5:.5 G5:.5 A5:.5 C6:.5 F5+A5+D6 G5+B5+D6 G5+C6+E6:4'
    return piece(2.6, play(tune, 0.21, BRIGHT, 0.8) + play('C3:2 F2 G2 C3:4', 0.21, PEDAL, 1.3) + cymbal(rng, 0.84))


def sudden_death(rng):
    tune = 'A4+C5+E5:.5 A4+C5+E5:.5 - A4+C5+F5:.5 A4+C5+F5:.5 - G#4+B4+E5+G#5:4'
    return piece(3.4, play(tune, 0.3, BRIGHT, 0.7) + play('A2 - F2 - E2:4', 0.3, PEDAL, 1.5) + cymbal(rng, 1.2))


def fanfare(rng, tune, chords):
    """Sixteen beats with the drummer, and a long last chord."""
    ending = play('-:16 C2+C3:5', 0.34, PEDAL, 1.1) + cymbal(rng, 16 * 0.34)
    return piece(8, play(tune, 0.34, BRIGHT, 0.8) + oom_pah(chords, 0.34) + drums(rng, 16, 0.34) + ending)


def lament(tune, chords, basses):
    held = ' '.join(f'{CHORDS[chord]}:{beats}' for chord, beats in chords)
    return piece(8, play(tune, 0.54, BRIGHT, 0.7) + play(held, 0.54, SOFT, 0.35) + play(basses, 0.54, PEDAL, 0.9))


def win(rng):
    tune = ('G5:.5 E5:.5 G5:.5 C6:1.5 B5:.5 C6:.5 A5:.5 F5:.5 A5:.5 D6:1.5 C6:.5 D6:.5 '
            'E6 C6:.5 G5:.5 A5 C6:.5 E6:.5 D6:.5 C6:.5 A5:.5 C6:.5 B5:.5 C6:.5 D6 G5+C6+E6:5')
    return fanfare(rng, tune, 'C C F G C Am F G')


def second_win(rng):
    tune = ('E5:.5 G5:.5 C6 B5:.5 G5:.5 D6 C6:.5 A5:.5 E6 D6:.5 C6:.5 A5 '
            'G5:.75 G5:.25 E6 E6:.75 D6:.25 C6 D6:.5 C6:.5 A5:.5 F5:.5 G5:.5 A5:.5 B5:.5 D6:.5 G5+C6+E6:5')
    return fanfare(rng, tune, 'C G Am F C Am Dm G')


def lose(_):
    return lament('E5:1.5 D5:.5 C5 A4 F5:1.5 E5:.5 D5 A4 B4 G#4 A4:3', (('Am', 4), ('Dm', 4), ('E', 2), ('Am', 3)),
                  'A2:4 D3:4 E2:2 A2:3')


def second_lose(_):
    return lament('A5:1.5 G5:.5 F5 D5 E5:1.5 C5:.5 A4 C5 B4 G#4 A4:3', (('Dm', 4), ('Am', 4), ('E', 2), ('Am', 3)),
                  'D3:4 A2:4 E2:2 A2:3')
