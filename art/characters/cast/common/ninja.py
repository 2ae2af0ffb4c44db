"""Kiri Nightfall: a high tail of hair, a masked grin, streaming ribbons and two blades across her hips."""
from body.head import human
from cast.builds import NIMBLE, PIXIE
from costume.forms import ball, disc, ring, rod, slab, star, strand
from costume.garments import belt, collar
from costume.hairdos import hairdo, scalp, shell
from costume.outfit import LOOSE
from costume.paints import GOLD, RED, STEEL, TEAM, cloth, shiny
from geometry.sculpt import blend, common, limb
from looks import Expression, Look
from palette import rgb

LOOK = Look(NIMBLE, PIXIE, Expression(eyes=1.32, lids=0.12, frown=0.6, cocked=0.6, brows=0.8, squint=0.3),
            rgb('#F3C9A0'), rgb('#2A2850'), rgb('#8A4DFF'), hair=None, marks=('lashes',))

NIGHT, LACQUER = cloth('#3A3470'), shiny('#26223A')


def mask(points):
    x, y, z = points.T
    over_nose = limb(points, (0, -0.04, 0.15, 0.016), (0, -0.12, 0.11, 0.03))
    return common(0.008, blend(0.05, human(PIXIE)(points) - 0.006, over_nose), y + 0.032 + 1.3 * x * x)


def dress(outfit):
    head = outfit.head
    head.add(hairdo(lambda points: scalp(points, 0.022), 340), outfit.hair)
    head.add(shell(mask, 420, step=0.005), NIGHT)
    band = head.at((0, 0.09, 0), pitch=-10)
    band.add(ring((0.143, 0.156), (0.01, 0.024)).finer_afar(3), RED)
    band.add(slab(star(4, 0.05, 0.018), 0.014).at((0, 0.005, 0.168)), STEEL, small=True)
    head.pair(strand([(0.1, 0.13, 0.085), (0.138, 0.03, 0.085), (0.128, -0.09, 0.09)], [0.02, 0.022, 0.003]), outfit.hair)

    tail = [(0, 0.16, -0.06), (0, 0.3, -0.11), (0.07, 0.38, -0.21), (0.2, 0.32, -0.3), (0.3, 0.16, -0.32)]
    head.swinging('Hair', tail[1:]).add(strand(tail, [0.03, 0.05, 0.095, 0.075, 0.005]), outfit.hair)
    head.add(rod((0, 0.185, -0.07), (0, 0.245, -0.085), 0.056), TEAM)
    ribbon = [(0.01, 0.06, -0.16), (0.15, 0.07, -0.23), (0.28, 0.01, -0.27), (0.43, 0.06, -0.31)]
    streamer = strand(ribbon, [(0.015, 0.008), (0.034, 0.008), (0.04, 0.008), 0.004], across=(0, 1, 0.4))
    head.swinging('L Ribbon', ribbon[:1] + ribbon[2:], LOOSE).pair(streamer, RED)
    collar(outfit, NIGHT, 0.04)

    belt(outfit, NIGHT, y=1.08, height=0.1, buckle=None)
    sword = outfit.hips.at((0, 1.07, outfit.back(1.05) - 0.045), roll=-68, yaw=8)
    sword.pair(strand([(0, -0.45, -0.03), (0, -0.1, 0), (0, 0.28, 0)], (0.028, 0.018), across=(1, 0, 0)), LACQUER)
    sword.pair(disc(0.058, 0.016).at((0, 0.29, 0), pitch=90), GOLD)
    sword.pair(rod((0, 0.29, 0), (0, 0.5, 0), 0.025), RED)
    sword.pair(ball(0.03).at((0, 0.5, 0)), GOLD, small=True)
    outfit.shoulder.at(roll=-30).pair(ball((0.155, 0.16, 0.18), down_to=65), LACQUER.banded((0, 0.2, RED)), lining=LACQUER)
