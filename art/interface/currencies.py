"""An icon for each currency, named after it, and the energy bottle in all its states."""
from drawing import mix, sprite
from goods import banknotes, bottle, cone, contract, endless_bottle, first_aid, glint, puck, shard
from palette import BLUE, ICE, NAVY, NIGHT, ORANGE, RED, SKY, STEEL, WHITE


def icon(name):
    return sprite(192, across=100, name=f'Sprites/Currency/{name}', samples=3, finer=True)


@icon('Cash')
def cash(s):
    banknotes(s, 50, 48)


@icon('Pucks')
def pucks(s):
    puck(s, 50, 51)
    glint(s, 80, 26, 14)


@icon('AbilityShards')
def shards(s):
    shard(s, 24, 64, 0.55)
    shard(s, 56, 50)
    glint(s, 76, 24, 13)


@icon('Energy')
def energy(s):
    bottle(s, 50, 50.5)


@icon('UnlimitedEnergy')
def unlimited_energy(s):
    endless_bottle(s, 50, 50.5)


for thirds in range(4):
    icon(f'Bottle{thirds}')(lambda s: bottle(s, 50, 50.5, level=thirds / 3))


@icon('Training')
def training(s):
    cone(s, 50, 50)


@icon('Contracts')
def contracts(s):
    contract(s, 50, 50)


@icon('Medical')
def medical(s):
    first_aid(s, 50, 50)


@icon('Strategy')
def clipboard(s):
    s.inked(s.box(16, 13, 84, 93, 7), mix(ORANGE, NIGHT, 0.2), mix(ORANGE, NIGHT, 0.45), outline=3.5)
    s.fill(s.box(23, 22, 77, 86, 3), WHITE, ICE)
    s.inked(s.box(36, 7, 64, 23, 5), ICE, STEEL, outline=3)
    s.fill(s.line('31 34, 43 46', 4) | s.line('43 34, 31 46', 4), RED)
    s.fill(s.ring(37, 72, 8.5, 4.5), BLUE)
    s.fill(s.line('50 72, 66 70 65 46', 4) | s.area('56 47, 65 33, 74 47'), NAVY)


@icon('Blueprints')
def blueprint(s):
    s.inked(s.box(16, 20, 92, 80, 4), mix(BLUE, SKY, 0.3), BLUE, outline=3.5)
    s.fill(s.box(33, 32, 84, 68, 15) - s.box(36, 35, 81, 65, 12) | s.box(57, 33, 60, 67) | s.ring(58.5, 50, 8, 5.4), WHITE)
    s.inked(s.box(7, 13, 25, 87, 8), SKY, BLUE, outline=3.5)
