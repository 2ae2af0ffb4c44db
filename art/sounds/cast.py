"""What the cast call out: each has a throat of his own, and a cry for his taunt, for a steal and for a goal."""
import numpy as np

from synth import RATE, band, clock, drive, mix, stadium, unit
from voices import say

# A syllable is written as its vowels, with an h before them for a breath, then its tune and its length in tenths of a second.
TUNES = {'-': (1.1, 1.08), '_': (0.9, 0.85), '^': (1.2, 1.6, 1.5, 1.1),
         '/': (1, 1.15, 1.6), '\\': (1.5, 1.3, 0.85), '*': (1.7, 1.8),
         '~': (1.3, 1.6, 1.25, 1.6, 1.25, 1.5, 1.1)}


def plain(sound):
    return sound


def growling(sound):
    return drive(sound * (1 + 0.7 * np.sin(2 * np.pi * 31 * clock(len(sound) / RATE + 1)[:len(sound)])), 3)


def in_a_helmet(sound):
    return mix(len(sound) / RATE, *[(0.0031 * echo, sound * 0.72 ** echo) for echo in range(9)])


def by_radio(sound):
    return drive(band(sound, 500, 2800, 4), 4)


def echoing(sound):
    return mix(len(sound) / RATE + 0.3, *[(0.14 * echo, unit(sound) * 0.45 ** echo) for echo in range(4)])


# Pitch, smallness of the mouth, what happens to the sound, and the three cries.
CAST = {
    'Viking': (104, 0.88, growling, 'ho-2 ho-2 ho.a^6', 'ha\\2', 'u.o-2 ha.a.o^9'),
    'Roman': (138, 0.95, echoing, 'a-3 u.e\\5', 'he.i/2', 'i-2 o-2 i.a^7'),
    'Ninja': (292, 1.16, plain, 'hi/2 i.a\\4', 'hu*1', 'hi-1 hi-1 i.a.a^6'),
    'Pirate': (226, 1.08, growling, 'i.o-2 ho*2 ho\\4', 'a.uh\\3', 'a-2 ho.o.i^8'),
    'Boxer': (112, 0.9, plain, 'hu_1 hu_1 ha\\4', 'hu_2', 'o-2 i.ae.ae^8'),
    'Gunner': (262, 1.12, plain, 'a-1 u.u\\6', 'ha*2', 'hu/2 a.e.i^7'),
    'Caveman': (92, 0.84, growling, 'u-2 a_2 u-2 a\\4', 'uh_3', 'u/3 a.a~9'),
    'RacingDriver': (188, 1.05, in_a_helmet, 'u.u/3 u.o/6', 'i.u\\2', 'u.a/2 hu.u^8'),
    'Medic': (310, 1.18, plain, 'uh*2 uh-2 uh\\4', 'o.u/2', 'hu-2 e.e.i^7'),
    'Sheriff': (214, 1.07, plain, 'ha.u-4 i\\4', 'ho\\2', 'i.i/4 ha.o\\6'),
    'Knight': (196, 1.04, in_a_helmet, 'ha-1 ha-1 ha^5', 'a-1 ha*2', 'hu-2 a.a^8'),
    'Dancer': (336, 1.2, plain, 'a-2 a*2 a~6', 'ho*1 a/2', 'o-3 e.e^7'),
    'Smith': (192, 1.02, plain, 'hi.i-4 ho\\4', 'he_2', 'ho-2 i.a.a^8'),
    'Magician': (176, 1.03, echoing, 'a-1 a*1 a-1 a^5', 'u.a/2', 'a-2 a.a^8'),
    'Painter': (322, 1.19, plain, 'u*2 a-2 a\\5', 'u.i/2', 'u.a-2 a.a~8'),
    'Yeti': (78, 0.78, growling, 'u.a.a.o^9', 'hu_3', 'o.a/4 a.a.u~9'),
    'Admiral': (126, 0.93, plain, 'ho_2 ho-2 ho\\4', 'a.i/3', 'hi-1 hi-1 hu-2 a.a^6'),
    'Gangster': (132, 1.0, plain, 'he-1 he-1 he-1 he\\4', 'i.ae\\3', 'e.e/3 o.u\\6'),
    'Rabbit': (440, 1.34, plain, 'hi*1 hi-1 hi*1 hi^3', 'o.i/2', 'i-1 i.i^7'),
    'Hypnotist': (204, 1.1, echoing, 'u.u.i~9', 'a.a\\3', 'a-2 ha-2 ha.a\\7'),
    'Bull': (86, 0.8, growling, 'hu_2 u.u.o/8', 'hu_2', 'u.u.o.u^9'),
    'Rocketeer': (352, 1.22, plain, 'i-2 u-2 u.uh-2 i.i/5', 'u.i*2', 'u.i.i/9'),
    'Tycoon': (116, 0.92, plain, 'o-2 ho*2 ho-2 ho\\4', 'a.i^3', 'a-2 o.u^8'),
    'Inventor': (284, 1.15, plain, 'a-2 ha^5', 'o/2', 'i.u-2 i*3 a\\6'),
    'Astronaut': (270, 1.13, by_radio, 'i-2 o.u\\5', 'o-1 e/2', 'u/2 hu.u^8'),
    'Superhero': (146, 0.97, echoing, 'ha-2 ha.a^6', 'hu-2', 'uh-2 a-1 e.i^7'),
}


def syllables(cry):
    for word in cry.split():
        vowels = word[:-2].removeprefix('h').split('.')
        yield int(word[-1]) / 10 + 0.03, word[0] == 'h', ' '.join(vowels + vowels[-1:]), TUNES[word[-2]]


def calls():
    """The recipe of every cry, by its file's name."""
    def recipe(throat, colour, cry):
        return lambda rng: stadium(colour(say(rng, throat, list(syllables(cry)))), 0.3)

    return {f'voice_{name}_{occasion}': recipe((pitch, smallness), colour, cry)
            for name, (pitch, smallness, colour, *cries) in CAST.items()
            for occasion, cry in zip(('taunt', 'steal', 'goal'), cries)}
