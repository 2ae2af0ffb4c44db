"""What is heard on the buttons of the game modes."""
from synth import burst, decay, line, mix, ring, stadium, thump, tone


def trophy_won(rng):
    """A cup that is set down hard, and rings."""
    bell = ring(rng, 1.1, ((1319, 1, 0.2), (1976, 0.6, 0.14), (3320, 0.35, 0.07)), 0)
    return mix(1.2, (0, thump(0.2, 190, 80, 0.03)), (0.01, 0.7 * bell))


def tier_up(rng):
    """Three quick notes of a horn, and a chord."""
    def horn(pitch, seconds):
        return tone(line(seconds, (0, 0.97 * pitch), (0.03, pitch), (seconds, pitch)), (1, 0.7, 0.5, 0.3, 0.15)) \
            * decay(seconds, seconds / 3, attack=0.015) * line(seconds, (0, 1), (0.8 * seconds, 1), (seconds, 0))
    call = [(0.11 * step, horn(pitch, 0.16)) for step, pitch in enumerate((392, 523, 659))]
    chord = [(0.33, 0.6 * horn(pitch, 1)) for pitch in (523, 659, 784, 1047)]
    return stadium(mix(1.8, *call, *chord, (0.33, 0.25 * burst(rng, 1, 4000, 11000, 0.16))), 0.3)


def lock_rattle(rng):
    return mix(0.45, *[(start, level * ring(rng, 0.15, ((880, 1, 0.012), (2300, 0.8, 0.016), (3700, 0.4, 0.01)), 0.1))
                       for start, level in ((0, 1), (0.1, 0.8), (0.2, 0.5))])


# Name: recipe, variants and level, as in the table of `make`.
SOUNDS = {'trophy_won': (trophy_won, 1, -20), 'tier_up': (tier_up, 1, -18), 'lock_rattle': (lock_rattle, 1, -26)}
