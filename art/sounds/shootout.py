"""One against one: the wait for the next taker, and the moment in which time stands still for the goalie."""
import numpy as np

from crowd import slow_clap
from stunts import whoosh
from synth import apart, clock, hall, line, mix, noise, ring, thump, tone


def goalie_waits(rng):
    """The world slows down, and nothing is left but his own heart."""
    seconds = 4.5
    slowing = tone(line(0.7, (0, 420), (0.7, 70)), (1, 0.4, 0.2)) * line(0.7, (0, 0), (0.04, 0.5), (0.7, 0))
    starts = 0.45 + np.cumsum(np.linspace(0.62, 0.44, 7)) - 0.62
    heart = [(start + late, strength * thump(0.4, 150, 62, 0.05))
             for start in starts for late, strength in ((0, 1.2), (0.17, 0.8))]
    t = clock(seconds)
    air = 0.1 * sum(np.sin(2 * np.pi * pitch * t) for pitch in (587, 622, 880)) * (0.7 + 0.3 * np.sin(2 * np.pi * 6 * t))
    fade = line(seconds, (0.3, 0), (1.4, 1), (seconds - 0.4, 1), (seconds, 0))
    body = mix(seconds, (0, slowing), (0, 0.5 * whoosh(rng, 0.8, 0.1, 200, 1800)), *heart)
    return hall(body, 0.25) + apart(*(noise(rng, seconds, 500, 1500) * 0.06 * fade for _ in range(2))) + air * fade


def goalie_sees(rng):
    bell = ring(rng, 0.9, ((1760, 1, 0.07), (2637, 0.8, 0.05), (3520, 0.3, 0.03)), 0)
    return hall(mix(1, (0, 0.4 * whoosh(rng, 0.2, 0.03, 1500, 6000)), (0.01, bell)), 0.3)


# Name: recipe, variants and level, as in the table of `make`.
SOUNDS = {'shootout_turn': (slow_clap, 1, -20), 'goalie_waits': (goalie_waits, 1, -17), 'goalie_sees': (goalie_sees, 1, -17)}
