"""What is heard in the menus besides their keys."""
import numpy as np

from synth import decay, line, mix, ring, tone


def popup_open(rng):
    bubble = tone(line(0.16, (0, 330), (0.09, 740), (0.16, 780)), (1, 0.25)) * decay(0.16, 0.035, attack=0.012)
    return mix(0.3, (0, bubble), (0.07, 0.25 * ring(rng, 0.2, ((1568, 1, 0.03),), 0)))


def goods_received(rng):
    """A run of bells up a major chord, and coins that fall into a heap."""
    bells = [(0.07 * step, ring(rng, 0.9, ((pitch, 1, 0.13), (pitch * 2, 0.4, 0.07), (pitch * 3, 0.15, 0.04)), 0))
             for step, pitch in enumerate((523, 659, 784, 1047, 1319))]
    coins = [(start, rng.uniform(0.15, 0.4) * ring(rng, 0.2, ((3900, 1, 0.02), (5600, 0.7, 0.014)), 0.15))
             for start in np.sort(rng.uniform(0.15, 0.85, 16))]
    return mix(1.3, *bells, *coins)
