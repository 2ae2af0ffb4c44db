"""The crowd: hundreds of throats, each a buzz shaped into a vowel, and their hands."""
import numpy as np

from synth import RATE, apart, band, burst, stadium, line, looped, mix, noise, thump, tone, unit, wander

VOWELS = {'a': (760, 1250, 2600), 'e': (540, 1850, 2550), 'o': (520, 880, 2500), 'u': (330, 760, 2350), 'aw': (640, 1000, 2550)}


def voice(rng, seconds, vowel, melody, loudness, strain=1):
    """One person. Melody and loudness are (share of the length, value) points; strain lifts the pitch into a shout."""
    high_voice = rng.random() < 0.4
    pitch = rng.uniform(*((185, 270) if high_voice else (95, 155))) * strain
    pitch *= line(seconds, *((t * seconds, v) for t, v in melody))
    pitch *= 1 + 0.03 * wander(rng, seconds, 5) + 0.012 * wander(rng, seconds, 70)
    throat = 2 * (np.cumsum(pitch) / RATE % 1) - 1 + 0.5 * rng.standard_normal(len(pitch))
    size = rng.uniform(1.02, 1.2) if high_voice else rng.uniform(0.9, 1.05)
    mouth = sum(strength * band(throat, formant * size * 0.88, formant * size * 1.12, 1)
                for formant, strength in zip(VOWELS[vowel], (1, 0.7, 0.22 * strain)))
    return band(mouth, 90, 5000) * line(seconds, *((t * seconds, v) for t, v in loudness)) * rng.lognormal(0, 0.45)


def shout(rng, seconds, vowels, melody, strain, people=140):
    swell = ((0, 0), (0.1, 1), (0.55, 0.8), (1, 0))
    return unit(mix(seconds, *[(rng.gamma(2, 0.07),
                                voice(rng, seconds * rng.uniform(0.45, 0.8), rng.choice(vowels), melody, swell, strain))
                               for _ in range(people)]))


def applause(rng, seconds, people):
    claps = []
    for _ in range(people):
        low = rng.uniform(700, 1700)
        clap = burst(rng, 0.04, low, low * 2.6, 0.004) * rng.lognormal(0, 0.5)
        times = np.cumsum(rng.normal(rng.uniform(0.19, 0.3), 0.015, int(seconds * 6))) + rng.uniform(-0.15, 0.3)
        claps += [(time, clap * rng.uniform(0.6, 1)) for time in times]
    return unit(mix(seconds, *claps))


def finger_whistle(rng):
    pitch = rng.uniform(1900, 2600) * line(0.7, (0, 0.75), (0.12, 1.1), (0.45, 1.15), (0.7, 0.8))
    return tone(pitch) * line(0.7, (0, 0), (0.1, 1), (0.5, 0.7), (0.7, 0))


def far_away(sound):
    """Nearly all of a crowd reaches the ear by way of the walls."""
    return stadium(sound, 1.6, 2.2)


def both_stands(recipe):
    """Two crowds that face each other over the ice."""
    return lambda rng: apart(recipe(rng), recipe(rng))


def all_round(loop):
    """A bed twice, on two sides and half its length apart, so that it surrounds the ear."""
    return apart(loop, np.roll(loop, len(loop) // 2), shared=0.2)


def ambient(rng):
    def syllable():
        melody = ((0, rng.uniform(0.9, 1.25)), (1, rng.uniform(0.8, 1.1)))
        return voice(rng, rng.uniform(0.12, 0.4), rng.choice(list(VOWELS)), melody, ((0, 0), (0.25, 1), (0.6, 0.7), (1, 0)), 1.15)

    talk = unit(mix(24, *[(rng.uniform(0, 24), syllable()) for _ in range(4200)]))
    calls = mix(24, *[(rng.uniform(0, 22), shout(rng, 1.5, ['a', 'e', 'o'], ((0, 0.9), (0.3, 1.1), (1, 0.85)), 1.7, 4))
                      for _ in range(9)])
    murmur = (talk + 0.3 * noise(rng, 24, 110, 900)) * (1 + 0.1 * wander(rng, 24, 0.4))
    return all_round(looped(far_away(murmur + 0.22 * calls + 0.14 * applause(rng, 24, 4))[2 * RATE:], 2))


def lively(rng):
    """The hosts attack: everybody is calling, and nobody in step."""
    def call():
        melody = ((0, rng.uniform(0.85, 1)), (0.3, rng.uniform(1, 1.2)), (1, rng.uniform(0.8, 1)))
        return voice(rng, rng.uniform(0.4, 1.4), rng.choice(['a', 'e', 'o', 'aw']), melody,
                     ((0, 0), (0.2, 1), (0.6, 0.8), (1, 0)), 1.65)

    calls = unit(mix(21, *[(rng.uniform(0, 21), call()) for _ in range(1500)]))
    roar = (calls + 0.25 * noise(rng, 21, 250, 2400)) * (1 + 0.12 * wander(rng, 21, 0.5))
    whistles = mix(21, *[(rng.uniform(2, 18), 0.03 * finger_whistle(rng)) for _ in range(4)])
    return all_round(looped(far_away(roar + 0.3 * applause(rng, 21, 16) + whistles)[2 * RATE:], 2))


def approval(rng):
    voices = shout(rng, 2.6, ['e', 'a'], ((0, 0.9), (0.2, 1.1), (1, 0.9)), 1.7, 40)
    return far_away(0.5 * voices + applause(rng, 2.6, 60) * line(2.6, (0, 0), (0.4, 1), (1.2, 0.8), (2.3, 0)))


def cheer(rng):
    voices = shout(rng, 5, ['a', 'a', 'e'], ((0, 0.8), (0.15, 1.1), (0.7, 1.05), (1, 0.8)), 2, 220)
    roar = noise(rng, 5, 300, 3000) * line(5, (0, 0), (0.35, 0.35), (2.5, 0.25), (4.5, 0))
    hands = applause(rng, 5, 90) * line(5, (0.3, 0), (1.5, 0.6), (3.2, 0.5), (4.8, 0))
    whistles = mix(5, *[(rng.uniform(0.5, 3), 0.05 * finger_whistle(rng)) for _ in range(6)])
    return far_away(voices + roar + hands + whistles)


def boo(rng):
    return far_away(shout(rng, 3.2, ['u', 'u', 'o'], ((0, 0.95), (0.2, 1.05), (1, 0.85)), 1.05))


def disappointed(rng):
    return far_away(shout(rng, 3, ['aw', 'o'], ((0, 1.2), (0.15, 1.3), (0.6, 0.85), (1, 0.68)), 1.3))


def oh(rng):
    return far_away(shout(rng, 2, ['o', 'u'], ((0, 0.85), (0.35, 1.3), (1, 0.95)), 1.5))


def slow_clap(rng):
    """The whole house claps him up to the puck, faster and faster, over a drum."""
    gaps = np.geomspace(0.62, 0.2, 24)
    beats = 0.1 + np.concatenate([[0], np.cumsum(gaps)])
    seconds = beats[-1] + 1.2
    swell = line(seconds, (0, 0.45), (seconds - 1, 1))

    def stand():
        return mix(seconds, *[(abs(beat + rng.normal(0, 0.016)), rng.uniform(0.6, 1) * burst(rng, 0.04, low, low * 2.6, 0.005))
                              for beat in beats for low in rng.uniform(700, 1700, 34)]) * swell

    drum = mix(seconds, *[(beat, thump(0.5, 105, 52, 0.09)) for beat in beats]) * swell
    left, right = (far_away(unit(stand()) + 0.5 * drum) for _ in range(2))
    return apart(left, right)


def clapping_chant(rng):
    """One block follows its drummer."""
    beats = [bar * 2.4 + at for bar in range(2) for at in (0, 0.6, 1.2, 1.5, 1.8)]
    hands = [(0.1 + beat + rng.normal(0, 0.014), burst(rng, 0.04, low, low * 2.6, 0.004))
             for beat in beats for low in rng.uniform(700, 1700, 30)]
    return far_away(unit(mix(6, *hands)) + mix(6, *[(0.1 + beat, 0.35 * thump(0.4, 130, 70, 0.06)) for beat in beats]))


def air_horn(rng):
    def blast(seconds):
        reed = tone(440 * line(seconds, (0, 0.9), (0.06, 1), (seconds, 0.98)), (1, 0.9, 0.8, 0.6, 0.45, 0.3))
        return reed * line(seconds, (0, 0), (0.02, 1), (seconds - 0.05, 1), (seconds, 0))

    return far_away(mix(3, (0, blast(0.2)), (0.3, blast(0.2)), (0.6, blast(0.9))))


def whistling(rng):
    return far_away(mix(3, *[(rng.uniform(0, 1.2), finger_whistle(rng)) for _ in range(3)]))
