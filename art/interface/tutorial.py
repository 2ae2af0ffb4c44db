"""What leads a newcomer: the pointing glove, and the marks on the ice of his first match."""
from drawing import grey, sprite
from palette import BLUE, ICE, SKY, WHITE, NIGHT


@sprite(256, across=100, name='Sprites/Tutorial/hand')
def hand(s):
    """It points down; the tip of its finger is near the middle of the lower edge."""
    fingers = s.line('61 48, 61 61', 13) | s.line('72 44, 72 56', 12)
    glove = s.box(34, 22, 79, 56, 13) | s.line('47 50, 47 86', 14) | fingers | s.line('38 36, 24 52', 13)
    s.inked(glove, WHITE, ICE, outline=3)
    for crease in ('54.3 52, 54.3 64', '66.8 50, 66.8 61'):
        s.fill(s.line(crease, 2.2), NIGHT)
    s.inked(s.box(34, 7, 78, 24, 5), SKY, BLUE, outline=3)


@sprite(512, 384, across=100, name='Sprites/Tutorial/zone')
def zone(s):
    inside = s.box(3, 3, 97, 72, 9)
    s.fill(inside, WHITE, alpha=0.3)
    s.fill(inside - s.box(4.6, 4.6, 95.4, 70.4, 7.6), WHITE)


@sprite(256, across=100, name='Sprites/Tutorial/way')
def way(s):
    s.inked(s.area('50 20, 90 56, 90 80, 50 46, 10 80, 10 56').grown(2), WHITE, grey(0.85), outline=2.5)
