"""What shows the player how to play: buttons and their signs, the pad, and the marks on the ice."""
import numpy as np

from drawing import grey, mix, polar, sprite
from palette import GOLD, ICE, NAVY, NIGHT, SKY, STEEL, WHITE

icon = sprite(128, across=100)
large = sprite(256, across=100)


def stick(s):
    return s.line('20 12, 48 70', 8) | s.line('48 70, 52 79 62 79, 80 78', 13)


def puck(s, x, y, radius):
    top = s.oval(x, y - radius * 0.25, radius, radius * 0.5)
    side = s.box(x - radius, y - radius * 0.25, x + radius, y + radius * 0.3) | s.oval(x, y + radius * 0.3, radius, radius * 0.5)
    return top | side - top.moved(0, radius * 0.16)


@large
def action_button(s):
    face = s.oval(50, 47.5, 44.5)
    s.inked(face | s.oval(50, 52.5, 44.5), grey(0.55), outline=2.4)
    s.fill(face, WHITE)
    s.fill(s.oval(50, 47.5, 40.5), grey(0.93), grey(0.76))


@icon
def icon_pass(s):
    s.sticker(puck(s, 28, 70, 19) | s.line('26 46, 32 22 66 30', 10) | s.area('70 12, 90 40, 58 48').grown(2))


@icon
def icon_shoot(s):
    s.sticker(puck(s, 66, 50, 25) | s.line('20 32, 38 32', 7) | s.line('10 49, 31 49', 7) | s.line('20 66, 36 66', 7))


@icon
def icon_check(s):
    s.sticker(s.area(polar(50, 48, (42, 23, 34, 23)[i % 4], 22.5 * i + 8) for i in range(16)).grown(1) - s.star(50, 48, 15, 7, 4))


@icon
def icon_poke(s):
    s.sticker(stick(s).moved(-6, 0) | puck(s, 73, 50, 16))


@icon
def icon_sprint(s):
    s.sticker(s.line('22 22, 45 48, 22 74', 14) | s.line('55 22, 78 48, 55 74', 14))


@icon
def icon_ability(s):
    s.sticker(s.area('60 9, 24 55, 45 55, 38 87, 76 39, 54 39').grown(2))


@icon
def icon_shield(s):
    s.sticker(s.area('50 10, 68 20 84 20, 86 68 50 87, 14 68 16 20, 32 20 50 10').grown(1), WHITE, SKY)


@icon
def icon_health(s):
    s.sticker(s.oval(32, 35, 21).doubled() | s.area('16 48, 50 36, 84 48, 50 84').grown(2))


@icon
def icon_unseen(s):
    s.sticker(s.text('?', 50, 84, 100).grown(1.5), WHITE, GOLD)


@icon
def icon_pause(s):
    s.sticker(s.box(24, 20, 43, 77, 6).doubled())


@icon
def icon_select(s):
    arrow = s.line('22 32, 66 32', 11) | s.area('64 15, 86 32, 64 49').grown(2)
    s.sticker(arrow | arrow.turned(180).moved(0, -3))


@large
def joypad_ring(s):
    s.fill(s.oval(50, 50, 49), NIGHT, alpha=0.4)
    s.fill(s.ring(50, 50, 48, 45), WHITE, alpha=0.9)
    for degrees in range(0, 360, 90):
        s.fill(s.line('45 16, 50 11, 55 16', 2.6).turned(degrees), WHITE, alpha=0.9)


@icon
def joypad_knob(s):
    s.sticker(s.oval(50, 48.5, 43), WHITE, STEEL)
    s.fill(s.oval(50, 48.5, 31), mix(ICE, STEEL, 0.5), WHITE)


def flat_mark(s, shape):
    """White with a darker edge, so that any tint stands out from the ice."""
    s.fill(shape.grown(1.5), grey(0.35))
    s.fill(shape, WHITE)


@sprite(768, across=100)
def ring_player(s):
    """Lies on the ice, where the camera comes close to it."""
    s.fill(s.oval(50, 50, 46), WHITE, alpha=0.4 * (np.hypot(s.x - 50, s.y - 50) / 40).clip(0, 1) ** 3)
    flat_mark(s, s.ring(50, 50, 47, 37))


@icon
def pass_line(s):
    s.fill(s.box(0, 14, 100, 86), WHITE, alpha=np.clip((36 - abs(s.y - 50)) / 10, 0, 1))


@icon
def shot_marker(s):
    tick = s.line('50 6, 50 27', 7) | s.line('50 73, 50 94', 7)
    flat_mark(s, s.ring(50, 50, 37, 29) | tick | tick.turned(90) | s.oval(50, 50, 8))


@sprite(384, across=100)
def arrow_offscreen(s):
    s.inked(s.area('50 16, 82 78, 50 62, 18 78').grown(5), WHITE, grey(0.85), outline=4)


@large
def faceoff_hint(s):
    s.inked(s.ring(50, 50, 47, 42), GOLD, outline=1.8)
    s.fill(s.oval(50, 50, 41), NAVY, NIGHT, alpha=0.85)
    s.inked(puck(s, 50, 65, 21), WHITE, ICE, outline=1.5)
    s.inked(s.line('50 20, 50 32', 9) | s.area('37 32, 63 32, 50 45').grown(1), GOLD, outline=1.5)


def pad_face(lit):
    """The four buttons of any pad, one of them lit: their place says more than a letter."""
    def draw(s):
        s.inked(s.oval(50, 50, 45), NAVY, outline=4)
        for degrees in range(0, 360, 90):
            s.fill(s.oval(*polar(50, 50, 25, degrees), 17 if degrees == lit else 11), GOLD if degrees == lit else STEEL)
    return draw


for quarter, side in enumerate(('north', 'east', 'south', 'west')):
    sprite(96, across=100, name=f'Sprites/pad_{side}')(pad_face(90 * quarter))

prompt = sprite(96, across=100)


@prompt
def pad_stick(s):
    s.inked(s.oval(50, 50, 45), NAVY, outline=4)
    s.fill(s.oval(50, 50, 25), WHITE, STEEL)
    for degrees in range(0, 360, 90):
        s.fill(s.area('50 8, 60 20, 40 20').turned(degrees), GOLD)


@prompt
def pad_dpad(s):
    s.sticker(s.box(35, 8, 65, 89, 6) | s.box(9, 33, 91, 64, 6), WHITE, ICE)
    s.fill(s.oval(50, 48.5, 8), STEEL)


@prompt
def pad_select(s):
    s.inked(s.oval(50, 50, 45), NAVY, outline=4)
    back, front = s.box(26, 28, 60, 58, 3), s.box(40, 42, 74, 72, 3)
    s.fill(back - back.grown(-6) - front.grown(3) | front, GOLD)


@prompt
def pad_bumper(s):
    s.sticker(s.area('9 72, 9 26, 58 24, 91 26 91 56, 91 72').grown(2), WHITE, ICE)
    s.fill(s.text('R', 48, 65, 46), NAVY)


def mouse_face(lit):
    """Left and right button, with the wheel between them."""
    def draw(s):
        body, wheel = s.box(22, 7, 78, 89, 28), s.box(42, 14, 58, 36, 8)
        s.sticker(body, WHITE, ICE)
        if lit != 'wheel':
            s.fill(body & (s.box(0, 0, 50, 44) if lit == 'left' else s.box(50, 0, 100, 44)), SKY)
        s.fill(s.line('50 6, 50 44', 4) | s.line('22 44, 78 44', 4), NIGHT)
        if lit == 'wheel':
            s.fill(wheel.grown(4), NIGHT)
            s.fill(wheel, SKY)
    return draw


for part, picture in (('left', 'mouse'), ('right', 'mouse_right'), ('wheel', 'mouse_wheel')):
    sprite(96, across=100, name=f'Sprites/{picture}')(mouse_face(part))
