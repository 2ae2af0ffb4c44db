"""The boss match: his fire, the puck that he swallows, and what is picked up from the ice."""
from rink import hit_ice
from stunts import boom, run, whoosh
from synth import line, mix, noise, stadium, thump, tone


def zone_warning(rng):
    """Two hoots of a works' siren, where neither flames nor skates have much to say."""
    hoot = tone(line(0.16, (0, 1047), (0.03, 1245), (0.16, 1245)), (1, 0.35, 0.2, 0.08))
    pulse = hoot * line(0.16, (0, 0), (0.012, 1), (0.13, 0.85), (0.16, 0))
    return stadium(mix(0.7, (0, pulse), (0.2, pulse)), 0.25)


def zone_strike(rng):
    flames = noise(rng, 0.9, 300, 3500) * line(0.9, (0, 0), (0.05, 1), (0.9, 0)) ** 2
    return stadium(mix(1.2, (0, boom(rng, 0.9, 0.07)), (0, 0.5 * flames)), 0.4)


def puck_vanish(rng):
    gulp = tone(line(0.3, (0, 620), (0.3, 110)), (1, 0.3)) * line(0.3, (0, 0), (0.02, 1), (0.3, 0))
    return stadium(mix(0.8, (0, 0.6 * whoosh(rng, 0.3, 0.08)), (0.03, gulp), (0.28, thump(0.3, 130, 60, 0.04))), 0.35)


def puck_heap(rng):
    return mix(0.8, *((late, hit_ice(rng)) for late in (0, 0.05, 0.12, 0.16)),
               (0.1, 0.1 * mix(0.6, *run(rng, (0, 7), 660, 0.06))))


def prize_taken(rng):
    return stadium(mix(1.3, *run(rng, (0, 4, 7, 12, 16, 19, 24), 523, 0.045)), 0.3)


# Name: recipe, variants and level, as in the table of `make`.
SOUNDS = {recipe.__name__: (recipe, 1, level) for recipe, level in (
    (zone_warning, -20), (zone_strike, -17), (puck_vanish, -18), (puck_heap, -20), (prize_taken, -17))}
