"""The powers that call things onto the rink: their wind-ups, and what the things themselves sound like."""
import numpy as np

from stunts import boom, chime, run, splinters, whoosh
from synth import band, burst, clock, decay, drive, line, mix, noise, ring, stadium, thump, tone, wander
from voices import say


def knock(rng, pitch):
    wood = ring(rng, 0.4, ((pitch, 1, 0.04), (pitch * 2.1, 0.7, 0.022), (pitch * 3.9, 0.4, 0.012)), 0.08)
    return drive(wood + burst(rng, 0.4, 600, 4000, 0.006), 2)


def clang(rng, pitch, half_life):
    modes = [(pitch * ratio, strength, half_life / ratio ** 0.5)
            for ratio, strength in ((1, 1), (2.76, 0.7), (5.4, 0.4), (8.9, 0.2))]
    return ring(rng, 1.2, modes, 0.02)


def clinks(rng, times, low, high):
    return [(time, rng.uniform(0.2, 0.7) * clang(rng, rng.uniform(low, high), 0.025)) for time in times]


def glide(seconds, *pitches):
    """A whistle through (time, pitch) points."""
    return tone(line(seconds, *pitches), (1, 0.08)) * line(seconds, (0, 0), (0.02, 1), (seconds * 0.85, 0.9), (seconds, 0))


def war_horn(rng):
    pitch = line(1.0, (0, 128), (0.08, 147), (0.36, 147), (0.44, 220), (1, 218)) * (1 + 0.004 * wander(rng, 1.0, 20))
    horn = band(tone(pitch, (1, 0.9, 0.8, 0.6, 0.4, 0.25, 0.15)), 100, 1700) * line(1.0, (0, 0), (0.08, 0.3), (0.8, 0.35), (1, 0))
    return stadium(mix(1.7, (0, horn), (0.36, knock(rng, 150)), (0.55, knock(rng, 140))), 0.5)


def shields_land(rng):
    """His own shield first, then the wall from its middle outwards."""
    row = [(0.2 + 0.027 * i, 0.5 * knock(rng, rng.uniform(110, 210))) for i in range(8)]
    return stadium(mix(1.6, (0, knock(rng, 120)), (0.2, 0.9 * boom(rng, 1.2, 0.07)),
            (0.21, 0.2 * clang(rng, 520, 0.1)), *row), 0.45)


def anvil(rng):
    strain = say(rng, 'light', [(0.42, True, 'u uh a', (0.9, 1, 1.35))])
    return stadium(mix(1.4, (0, clang(rng, 1050, 0.12)), (0.2, 0.6 * clang(rng, 1050, 0.1)), (0.38, 0.7 * strain)), 0.35)


def chain_raised(rng):
    taut = drive(thump(0.8, 140, 75, 0.12) + 0.4 * clang(rng, rng.uniform(280, 380), 0.15)[:len(clock(0.8))], 2)
    return stadium(mix(1.5, *clinks(rng, rng.gamma(2.5, 0.09, 46), 900, 1900), (0.26, 1.6 * taut)), 0.4)


def showdown(rng):
    """Spurs, and a whistled call across the prairie."""
    call = glide(0.75, (0, 1175), (0.14, 1175), (0.17, 1568), (0.32, 1568), (0.36, 1397), (0.75, 1380))
    return stadium(mix(1.4, (0, call * (1 + 0.15 * np.sin(40 * clock(0.75)))),
            *clinks(rng, (0, 0.03, 0.5, 0.53), 1700, 2000)), 0.6)


def jail_lands(rng):
    bars = [(0.3 + 0.012 * i, 0.35 * clang(rng, pitch, 0.16)) for i, pitch in enumerate((233, 311, 392, 440))]
    lock = [(0.72, 0.5 * knock(rng, 700)), (0.8, 0.6 * knock(rng, 480))]
    return stadium(mix(1.9, (0, 0.25 * glide(0.3, (0, 1700), (0.3, 700))), (0.3, boom(rng, 1.2, 0.07)), *bars, *lock), 0.45)


def squawk(rng, seconds, melody):
    pitch = line(seconds, *zip(np.linspace(0, seconds, len(melody)), melody)) * (1 + 0.05 * wander(rng, seconds, 260))
    throat = band(tone(pitch, (0.4, 0.9, 1, 0.8, 0.5, 0.3)), 900, 4200) * (1 + 0.6 * np.sin(2 * np.pi * 75 * clock(seconds)))
    return drive(throat, 2) * line(seconds, (0, 0), (0.02, 1), (seconds * 0.7, 0.8), (seconds, 0))


def parrot_flight(rng):
    """The pirate's whistle, wing beats, and a screech as it snatches the puck at half time."""
    call = [(0.15, 0.5 * glide(0.14, (0, 1500), (0.14, 2700))), (0.32, 0.5 * glide(0.26, (0, 1600), (0.1, 2600), (0.26, 1500)))]
    wings = [(0.4 * beat, 0.6 * whoosh(rng, 0.22, 0.08, 200, 1500)) for beat in range(8)]
    cries = [(0.75, 0.6 * squawk(rng, 0.2, (600, 820, 640))), (1.5, squawk(rng, 0.42, (560, 900, 860, 600))),
             (2.15, 0.6 * squawk(rng, 0.12, (760, 840))), (2.33, 0.6 * squawk(rng, 0.26, (880, 900, 580)))]
    return stadium(mix(3.4, *call, *wings, *cries), 0.25)


def loot(rng):
    return stadium(mix(1.0, *run(rng, (0, 7, 12), 784, 0.06)), 0.35)


def bunny_hops(rng):
    def boing(pitch):
        spring = line(0.25, (0, pitch), (0.25, pitch * 2.1)) * (1 + 0.12 * np.sin(2 * np.pi * 28 * clock(0.25)))
        return tone(spring, (1, 0.4, 0.2)) * decay(0.25, 0.08, 0.005)
    return stadium(mix(1.2, (0.1, boing(190)), (0.36, boing(240)), (0.63, boing(320))), 0.3)


def eggs_drop(rng):
    plops = [(0.4 + late, thump(0.5, 320, 95, 0.05) + 0.3 * burst(rng, 0.5, 400, 2500, 0.015)) for late in (0, 0.03)]
    return stadium(mix(1.2, (0, 0.3 * glide(0.4, (0, 2000), (0.4, 600))), *plops), 0.35)


def egg_crack(rng):
    snaps = [(time, rng.uniform(0.4, 1) * burst(rng, 0.05, 1200, 6000, 0.003)) for time in rng.uniform(0, 0.1, 7)]
    return stadium(mix(0.5, (0, 0.5 * knock(rng, 260)), *snaps), 0.25)


def egg_shatter(rng):
    pop = thump(0.4, 520, 160, 0.03) + burst(rng, 0.4, 900, 7000, 0.03)
    return stadium(mix(1.1, (0, pop), *splinters(rng, 45), (0.12, 0.25 * chime(rng, 1568))), 0.35)


def fuses(rng):
    fizz = noise(rng, 1.3, 3500, 11000) * np.abs(wander(rng, 1.3, 70)) * line(1.3, (0, 0), (0.3, 0.3), (1.25, 0.6), (1.3, 0))
    return stadium(mix(1.6, (0, burst(rng, 0.3, 900, 6000, 0.05)), (0, fizz)), 0.2)


def rockets_rise(rng):
    """They leave 1.12 s after their fuses were lit."""
    screams = [(1.12 + rng.uniform(0, 0.15), 0.2 * glide(1.1, (0, pitch), (0.5, pitch * 1.9), (1.1, pitch * 1.5)))
               for pitch in (900, 1130, 1400)]
    return stadium(mix(2.8, (1.12, burst(rng, 1.2, 300, 6000, 0.2)), (1.12, thump(0.4, 180, 70, 0.04)), *screams), 0.35)


def firework(rng):
    crackle = [(0.12 + time, rng.uniform(0.1, 0.4) * burst(rng, 0.04, 2000, 9000, 0.002)) for time in rng.gamma(2, 0.14, 60)]
    return stadium(mix(1.3, (0, boom(rng, 0.9, 0.04)), *crackle), 0.5)


def gun_drawn(rng):
    sting = [(0.28, 0.2 * band(tone(np.full(len(clock(0.4)), pitch), (1, 0.8, 0.7, 0.5, 0.3)), 200, 2600)
            * decay(0.4, 0.12, 0.02))
             for pitch in (196.0, 233.0, 294.0, 330.0)]
    return stadium(mix(1.2, (0, 0.6 * whoosh(rng, 0.3, 0.18)), *sting, (0.56, knock(rng, 820)), (0.66, knock(rng, 560))), 0.3)


def gun_shot(rng):
    return stadium(drive(thump(0.45, 300, 85, 0.022) + 1.3 * burst(rng, 0.45, 500, 7000, 0.014), 3), 0.4)


def cash_register(rng):
    bell = [(0.6, chime(rng, 2093, 0.2)), (0.6, 0.6 * chime(rng, 2637, 0.2))]
    shower = clinks(rng, 0.62 + rng.gamma(2, 0.16, 30), 1500, 2100)
    return stadium(mix(1.9, *clinks(rng, rng.uniform(0.25, 0.45, 6), 1400, 1800), (0.52, knock(rng, 520)), *bell, *shower), 0.3)


def coins_drop(rng):
    return stadium(mix(0.7, *clinks(rng, rng.gamma(1.6, 0.06, 12), 1500, 2100)), 0.25)


def coins_scatter(rng):
    return stadium(mix(1.3, (0, 2 * thump(0.4, 190, 80, 0.04)), *clinks(rng, rng.exponential(0.2, 45), 1400, 2100)), 0.35)


# Name: recipe, variants and level, as in the table of `make`.
SOUNDS = {recipe.__name__: (recipe, variants, level) for recipe, variants, level in (
    (war_horn, 1, -16), (shields_land, 1, -11), (anvil, 1, -18), (chain_raised, 3, -15), (showdown, 1, -21),
    (jail_lands, 1, -12), (parrot_flight, 1, -17), (loot, 1, -21), (bunny_hops, 1, -18), (eggs_drop, 1, -14),
    (egg_crack, 2, -20), (egg_shatter, 1, -16), (fuses, 1, -24), (rockets_rise, 1, -17), (firework, 3, -16),
    (gun_drawn, 1, -18), (gun_shot, 1, -13), (cash_register, 1, -19), (coins_drop, 2, -27), (coins_scatter, 1, -17))}
