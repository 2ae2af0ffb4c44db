"""Penny Sparks: a flying cap with a fin, goggles, a scarf, and a peacock's fan of fireworks on her back."""
from cast.builds import APPLE, SPORTY
from costume.forms import block, disc, rod, slab, star, strand
from costume.garments import belt, collar, goggles, number_plate
from costume.hairdos import framing, shell
from costume.outfit import LOOSE
from costume.paints import BRASS, BROWN, TEAM, WHITE, WOOD, leather, shiny
from geometry.sculpt import common, egg
from looks import DARK, Expression, Look
from palette import rgb

LOOK = Look(SPORTY, APPLE, Expression(eyes=1.3, lids=0.03, squint=0.4, frown=0.15, brows=0.8, open=1.05, mouth=0.98, smile=1.25),
            rgb('#EEC096'), rgb('#2A2230'), DARK, hair=None, marks=('lashes', 'lips'))

COPPER = leather('#A84E24')
ROCKETS = [(-52, '#2FD073'), (-27, '#FF3C96'), (0, '#FFB01E'), (27, '#28B8FF'), (52, '#9A58FF')]


def flying_cap(points):
    cap = common(0.02, egg(points, (0, 0.02, -0.004), (0.162, 0.178, 0.172)), -0.11 - points[:, 1])
    return framing(points, cap, top=0.1, half_width=0.122)


def twisted(area):
    area.fill((area.x * 2 + area.y * 4) % 1 < 0.35, WHITE.colour)


def dress(outfit):
    head = outfit.head
    head.add(shell(flying_cap, 420), COPPER)
    head.pair(disc(0.055, 0.03, dome=0.018).at((0.158, -0.015, 0), yaw=90), BRASS)
    head.add(slab([(-0.06, 0.16), (0.06, 0.27), (0.15, 0.27), (0.16, 0.05)], 0.02).at(yaw=90), TEAM)
    goggles(head.at((0, 0.14, 0.125), pitch=-32), BRASS, 0.05)
    for x in (-0.05, 0, 0.05):
        head.add(strand([(x - 0.03, 0.11, 0.115), (x, 0.094, 0.13), (x + 0.04, 0.078, 0.12)], [0.016, 0.017, 0.003]),
                 outfit.hair, small=True)
    head.pair(strand([(0.115, -0.06, 0.03), (0.14, -0.13, 0.04), (0.19, -0.15, 0.06)], [0.035, 0.034, 0.004]), outfit.hair)

    collar(outfit, WHITE, 0.036)
    scarf = [(0.08, 1.65, 0.04), (0.22, 1.68, 0.02), (0.36, 1.66, -0.04), (0.5, 1.7, -0.1)]
    outfit.chest.swinging('Scarf', scarf, LOOSE).add(strand(scarf, [0.025, (0.045, 0.012), (0.05, 0.012), (0.05, 0.008)],
                                                            across=(0, 0.5, 1)), WHITE)
    belt(outfit, BROWN)

    pack = outfit.chest.at((0, 1.36, outfit.back(1.4) - 0.08))
    pack.add(block(0.36, 0.32, 0.17), COPPER)
    number_plate(pack, (0, 0, -0.085), scale=0.85)
    pack.pair(rod((0.1, -0.15, 0), (0.12, -0.28, -0.01), 0.04, 0.07), BRASS)
    for roll, code in ROCKETS:
        rocket, paint = pack.at((0, 0, -0.04), roll=roll, pitch=-24, scale=1.12), shiny(code)
        rocket.add(rod((0, 0.1, 0), (0, 0.4, 0), 0.012), WOOD, small=True)
        rocket.add(rod((0, 0.3, 0), (0, 0.68, 0), 0.062), paint.with_pattern(twisted))
        rocket.add(rod((0, 0.67, 0), (0, 0.86, 0), 0.092, 0), paint)
    head.pair(slab(star(5, 0.03, 0.014), 0.012).at((0.19, -0.015, 0), yaw=90), WHITE, small=True)
