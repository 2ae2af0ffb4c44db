"""Duke Haymaker: gloves as large as his head, a sparring guard, a flat top and the champion's belt."""
from dataclasses import replace

from cast.builds import HULK
from costume.forms import disc, sculpted, slab, star, strand
from costume.garments import belt
from costume.hairdos import dome, framing, shell
from costume.paints import BLACK, GOLD, RED, WHITE, Paint, shiny
from looks import BLACK as BLACK_HAIR
from looks import DARK, DEEP, Expression, Head, Look
from sculpt import blend, both_sides, box, common, egg, limb

LOOK = Look(replace(HULK, waist=1.0, belly=0, legs=1.0), Head(jaw=1.15, chin=1.5, chin_drop=0.014, chin_jut=0.012, nose_width=1.25),
            Expression(eyes=1.05, lids=0.16, squint=0.35, frown=0.55, cocked=0.6, brows=1.3, open=0.65, mouth=1.1, smirk=0.6),
            DEEP, BLACK_HAIR, DARK, hair=None, marks=('stubble', 'plaster'))

GLOVE = shiny('#E2222E')


def guard(points):
    p = both_sides(points)
    band = common(0.02, dome(points, 0.03), points[:, 1] - 0.14, -0.1 - points[:, 1])
    brow = limb(p, (0, 0.112, 0.135, 0.03), (0.09, 0.108, 0.11, 0.03))
    ear = egg(p, (0.15, -0.03, 0.015), (0.042, 0.095, 0.075))
    return blend(0.015, framing(points, blend(0.02, band, ear), half_width=0.118), brow)


def flat_top(points):
    return common(0.02, egg(points * (1, 0, 1), (0, 0, 0), (0.118, 1, 0.13)) - 0.12 * (points[:, 1] - 0.15),
                  box(points, (0, 0.19, 0), (0.3, 0.085, 0.3), 0.01))


def glove(points):
    mitt = blend(0.05, egg(points, (0, 0.035, 0.02), (0.135, 0.15, 0.125)), egg(points, (0, -0.09, 0.02), (0.095, 0.09, 0.085)))
    return blend(0.012, mitt, limb(points, (0.08, -0.06, -0.03, 0.05), (0.115, 0.03, -0.07, 0.048)))


def dress(outfit):
    outfit.head.add(shell(guard, 620), GLOVE)
    outfit.head.add(shell(flat_top, 160), Paint(LOOK.hair_colour, gloss=0.1))
    outfit.head.add(slab(star(5, 0.03, 0.013), 0.01).at((0, 0.113, 0.166)), WHITE, small=True)
    outfit.gloves = False
    outfit.fist.pair(sculpted(glove, 420, step=0.01), GLOVE)

    towel = [(0.17, 1.43, 0.275), (0.17, 1.56, 0.21), (0.165, 1.65, 0.05), (0.1, 1.67, -0.12), (0, 1.665, -0.16)]
    outfit.chest.pair(strand(towel, [(0.022, 0.06), (0.03, 0.06), 0.048, 0.045, 0.045], across=(0, 1, 0.9), cap=0.3), WHITE)
    belt(outfit, BLACK, y=1.08, height=0.13, buckle=None)
    plate = outfit.trunk.at((0, 1.08, outfit.front(1.08) + 0.035))
    plate.add(disc(0.1, 0.025, dome=0.02).at(scale=(1.35, 1, 1)), GOLD)
    plate.add(slab(star(5, 0.06, 0.026), 0.02).at((0, 0, 0.03)), RED, small=True)
