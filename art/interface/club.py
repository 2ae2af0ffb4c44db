"""The club's roster: the rink on which its line stands, and the end of one on which formations are drawn."""
from drawing import mix, sprite
from palette import BLUE, ICE, NAVY, NIGHT, RED, SKY, WHITE

WORN_ICE = mix(ICE, SKY, 0.35)


def surface(s, width, height, corner):
    """Lays the ice inside its boards, and returns it."""
    boards = s.box(0, 0, width, height, corner)
    ice = s.box(9, 9, width - 9, height - 9, corner - 9)
    s.fill(boards, NIGHT)
    s.fill(s.box(2, 2, width - 2, height - 2, corner - 2), BLUE, NAVY)
    s.fill(s.box(6, 6, width - 6, height - 6, corner - 6), WHITE)
    s.fill(ice, mix(ICE, WHITE, 0.5), WORN_ICE)
    return ice


def faceoff_circle(s, x, y, radius, colour):
    s.fill(s.ring(x, y, radius, radius - 3) | s.oval(x, y, 6), colour, alpha=0.55)


@sprite(1232, 516, across=1232, name='Sprites/Roster/rink', samples=2)
def rink(s):
    ice = surface(s, 1232, 516, 110)
    for left in (40, 330, 480, 800, 1010):
        s.fill(ice & s.area(f'{left + 150} 0, {left + 230} 0, {left + 80} 516, {left} 516'), WHITE, alpha=0.16)
    for x, y, rx, ry in ((300, 60, 380, 250), (760, 520, 420, 300), (980, 120, 300, 210), (180, 470, 260, 170)):
        s.fill(ice & (s.oval(x, y, rx, ry) - s.oval(x + 1, y + 1, rx, ry)), WHITE, alpha=0.6)
    s.fill(ice & s.box(72, 0, 75, 516).doubled(), RED, alpha=0.6)
    s.fill(ice & s.box(428, 0, 442, 516).doubled(), BLUE, alpha=0.75)
    s.fill(ice & s.box(610, 0, 622, 516), RED, alpha=0.7)
    faceoff_circle(s, 616, 258, 86, BLUE)
    for x in (214, 1018):
        for y in (128, 388):
            faceoff_circle(s, x, y, 82, RED)
    crease = s.oval(75, 258, 62) & s.box(75, 0, 200, 516)
    s.fill(crease.doubled(), SKY, alpha=0.7)
    s.fill(s.box(38, 216, 75, 300, 10).doubled(), RED)
    s.fill(s.box(42, 220, 72, 296, 7).doubled(), WHITE, ICE)
    s.fill(ice - ice.moved(0, 7), NAVY, alpha=0.18)


@sprite(360, 300, across=360, name='Sprites/Roster/zone', samples=2)
def zone(s):
    """The goal is at the top."""
    ice = surface(s, 360, 300, 54)
    s.fill(ice & s.box(0, 54, 360, 57), RED, alpha=0.6)
    s.fill(ice & s.box(0, 248, 360, 259), BLUE, alpha=0.7)
    for x in (88, 272):
        faceoff_circle(s, x, 136, 52, RED)
    s.fill(s.oval(180, 57, 32) & s.box(0, 57, 360, 300), SKY, alpha=0.7)
    s.fill(s.box(156, 38, 204, 57, 6), RED)
    s.fill(s.box(159, 41, 201, 55, 4), WHITE)
