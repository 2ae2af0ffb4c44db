"""A picture for each offer of the store, named after it, and the rays behind whatever is won."""
import numpy as np

from drawing import mix, sprite
from goods import banknotes, bottle, cone, contract, endless_bottle, first_aid, glint, puck
from palette import BLUE, GOLD, GREEN, ICE, NIGHT, ORANGE, RED, SKY, STEEL, WHITE

WOOD = mix(ORANGE, NIGHT, 0.35)


def offer(name):
    def make(draw):
        def on_its_shadow(s):
            s.fill(s.oval(50, 88, 38, 6), NIGHT, alpha=0.45, blur=2)
            draw(s)
            glint(s, 84, 24, 7)
            glint(s, 14, 38, 4.5)
        return sprite(320, across=100, name=f'Sprites/Store/{name}', samples=2, finer=True)(on_its_shadow)
    return make


def stack(s, thing, x, floor, count, size, step):
    for level in range(count):
        thing(s, x + (level * 7 % 3 - 1) * size * 2.5, floor - level * step * size, size)


def heap(s, thing, size, *rows):
    """Each row is a height and how many lie there; the first is at the back."""
    for y, count in rows:
        for place in range(count):
            thing(s, 50 + (place - (count - 1) / 2) * 66 * size, y + place % 2 * 2, size)


@offer('PucksSmall')
def handful(s):
    stack(s, puck, 40, 66, 3, 0.5, 25)
    puck(s, 66, 74, 0.5)


@offer('PucksMedium')
def bucket(s):
    s.inked(s.oval(50, 45, 30, 7), mix(RED, NIGHT, 0.5), outline=1.8)
    heap(s, puck, 0.28, (22, 1), (31, 2), (41, 3))
    pail = s.area('20 46, 50 56 80 46, 73 84, 50 93 27 84')
    s.inked(pail, mix(RED, WHITE, 0.2), mix(RED, NIGHT, 0.25), outline=1.8)
    s.inked(s.line('20 46, 50 56 80 46', 4), WHITE, ICE, outline=1.5)
    s.fill(s.star(50, 70, 11, 5.5), WHITE, ICE)
    puck(s, 81, 83, 0.28)


@offer('PucksLarge')
def crate(s):
    heap(s, puck, 0.26, (18, 2), (27, 3), (36, 4), (45, 4))
    for top in 49, 62, 75:
        s.inked(s.box(13, top, 87, top + 12, 1), mix(WOOD, GOLD, 0.25), WOOD, outline=1.6)
    for left in 11, 79:
        s.inked(s.box(left, 47, left + 10, 89, 1.5), mix(WOOD, GOLD, 0.45), WOOD, outline=1.6)
    s.inked(s.star(50, 69, 13, 6.5), mix(GOLD, WHITE, 0.5), GOLD, outline=1.5)


@offer('PucksHuge')
def cup(s):
    heap(s, puck, 0.24, (12, 1), (19, 2), (26, 3))
    for x, count in (14, 4), (86, 3):
        stack(s, puck, x, 82, count, 0.26, 25)
    bowl = s.area('50 31, 21 31, 21 60 44 65, 44 73, 33 77, 32 89, 50 89') | s.line('22 37, 6 35 12 48, 17 56 29 55', 3.6)
    s.inked(bowl.doubled(), WHITE, STEEL, outline=1.8)
    s.fill(s.line('29 37, 30 50 38 57', 2.5), WHITE)
    s.inked(s.box(31, 79, 69, 90, 2), BLUE, mix(BLUE, NIGHT, 0.4), outline=1.6)
    s.inked(s.star(50, 47, 10, 5), GOLD, ORANGE, outline=1.4)


@offer('CashSmall')
def bundle(s):
    banknotes(s, 50, 60, 0.75)


@offer('CashPack')
def wad(s):
    stack(s, banknotes, 50, 64, 2, 0.72, 19)


@offer('CashMedium')
def stacks(s):
    stack(s, banknotes, 60, 60, 4, 0.55, 19)
    stack(s, banknotes, 35, 73, 2, 0.55, 19)


@offer('CashLarge')
def kit_bag(s):
    heap(s, banknotes, 0.36, (22, 1), (32, 2), (43, 3))
    bag = s.box(8, 48, 92, 88, 14)
    s.inked(bag, mix(BLUE, SKY, 0.3), mix(BLUE, NIGHT, 0.35), outline=1.8)
    s.fill(bag & s.box(24, 0, 30, 100).doubled(), WHITE, ICE)
    s.inked(s.oval(50, 68, 12), GOLD, ORANGE, outline=1.5)
    s.fill(s.text('$', 50, 74.5, 19), NIGHT)
    banknotes(s, 80, 82, 0.33)


@offer('Refill')
def three_bottles(s):
    bottle(s, 24, 57, 0.62)
    bottle(s, 76, 57, 0.62)
    bottle(s, 50, 54, 0.78)


@offer('UnlimitedEnergyShort')
def one_endless(s):
    endless_bottle(s, 50, 56, 0.72)


@offer('UnlimitedEnergyMed')
def two_endless(s):
    endless_bottle(s, 67, 55, 0.66)
    endless_bottle(s, 40, 53, 0.8)


@offer('UnlimitedEnergyLong')
def three_endless(s):
    endless_bottle(s, 22, 57, 0.64)
    endless_bottle(s, 78, 57, 0.64)
    endless_bottle(s, 50, 50, 0.88)


@offer('ContractsSmall')
def one_sheet(s):
    contract(s, 50, 52, 0.8)


@offer('ContractsMedium')
def folder(s):
    s.inked(s.box(12, 36, 88, 86, 4) | s.box(12, 29, 40, 50, 4), mix(WOOD, GOLD, 0.3), WOOD, outline=1.8)
    for x, y in (36, 40), (52, 36), (67, 41):
        contract(s, x, y, 0.55)
    s.inked(s.area('8 55, 92 55, 87 87, 13 87').grown(1), mix(GOLD, WHITE, 0.35), mix(GOLD, ORANGE, 0.5), outline=1.8)
    s.inked(s.star(50, 71, 10, 5), WHITE, ICE, outline=1.4)


@offer('ContractsLarge')
def briefcase(s):
    for x, y in (24, 38), (78, 38), (40, 30), (62, 28):
        contract(s, x, y, 0.48)
    case = s.box(7, 44, 93, 89, 6)
    s.inked(case, mix(WOOD, RED, 0.2), mix(WOOD, NIGHT, 0.45), outline=1.8)
    s.fill(case & s.box(0, 60, 100, 62), NIGHT, alpha=0.6)
    s.inked(s.box(22, 54, 31, 68, 2).doubled(), mix(GOLD, WHITE, 0.4), GOLD, outline=1.3)
    s.inked(s.box(38, 60, 62, 76, 5) - s.box(42, 56, 58, 72, 2), mix(GOLD, WHITE, 0.4), GOLD, outline=1.3)


@offer('TrainingSmall')
def one_cone(s):
    cone(s, 50, 56, 0.8)


@offer('TrainingMedium')
def slalom(s):
    for x, y, size in (25, 52, 0.5), (75, 52, 0.5), (50, 62, 0.66):
        cone(s, x, y, size)


@offer('TrainingLarge')
def camp(s):
    net = s.box(16, 20, 84, 70, 7)
    s.fill(net, NIGHT, alpha=0.5)
    for step in range(20, 84, 7):
        s.fill(net & (s.line(f'{step} 0, {step} 100', 0.8) | s.line(f'0 {step}, 100 {step}', 0.8)), ICE)
    s.inked(s.line('16 72, 16 27, 16 20 23 20, 77 20, 84 20 84 27, 84 72', 4.5), RED, mix(RED, NIGHT, 0.2), outline=1.6)
    for x, y, size in (34, 62, 0.36), (66, 62, 0.36), (16, 73, 0.38), (84, 73, 0.38), (50, 72, 0.46):
        cone(s, x, y, size)


@offer('MedicalSmall')
def one_kit(s):
    first_aid(s, 50, 56, 0.8)


@offer('MedicalMedium')
def three_kits(s):
    for x, y in (50, 39), (27, 70), (73, 70):
        first_aid(s, x, y, 0.5)


@offer('MedicalLarge')
def ambulance(s):
    s.inked(s.box(52, 22, 63, 34, 4), SKY, BLUE, outline=1.6)
    van = s.box(6, 30, 68, 78, 6) | s.area('60 38, 78 38, 93 58, 94 78, 60 78').grown(1)
    s.inked(van, WHITE, ICE, outline=1.8)
    s.fill(van & s.box(0, 65, 100, 70), ORANGE)
    s.inked(s.area('69 43, 77 43, 87 57, 69 57'), SKY, BLUE, outline=1.2)
    s.fill(s.box(31, 36, 40, 61, 1.5) | s.box(23, 44, 48, 53, 1.5), GREEN, mix(GREEN, NIGHT, 0.25))
    for x in 26, 75:
        s.inked(s.oval(x, 79, 9), mix(NIGHT, STEEL, 0.25), outline=1.6)
        s.fill(s.oval(x, 79, 4), ICE, STEEL)


@sprite(1024, across=100, name='Sprites/Menu/rays', samples=1)
def rays(s):
    reach = np.clip(1 - np.hypot(s.x - 50, s.y - 50) / 50, 0, 1)
    spokes = np.clip(np.sin(np.arctan2(s.y - 50, s.x - 50) * 12) * 5 + 0.5, 0, 1)
    s.fill(s.box(0, 0, 100, 100), WHITE, alpha=np.clip(reach ** 1.2 * (0.35 + 0.65 * spokes) + reach ** 3, 0, 1))
