"""Dot Kaboom: a bomb for a helmet, its fuse alight, soot on her cheeks and a shell behind each shoulder."""
from dataclasses import replace

from cast.builds import APPLE, SNUB, STURDY
from costume.forms import ball, ring, rod, slab, star, strand, turned
from costume.garments import belt, fan, goggles
from costume.hairdos import framing, shell
from costume.paints import BONE, BRASS, IRON, RED, TEAM, cloth, shiny
from geometry.mesh import bell
from geometry.sculpt import common, egg
from looks import BLOND, FAIR, HAZEL, Expression, Look
from palette import rgb


def soot(face, look):
    face.fill(0.5 * bell(face.x - 0.6 * face.y, 0.118, 0.02) * bell(face.y, -0.055, 0.014), rgb('#4A3C40'))


LOOK = Look(STURDY, replace(APPLE, **SNUB),
            Expression(eyes=1.25, lids=0.08, frown=0.6, brows=0.9, open=0.65, mouth=1.0, smile=1.1, clenched=True),
            FAIR, BLOND, HAZEL, hair=None, marks=('lashes', soot))

CAST_IRON, OLIVE_DRAB = shiny('#2C3046'), cloth('#66763A')


def bomb(points):
    return framing(points, common(0.015, egg(points, (0, 0.095, -0.015), (0.215,) * 3), -0.03 - points[:, 1]), half_width=0.135)


def dress(outfit):
    head = outfit.head
    head.add(shell(bomb, 520), CAST_IRON)
    top = head.at((0, 0.095, -0.015), roll=-14, pitch=-8)
    top.add(rod((0, 0.2, 0), (0, 0.26, 0), 0.062), BRASS)
    fuse = [(0, 0.25, 0), (0.005, 0.33, 0), (0.06, 0.385, -0.01), (0.12, 0.39, -0.02)]
    lit = top.swinging('Fuse', [fuse[0], fuse[1], fuse[3]])
    lit.add(strand(fuse, 0.015), BONE)
    lit.add(slab(star(6, 0.085, 0.04), 0.02).at((0.15, 0.395, -0.02), pitch=-20), cloth('#FF8A1E'))
    lit.add(ball(0.036).at((0.15, 0.395, -0.02)), cloth('#FFF27A'))
    head.add(ring(0.214, (0.008, 0.022)).finer_afar(2).at((0, 0.125, -0.02), pitch=-14), TEAM)
    goggles(head.at((0, 0.17, 0.178), pitch=-20), BRASS, 0.048)

    bunch = [(0.1, -0.04, -0.03), (0.18, -0.085, -0.03), (0.26, -0.08, -0.03), (0.31, -0.02, -0.03)]
    head.swinging('L Bunch', bunch[1:]).pair(strand(bunch, [0.05, 0.03, 0.056, 0.005]), outfit.hair)
    head.add(ball((0.14, 0.1, 0.13)).at((0, -0.025, -0.03)), outfit.hair)

    round_of_shot = outfit.chest.at((0.3, 1.28, outfit.back(1.4) - 0.04), roll=-26, pitch=-8, scale=1.08)
    round_of_shot.pair(turned([(0, 0), (0, 0.1), (0.03, 0.088), (0.38, 0.088)]), BRASS)
    round_of_shot.pair(turned([(0.38, 0.092), (0.47, 0.085), (0.56, 0.05), (0.62, 0)]), RED)
    round_of_shot.pair(ring(0.09, (0.01, 0.025)).at((0, 0.2, 0)), IRON, small=True)
    belt(outfit, OLIVE_DRAB)
    for x, _, z in fan(3, 1, turn=(25, 70)):
        _, width, depth, middle = outfit.girth(1.06, 0.05)
        outfit.trunk.pair(rod((x * width, 1.0, middle + z * depth), (x * width, 1.13, middle + z * depth), 0.026, 0.016),
                          BRASS, small=True)
