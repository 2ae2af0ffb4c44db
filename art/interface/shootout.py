"""The goalkeeping minigame: the goal as its goalie would see it from behind, the puck, and his glove."""
from drawing import grey, mix, sprite
from palette import GOLD, ICE, NAVY, NIGHT, ORANGE, RED, SKY, STEEL, WHITE


@sprite(780, 500, samples=2, finer=True)
def shootout_goal(s):
    mouth = s.box(34, 34, 746, 560, 44) & s.box(0, 0, 780, 474)
    s.fill(mouth, mix(NAVY, NIGHT, 0.5), mix(NAVY, SKY, 0.3), alpha=0.93)
    cords = s.line('0 0, 0 0', 1)
    for x in range(-520, 800, 40):
        cords = cords | s.line(f'{x} 0, {x + 500} 500', 2.2)
    s.fill(cords.doubled() & mouth, ICE, alpha=0.2)
    s.inked(s.box(4, 472, 776, 494, 11), WHITE, mix(ICE, SKY, 0.5), outline=3)

    frame = s.line('24 470, 24 80, 24 24 80 24, 700 24, 756 24 756 80, 756 470', 28)
    s.inked(frame, mix(RED, WHITE, 0.1), mix(RED, NIGHT, 0.25), outline=4)
    s.fill(s.line('19 460, 19 80, 19 19 80 19, 700 19', 5) | s.line('751 90, 751 460', 5), WHITE, alpha=0.55)


@sprite(192, across=100)
def shootout_target(s):
    s.fill(s.oval(50, 50, 46), WHITE, alpha=0.12)
    s.fill(s.ring(50, 50, 48, 44), WHITE)


@sprite(96, across=100)
def shootout_arrow(s):
    s.sticker(s.line('16 50, 56 50', 17) | s.area('52 22, 88 50, 52 78').grown(2))


@sprite(256, across=100, samples=2, finer=True)
def shootout_puck(s):
    s.inked(s.star(50, 50, 46, 33, 12).grown(1), GOLD, ORANGE, outline=2)
    s.fill(s.oval(50, 50, 33), WHITE, alpha=0.7, blur=3)
    side = s.box(23, 44, 77, 57) | s.oval(50, 57, 27, 14)
    s.inked(side | s.oval(50, 44, 27, 14), grey(0.14), NIGHT, outline=1.5)
    s.fill(s.oval(50, 44, 26, 13), grey(0.42), grey(0.22))
    s.fill(s.oval(50, 44, 16, 7.5) - s.oval(50, 44, 13, 5.5), STEEL)


@sprite(256, across=100, samples=2)
def shootout_glove(s):
    fingers = s.area('30 74, 10 46 20 22, 32 5 54 9, 62 10, 56 44, 62 74')
    thumb = s.area('52 50, 78 22, 94 30 90 48, 84 66 68 76, 50 76')
    web = s.area('52 11, 72 8 82 26, 58 56')
    leather = mix(ORANGE, RED, 0.15)
    s.inked(web, mix(leather, NIGHT, 0.55), outline=3)
    for lace in ('58 14, 76 32', '57 26, 70 39', '66 12, 56 36', '75 19, 58 46'):
        s.fill(s.line(lace, 2) & web, GOLD)
    s.inked(fingers | thumb, mix(leather, GOLD, 0.35), mix(leather, NIGHT, 0.3), outline=3, drop=2)
    s.fill(s.oval(49, 52, 14, 14) & (fingers | thumb), mix(leather, NIGHT, 0.6), alpha=0.8, blur=2.5)
    for seam in ('21 23, 33 42', '33 12, 41 35', '47 9, 49 33', '17 41, 28 52'):
        s.fill(s.line(seam, 2) & fingers, mix(leather, NIGHT, 0.65))
    s.inked(s.box(26, 74, 74, 92, 6), mix(SKY, WHITE, 0.2), mix(SKY, NAVY, 0.4), outline=3, drop=2)
