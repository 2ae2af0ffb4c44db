"""What is heard on the ice: puck, sticks, skates, bodies, and the referee."""
import numpy as np

from synth import burst, clock, decay, drive, hall, stadium, line, looped, mix, noise, ring, thump, tone, wander

BLADE = ((430, 0.5, 0.012), (960, 1, 0.009), (1720, 0.8, 0.006), (2900, 0.5, 0.004), (4300, 0.3, 0.003))


def hit_frame(rng):
    # A steel pipe swings at these odd ratios; each pair lies a little apart and beats.
    pitch = rng.uniform(1150, 1400)
    modes = [(pitch * ratio * twin, strength, life) for twin in (1, 1.004)
             for ratio, strength, life in ((0.37, 0.25, 0.06), (1, 1, 0.13), (1.96, 0.7, 0.09), (3.24, 0.5, 0.05),
                                           (4.84, 0.25, 0.03))]
    return stadium(drive(ring(rng, 1.1, modes, 0) + 4 * burst(rng, 1.1, 1500, 9000, 0.003), 1.6), 0.35)


def hit_boards(rng):
    panel = ring(rng, 0.7, ((96, 0.8, 0.04), (175, 1, 0.03), (310, 0.9, 0.022), (540, 0.8, 0.014), (880, 0.5, 0.009)), 0.12)
    return stadium(drive(panel + 3 * burst(rng, 0.7, 500, 3500, 0.007), 2.2), 0.45)


def rattle(rng, seconds):
    """Panes shaking in their frames."""
    shake = np.maximum(0, np.sin(2 * np.pi * rng.uniform(17, 23) * clock(seconds))) ** 4
    return burst(rng, seconds, 500, 3800, 0.07) * shake


def hit_glass(rng):
    pane = ring(rng, 0.7, ((230, 0.6, 0.04), (620, 0.9, 0.025), (1340, 1, 0.02), (2300, 0.7, 0.014), (3700, 0.4, 0.008)), 0.1)
    return stadium(drive(pane + 3 * burst(rng, 0.7, 1500, 8000, 0.004) + 1.2 * rattle(rng, 0.7), 1.8), 0.4)


def glass_shatter(rng):
    """The pane gives way, its pieces ring as they part, and half a second later they come down."""
    seconds = 2.0

    def tinkle(strength):
        pitch = rng.uniform(2300, 7500)
        return strength * ring(rng, 0.25, ((pitch, 1, rng.uniform(0.008, 0.03)), (pitch * 1.58, 0.5, 0.008)))

    crash = thump(seconds, 260, 110, 0.03) + 2.2 * burst(rng, seconds, 900, 9000, 0.012) + burst(rng, seconds, 2500, 12000, 0.09)
    parting = [(start, tinkle(rng.uniform(0.15, 0.5))) for start in rng.exponential(0.09, 50)]
    falling = [(0.42 + late, tinkle(rng.uniform(0.08, 0.34) * 0.5 ** (late / 0.4))) for late in rng.gamma(2, 0.17, 90)]
    return stadium(drive(mix(seconds, (0, crash), *parting, *falling), 1.8), 0.35)


def hit_ice(rng):
    slap = ring(rng, 0.3, ((340, 0.6, 0.008), (790, 1, 0.006), (1500, 0.6, 0.004)), 0.1) + 2 * burst(rng, 0.3, 900, 6000, 0.004)
    return stadium(mix(0.3, (0, slap), (rng.uniform(0.035, 0.06), 0.25 * slap)), 0.25)


def stick(rng, force, seconds):
    crack = ring(rng, seconds, BLADE, 0.12) + force * burst(rng, seconds, 1000, 9000, 0.002 + 0.002 * force)
    return drive(crack, 1 + force / 2)


def stick_pass(rng):
    return stadium(stick(rng, 1.2, 0.4), 0.3)


def stick_receive(rng):
    return stadium(stick(rng, 0.4, 0.25) + 0.5 * thump(0.25, 330, 210, 0.01), 0.2)


def stick_wrist(rng):
    swish = noise(rng, 0.25, 900, 4500) * line(0.25, (0, 0), (0.03, 0.3), (0.25, 0)) ** 1.5
    return stadium(mix(0.6, (0, stick(rng, 2.5, 0.3)), (0, swish), (0, 0.3 * thump(0.2, 260, 140, 0.015))), 0.4)


def stick_slap(rng):
    # The blade meets the ice a moment before it meets the puck.
    ice = 0.5 * burst(rng, 0.1, 1500, 9000, 0.008)
    return stadium(drive(mix(1, (0, ice), (0.012, stick(rng, 5, 0.4)), (0.012, 0.7 * thump(0.4, 240, 75, 0.035))), 2), 0.6)


def stick_poke(rng):
    return stadium(mix(0.4, (0, 0.35 * burst(rng, 0.2, 2000, 8000, 0.03)), (0.02, stick(rng, 1, 0.2)),
                    (0.07, 0.4 * stick(rng, 0.6, 0.2))), 0.25)


def steel_on_ice(rng, seconds, low, high):
    """Hiss with the grain of ice breaking under a blade."""
    grain = np.abs(wander(rng, seconds, 420)) ** 1.6
    return noise(rng, seconds, low, high) * (0.45 + 0.55 * grain) + 0.3 * noise(rng, seconds, 350, 1300) * grain


def stride(rng):
    push = line(0.4, (0, 0), (0.012, 0.8), (0.05, 0.45), (rng.uniform(0.14, 0.2), 1), (0.3, 0.12), (0.4, 0))
    return stadium(steel_on_ice(rng, 0.4, rng.uniform(1500, 2300), 6500) * push + 0.5 * burst(rng, 0.4, 250, 1200, 0.008), 0.15)


def scrape(rng):
    chatter = 1 + 0.35 * tone(line(0.75, (0, rng.uniform(60, 80)), (0.75, 28)))
    snow = noise(rng, 0.75, 5000, 12000) * line(0.75, (0.05, 0), (0.3, 0.45), (0.75, 0))
    return stadium(steel_on_ice(rng, 0.75, 1300, 7000) * chatter
                   * line(0.75, (0, 0), (0.04, 1), (0.25, 0.8), (0.55, 0)) + snow, 0.2)


def body_check(rng):
    armour = [(rng.uniform(0.005, 0.11), rng.uniform(0.15, 0.4) * stick(rng, 0.8, 0.1)) for _ in range(5)]
    blow = 1.3 * thump(0.6, rng.uniform(150, 190), 52, 0.06) + 1.6 * burst(rng, 0.6, 150, 900, 0.03)
    blow += burst(rng, 0.6, 900, 4500, 0.012)
    return stadium(drive(mix(0.8, (0, blow), *armour), 2.6), 0.35)


def gear(rng, pieces, within):
    """Pads, buckles and a stick that clatter as their wearer lands."""
    return [(rng.uniform(0, within), rng.uniform(0.12, 0.35) * stick(rng, 0.8, 0.1)) for _ in range(pieces)]


def body_falls(rng):
    """Shoulders first, the legs a moment later, and a short slide."""
    first = thump(0.5, rng.uniform(140, 170), 58, 0.05) + 1.5 * burst(rng, 0.5, 200, 1400, 0.02)
    second = 0.45 * thump(0.3, 190, 90, 0.03) + 0.5 * burst(rng, 0.3, 300, 2200, 0.014)
    slide = 0.35 * steel_on_ice(rng, 0.6, 900, 5000) * line(0.6, (0, 0), (0.06, 1), (0.6, 0)) ** 1.5
    return stadium(drive(mix(0.9, (0, first), (rng.uniform(0.1, 0.14), second), (0.05, slide), *gear(rng, 6, 0.2)), 2), 0.3)


def body_boards(rng):
    """A man's weight makes the whole wall boom and its panes shake."""
    wall = ring(rng, 0.9, ((62, 1, 0.07), (104, 1, 0.05), (178, 0.8, 0.035), (330, 0.5, 0.02)), 0.1)
    panes = 0.8 * rattle(rng, 0.9)
    return stadium(drive(mix(0.9, (0, wall + 1.6 * burst(rng, 0.9, 200, 1800, 0.018) + panes), *gear(rng, 4, 0.09)), 2.2), 0.45)


def check_missed(rng):
    """Eighty kilos go past with a whoosh, and two blades catch them."""
    swing = noise(rng, 0.5, 250, 1600) * line(0.5, (0, 0), (0.14, 1), (0.34, 0.15), (0.5, 0)) ** 1.4
    edge = noise(rng, 0.5, 900, 3800) * line(0.5, (0, 0), (0.16, 0.7), (0.3, 0)) ** 2
    catch = 0.5 * steel_on_ice(rng, 0.35, 1500, 6500) * line(0.35, (0, 0), (0.03, 1), (0.35, 0)) ** 1.5
    return stadium(mix(0.8, (0, swing + edge), (0.26, catch)), 0.25)


def hit_by_puck(rng):
    leather = thump(0.4, rng.uniform(240, 300), 110, 0.022) + 1.8 * burst(rng, 0.4, 300, 2200, 0.011)
    return stadium(drive(leather, 2), 0.3)


def energy_empty(rng):
    wobble = line(1.5, (0, 620), (0.7, 150)) * (1 + 0.06 * np.sin(2 * np.pi * 13 * clock(1.5)))
    sinking = tone(wobble, (1, 0.3, 0.25)) * line(1.5, (0, 0), (0.02, 0.5), (0.5, 0.35), (0.75, 0))
    chirp = tone(line(0.1, (0, 2400), (0.05, 3400), (0.1, 2900))) * line(0.1, (0, 0), (0.03, 0.16), (0.1, 0))
    return stadium(mix(1.5, (0, sinking), (0, thump(0.5, 130, 48, 0.07)), *[(start, chirp) for start in (0.6, 0.72, 0.98, 1.1)]),
                0.25)


def shot_charging(rng):
    t = clock(1.2)
    hum = sum(tone(np.full_like(t, pitch), (1, 0.6, 0.5, 0.3, 0.2, 0.1)) for pitch in (110, 165, 221))
    return looped(hum * (0.75 + 0.25 * np.sin(2 * np.pi * 14 * t)) + 2 * noise(rng, 1.2, 1800, 5000), 0.2)


def shot_charged(rng):
    bells = [(0.05 * i, ring(rng, 0.6, ((pitch, 1, 0.08), (pitch * 2.76, 0.3, 0.04)), 0))
             for i, pitch in enumerate((1047, 1319, 2093))]
    return stadium(mix(0.7, *bells), 0.3)


def shot_fired(rng):
    roar = burst(rng, 1, 200, 2600, 0.13) * (1 + 0.4 * wander(rng, 1, 45))
    return stadium(drive(roar + 0.8 * thump(1, 170, 42, 0.11) + 0.25 * tone(line(1, (0, 1500), (0.4, 260))) * decay(1, 0.08), 2),
                0.4)


def whistle(rng):
    # The pea circles in the chamber and chops the tone.
    pea = tone(34 + 3 * wander(rng, 1.1, 9))
    pitch = line(1.1, (0, 2350), (0.035, 2860), (0.5, 2900), (0.6, 2550)) + 120 * pea
    blown = tone(pitch, (1, 0.14, 0.06)) * (0.7 + 0.3 * pea) + 0.3 * noise(rng, 1.1, 2000, 7000)
    return stadium(blown * line(1.1, (0, 0), (0.02, 1), (0.5, 0.9), (0.6, 0)), 0.4)


def goal_buzzer(rng):
    reed = [n ** -0.9 * (1.7 if 3 <= n <= 7 else 1) for n in range(1, 26)]
    pressure = line(3, (0, 0.88), (0.12, 1), (2, 1), (2.3, 0.94))
    horns = sum(tone(pitch * pressure * (1 + 0.002 * wander(rng, 3, 12)), reed) for pitch in (116.5, 146.8, 175.2, 234))
    return hall(drive(horns, 1.8) * line(3, (0, 0), (0.07, 1), (2, 1), (2.3, 0)), 0.55)


def end_period(rng):
    square = [n % 2 / n ** 0.8 for n in range(1, 22)]
    buzz = sum(tone(pitch + 0.5 * wander(rng, 2.2, 20), square) for pitch in (233, 236.5, 350))
    return stadium(buzz * line(2.2, (0, 0), (0.01, 1), (1.35, 1), (1.42, 0)), 0.55)


def wipe(rng):
    bands = ((200, 700, 0.2), (500, 1800, 0.3), (1400, 4500, 0.38), (3500, 10000, 0.44))
    air = sum(noise(rng, 0.8, low, high) * np.exp(-((clock(0.8) - peak) / 0.12) ** 2) for low, high, peak in bands)
    return stadium(air, 0.2)


def menu_move(rng):
    return ring(rng, 0.12, ((880, 1, 0.012), (1760, 0.4, 0.008)), 0) + 0.3 * stick(rng, 0.5, 0.12)


def two_notes(rng, first, second):
    notes = [(start, ring(rng, 0.3, ((pitch, 1, 0.035), (pitch * 2, 0.35, 0.02)), 0))
             for start, pitch in ((0, first), (0.06, second))]
    return mix(0.35, (0, 0.6 * stick(rng, 1, 0.2)), *notes)


def menu_press(rng):
    return two_notes(rng, 659, 988)


def menu_back(rng):
    return two_notes(rng, 988, 659)


def chain_hit(rng):
    links = [(rng.gamma(2, 0.07), rng.uniform(0.3, 1)
              * ring(rng, 0.2, ((2100, 1, 0.02), (3400, 0.7, 0.015), (5200, 0.4, 0.01)), 0.2))
             for _ in range(30)]
    return stadium(mix(1.1, (0, 3 * thump(0.4, 170, 70, 0.04)), *links), 0.35)
