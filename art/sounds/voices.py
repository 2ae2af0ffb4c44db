"""The players' calls: a throat whose harmonics are shaped by a moving mouth."""
import numpy as np

from synth import RATE, band, drive, line, mix, stadium, unit, wander

# The first three resonances of a man's mouth.
MOUTH = {'a': (760, 1200, 2550), 'e': (560, 1850, 2500), 'i': (300, 2250, 2950), 'o': (500, 860, 2450), 'u': (320, 720, 2300),
         'ae': (700, 1680, 2450), 'uh': (620, 1180, 2450)}
# Pitch of a raised voice, and how small the mouth is.
SPEAKERS = {'deep': (118, 0.9), 'middle': (160, 1), 'light': (205, 1.07), 'high': (300, 1.17)}

# A syllable is its length, whether it begins with a breath, the vowels that the mouth goes through, and its melody.
HA = (0.17, True, 'a a', (1.25, 1.1))
CALLS = {
    'taunt': [[HA, (0.15, True, 'a a', (1.15, 1)), (0.42, True, 'a a uh', (1.45, 1.35, 0.85))],
              [(0.24, False, 'o o u', (1, 1.1, 1.05)), (0.55, False, 'i e ae ae a', (1.05, 1.4, 1.35, 1.1, 0.8))]],
    'steal': [[(0.26, True, 'e e i', (1.2, 1.4, 1.05))], [(0.1, False, 'uh a', (1, 1.05)), (0.22, True, 'a a', (1.5, 1.15))]],
    'goal': [[(0.3, False, 'u u', (1.2, 1.9)), (0.7, True, 'u u u', (2.05, 1.9, 1.3))],
             [(0.95, False, 'i e ae ae ae a', (1.1, 1.55, 1.65, 1.6, 1.45, 1))]],
}
GRUNT = [(0.22, False, 'uh o u', (1.15, 1, 0.7))]


def through(seconds, values):
    return line(seconds, *zip(np.linspace(0, seconds, len(values)), values))


def syllable(rng, speaker, seconds, breath, vowels, melody):
    base, smallness = SPEAKERS.get(speaker, speaker)
    pitch = base * through(seconds, melody) * (1 + 0.015 * wander(rng, seconds, 9) + 0.008 * wander(rng, seconds, 110))
    formants = [smallness * through(seconds, [MOUTH[vowel][n] for vowel in vowels.split()]) for n in range(3)]
    phase = 2 * np.pi * np.cumsum(pitch) / RATE

    def passes(frequency):
        """Each resonance lets what lies below it through, lifts what meets it, and swallows what lies above."""
        gain = 1
        for formant, width in zip([*formants, 3500 * smallness], (130, 150, 220, 300)):
            gain = gain * formant ** 2 / np.hypot(formant ** 2 - frequency ** 2, width * frequency)
        return gain

    voiced = unit(sum(passes(n * pitch) / n ** 0.7 * np.sin(n * phase) for n in range(1, int(5500 / pitch.max()))))
    air = unit(sum(band(rng.standard_normal(len(pitch)), formant[0] * 0.85, formant[0] * 1.15) for formant in formants))
    onset = 0.05 if breath else 0
    throat = line(seconds, (onset, 0), (onset + 0.025, 1), (seconds * 0.7, 0.85), (seconds, 0))
    lungs = line(seconds, (0, 0), (0.015, 0.35 if breath else 0.08), (onset + 0.03, 0.1), (seconds, 0))
    return voiced * throat * (1 + 0.1 * wander(rng, seconds, 45)) + air * lungs


def say(rng, speaker, syllables):
    """The speaker is one of SPEAKERS, or a pitch and a smallness of his own."""
    starts = np.cumsum([0] + [seconds + 0.025 for seconds, *_ in syllables])
    return drive(mix(starts[-1] + 0.5,
                     *[(start, syllable(rng, speaker, *spoken)) for start, spoken in zip(starts, syllables)]), 1.4)


def calls():
    """The recipe of every call, by its file's name."""
    return {f'voice_{speaker}_{occasion}_{n}': lambda rng, who=speaker, what=syllables: stadium(say(rng, who, what), 0.3)
            for speaker in SPEAKERS for occasion, ways in CALLS.items() for n, syllables in enumerate(ways, 1)}


def with_grunt(recipe, speaker):
    def blow(rng):
        hit = unit(recipe(rng))
        return mix(len(hit) / RATE, (0, hit), (0.06, 0.3 * say(rng, speaker, GRUNT)))
    return blow
