"""Bjorn Shieldson: horns, a plaited beard, fur on his shoulders and the shield on his back."""
import sockets
from cast.builds import BARREL
from costume.forms import ball, disc, plait, ring, rod, spike, strand
from costume.garments import belt, fan, numbered, tufted
from costume.hairdos import short_hair
from costume.paints import BONE, BROWN, GOLD, IRON, SHIRT_BACK, STEEL, WOOD, combed
from looks import BLUE, GINGER, ROSY, ROUND, Expression, Look
from palette import rgb

LOOK = Look(BARREL, ROUND, Expression(eyes=1.0, lids=0.08, squint=0.6, frown=0.4, brows=1.8, open=0.95, mouth=1.1),
            ROSY, GINGER, BLUE, hair=None, beard=('bushy',), marks=('gap',))

FUR = combed(rgb('#9A8068'), gloss=0)


def dress(outfit):
    head = outfit.head
    head.add(short_hair(0.024), outfit.hair)
    helmet = head.at((0, 0.092, 0), pitch=-8)
    helmet.add(ball((0.158, 0.15, 0.175), down_to=90), STEEL, lining=STEEL)
    helmet.add(ring((0.157, 0.174), (0.013, 0.024)).at((0, 0.012, 0)), GOLD)
    helmet.add(ring((0.15, 0.175), (0.008, 0.02), turn=(0, 180)).at(roll=90), GOLD, small=True)
    for position in fan(10, 0.172, 0.012):
        helmet.add(ball(0.009).at((position[0], position[1], position[2] * 1.1)), IRON, small=True)
    horn = [(0.13, 0.06, 0), (0.24, 0.09, 0.01), (0.31, 0.2, 0.03), (0.27, 0.35, 0.05)]
    helmet.pair(strand(horn, [0.056, 0.055, 0.04, 0.005]), BONE)
    helmet.pair(rod((0.13, 0.06, 0), (0.175, 0.068, 0.003), 0.066), GOLD, small=True)

    whisker = [(0.006, -0.068, 0.165), (0.05, -0.074, 0.16), (0.092, -0.1, 0.15)]
    head.pair(strand(whisker, [0.016, 0.023, 0.016]), outfit.hair)
    braid = [(0.09, -0.095, 0.15), (0.115, -0.19, 0.185), (0.12, -0.3, 0.225)]
    swung = head.swinging('L Braid', braid)
    swung.pair(plait(braid, 0.028, knots=3), outfit.hair)
    swung.pair(ring(0.017, 0.009).at((0.119, -0.25, 0.207), pitch=-20), GOLD, small=True)

    tips = fan(8, 0.23, y=-0.085, turn=(-20, 200)) + fan(4, 0.19, y=0.05, turn=(15, 165))
    outfit.shoulder.at((0.01, 0.075, 0), roll=-16).pair(tufted((0.16, 0.085, 0.165), tips, 420), FUR)
    belt(outfit, BROWN, height=0.09)

    shield = outfit.carrying(sockets.SHIELD).at((0, 0, 0.03))
    face = numbered(disc(0.37, 0.02, dome=0.05, sides=10).at(yaw=180), scale=1.1)
    shield.add(face.at((0, 0, 0.012), yaw=180), SHIRT_BACK)
    shield.add(disc(0.37, 0.02).at((0, 0, -0.012)), WOOD)
    shield.add(ring(0.38, (0.034, 0.03), fineness=1.2).at(pitch=90), STEEL)
    for x, _, y in fan(8, 0.38):
        shield.add(spike((x, y, 0.02), (x, y, 0.065), 0.024), GOLD, small=True)
