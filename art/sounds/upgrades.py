"""What is heard when a character joins a squad, leaves it, or is upgraded."""
import numpy as np

from synth import clock, decay, line, mix, noise, ring, thump, tone

SPIN_UP, SPIN_DOWN = 1.6, 1.7      # as in content/screens/characters/UpgradeScreen.cs


def bell(rng, pitch, half_life=0.14):
    return ring(rng, 1.0, ((pitch, 1, half_life), (pitch * 2, 0.4, half_life / 2), (pitch * 3, 0.15, half_life / 3)), 0)


def horn(pitch, seconds):
    swell = line(seconds, (0, 0), (0.03, 1), (seconds * 0.7, 0.75), (seconds, 0))
    waver = 1 + 0.004 * np.sin(2 * np.pi * 5.5 * clock(seconds))
    return tone(pitch * waver, (1, 0.8, 0.6, 0.45, 0.3, 0.2, 0.1)) * swell


def upgrade(rng):
    """The turntable whirs up under a climbing run of bells; a blow; and a fanfare while it runs out."""
    t = clock(SPIN_UP)
    passing = 0.55 + 0.45 * np.sin(2 * np.pi * 2.6 * t * t)
    whir = (0.5 * tone(160 * 2 ** (2.2 * t / SPIN_UP), (1, 0.5, 0.25)) + noise(rng, SPIN_UP, 700, 4500)) * passing
    scale = 262, 294, 330, 392, 440, 523, 587, 659, 784, 880, 1047, 1175, 1319, 1568
    run = [(SPIN_UP * (step / len(scale)) ** 0.75, 0.22 * bell(rng, pitch, 0.06)) for step, pitch in enumerate(scale)]
    chords = (0, 0.16, (392, 523, 659)), (0.19, 0.16, (440, 587, 698)), (0.38, 1.2, (523, 659, 784, 1047))
    fanfare = [(SPIN_UP + start, 0.2 * horn(pitch, seconds)) for start, seconds, chord in chords for pitch in chord]
    glitter = [(SPIN_UP + rng.uniform(0.1, 1.3), 0.12 * bell(rng, rng.choice((2093, 2637, 3136, 4186)), 0.05)) for _ in range(18)]
    cymbal = noise(rng, 1.5, 3500, 14000) * decay(1.5, 0.22)
    return mix(SPIN_UP + SPIN_DOWN + 0.3, (0, 0.4 * whir * (t / SPIN_UP) ** 1.5), *run,
               (SPIN_UP, thump(0.5, 140, 45, 0.09)), (SPIN_UP, 0.5 * cymbal), *fanfare, *glitter)


def sweep(rng, pitches):
    """Three bells over a breath of air."""
    air = noise(rng, 0.45, 1500, 7000) * line(0.45, (0, 0), (0.2, 0.25), (0.45, 0))
    return mix(0.8, (0, air), *[(0.08 * step, bell(rng, pitch, 0.07)) for step, pitch in enumerate(pitches)])


SOUNDS = {
    'upgrade': (upgrade, 1, -16),
    'squad_in': (lambda rng: sweep(rng, (523, 784, 1047)), 1, -22),
    'squad_out': (lambda rng: sweep(rng, (784, 587, 392)), 1, -24),
}
