"""What is heard of cards: turning, shuffling, a pack that is opened, and a character who is ready."""
import numpy as np

from synth import burst, line, mix, noise, ring, thump


def flick(rng):
    return mix(0.08, (0, burst(rng, 0.06, 1800, 9000, 0.006)), (0.002, 0.5 * burst(rng, 0.06, 400, 1600, 0.01)))


def swish(rng, seconds):
    return noise(rng, seconds, 1500, 7000) * line(seconds, (0, 0), (seconds * 0.7, 0.3), (seconds, 0))


def turn(rng):
    return mix(0.3, (0, swish(rng, 0.14)), (0.12, flick(rng)))


def shuffle(rng):
    """In step with the screen: the cards slide together, are riffled three times, and fan out."""
    riffles = [(0.25 + 0.22 * cut + start, rng.uniform(0.4, 0.9) * flick(rng))
               for cut in range(3) for start in np.linspace(0.03, 0.19, 8)]
    return mix(1.35, (0, swish(rng, 0.24)), (0.22, 0.5 * thump(0.1, 220, 130, 0.015)), *riffles, (0.92, swish(rng, 0.22)))


def ready(rng):
    """Two quick bells, and a chord of them."""
    notes = (0.12, 587), (0.22, 784), (0.34, 988), (0.34, 1175), (0.35, 1568)
    return mix(1.4, *[(start, ring(rng, 1.0, ((pitch, 1, 0.16), (pitch * 2, 0.3, 0.08)), 0)) for start, pitch in notes])


def tear(rng):
    """Foil gives way tooth by tooth, ever faster, and the strip flies off."""
    teeth = [(0.25 * share ** 0.7, rng.uniform(0.4, 1) * burst(rng, 0.03, 900 + 2200 * share, 9000, 0.004))
             for share in np.linspace(0, 1, 34)]
    return mix(0.6, *teeth, (0.25, flick(rng)), (0.27, 0.6 * swish(rng, 0.25)))


def slide(rng):
    """The wrapper drops, and what is in it glitters."""
    bells = [(0.05 * step, 0.3 * ring(rng, 0.5, ((pitch, 1, 0.09),), 0)) for step, pitch in enumerate((1175, 1568, 1976, 2349))]
    return mix(0.8, (0, 0.5 * thump(0.15, 200, 90, 0.03)), (0, swish(rng, 0.38)), *bells)


def common(rng):
    return ring(rng, 0.5, ((784, 1, 0.08), (1568, 0.3, 0.05)), 0)


SOUNDS = {
    'card_turn': (turn, 1, -27), 'card_shuffle': (shuffle, 1, -24), 'character_ready': (ready, 1, -20),
    'pack_tear': (tear, 1, -22), 'pack_slide': (slide, 1, -23), 'pack_common': (common, 1, -26),
}
