"""The pirate's macaw. It flies along +z, and in flight the puck in its right foot is at its origin."""
import numpy as np

from geometry.mesh import ramp
from palette import NIGHT, WHITE, rgb
from propfile import PropFile
from shapes import GOLD, Y, ball, limb, mirrored, moved, painted, rod

SCARLET, YELLOW, GREEN, BLUE, HORN, CLAW = map(rgb, ('#F5262E', '#FFD22E', '#1FBF5F', '#1F6BFF', '#FFE9B8', '#F29A2E'))
ROOT, HIPS, HEAD, JAW, TAIL = (f'parrot_{name}_Bone' for name in ('root', 'hips', 'head', 'jaw', 'tail'))
SHOULDER, WRIST = np.array((0.12, 0.47, 0.12)), np.array((0.48, 0.47, 0.17))
HIP, KNEE, ANKLE = np.array((0.08, 0.3, -0.04)), np.array((0.08, 0.18, -0.02)), np.array((0.08, 0.07, 0))
BEAT_SECONDS, TAUNT_SECONDS = 0.4, 2.4
PUCK_HANGS = 0.028      # below the tips of the claws, or they would hide it

# Where it sits, in the space of a standing skater, at the size that the game then gives it.
PERCH = np.array((-0.58, 1.5, 0.16)) / 0.75


def feather(root, degrees, length, width, colour):
    """Lies flat, and points so many degrees from straight back towards +x."""
    blade = ball((0, 0, -length / 2), (width, 0.016, length / 2), sides=6)
    return moved([painted(blade, colour, gloss=0.3)], root, (0, -degrees, 0))


def trunk():
    body = limb([(0, 0.33, -0.2), (0, 0.39, -0.04), (0, 0.46, 0.12), (0, 0.55, 0.24)], [0.08, 0.16, 0.165, 0.11])
    orange = np.array(rgb('#FF7A22'))
    return [painted(body, lambda points: SCARLET + (orange - SCARLET) * ramp(points[:, 1:2], 0.42, 0.24))]


def head():
    eye = [painted(ball((0.092, 0.655, 0.36), (0.055, 0.078, 0.078)), WHITE),
           painted(ball((0.131, 0.66, 0.378), (0.02, 0.036, 0.034), sides=8), NIGHT, gloss=1)]
    beak = limb([(0, 0.645, 0.42), (0, 0.645, 0.51), (0, 0.585, 0.575), (0, 0.5, 0.565)],
            [0.07, 0.062, 0.038, 0.006], error=0.003)
    return [painted(ball((0, 0.64, 0.31), (0.135, 0.145, 0.15), sides=14), SCARLET), *eye, *mirrored(eye),
            painted(beak, HORN, gloss=0.9), *moved(hat(), (0, 0.745, 0.29), (-14, 0, 0))]


def hat():
    """A captain's, worn crosswise, with a gold edge and a white badge."""
    crest = [(-0.21, 0.02, 0), (-0.1, 0.06, 0), (0, 0.085, 0), (0.1, 0.06, 0), (0.21, 0.02, 0)]
    felt = limb(crest, [(0.015, 0.015), (0.07, 0.065), (0.1, 0.085), (0.07, 0.065), (0.015, 0.015)], across=Y)
    braid = limb([(-0.22, 0.03, 0), (-0.11, 0.125, 0), (0, 0.185, 0), (0.11, 0.125, 0), (0.22, 0.03, 0)], 0.016, across=(0, 0, 1))
    return [painted(felt, rgb('#23263C')), painted(braid, GOLD, gloss=1), painted(ball((0, 0.095, 0.08), 0.034, sides=6), WHITE)]


def tail():
    fan = ((-24, 0.45, BLUE), (24, 0.45, BLUE), (-12, 0.62, YELLOW), (12, 0.62, YELLOW), (0, 0.85, SCARLET))
    return [piece for layer, (degrees, length, colour) in enumerate(fan)
            for piece in feather((0, 0.31 + 0.007 * layer, -0.18), degrees, length, 0.06, colour)]


def wing(start, end, angles, lengths):
    """Three tiers of feathers behind a scarlet edge, which show from above and from below."""
    pieces = [painted(limb([start, (start + end) / 2 + (0, 0, 0.015), end], [(0.04, 0.07), (0.036, 0.06), (0.03, 0.045)], Y),
                      SCARLET)]
    for share, degrees, length in zip(np.linspace(0.1, 1, len(angles)), angles, lengths):
        root = start + (end - start) * share
        pieces += feather(root, degrees, length, 0.062, BLUE)
        for tier, (colour, part) in enumerate(((GREEN, 0.68), (YELLOW, 0.46)), 1):
            blade = ball((0, 0, -length * part / 2), (0.066, 0.016 + 0.011 * tier, length * part / 2), sides=6)
            pieces += moved([painted(blade, colour)], root, (0, -degrees, 0))
    return pieces


def leg():
    toes = [limb([ANKLE, ANKLE + (x * 0.6, -0.015, z * 0.7), ANKLE + (x, -0.065, z)], [0.02, 0.019, 0.008], error=0.008)
            for x, z in ((-0.04, 0.08), (0.04, 0.08), (0, -0.08))]
    return {'thigh': [painted(limb([HIP, (HIP + KNEE) / 2, KNEE], [0.07, 0.055, 0.03], error=0.008), SCARLET)],
            'calf': [painted(rod(KNEE, ANKLE, 0.02), CLAW)], 'foot': [painted(toe, CLAW) for toe in toes]}


def beating(bone, phase, power=1.0):
    """The turn of a wing bone; the hand trails the arm."""
    side = 1 if 'right' in bone else -1
    beat = np.cos(2 * np.pi * (phase - (0.16 if 'tip' in bone else 0)))
    return np.array((0, 0, side * power * (24 * beat if 'tip' in bone else 32 + 34 * beat)))


def flying(bone, time):
    phase = time / BEAT_SECONDS
    lift = np.sin(2 * np.pi * (phase - 0.2))
    if 'wing' in bone:
        return (0, 0, 0), beating(bone, phase)
    return {ROOT: ((-ANKLE[0], PUCK_HANGS + 0.025 * lift, 0), (0, 0, 0)), HIPS: ((0, 0, 0), (-10 + 3 * lift, 0, 0)),
            HEAD: ((0, 0, 0), (12 - 5 * lift, 0, 0)), JAW: ((0, 0, 0), (14 + 10 * lift, 0, 0)),
            TAIL: ((0, 0, 0), (10 + 9 * lift, 0, 0)),
            'parrot_left_thigh_Bone': ((0, 0, 0), (65, 0, 0))}.get(bone, ((0, 0, 0), (0, 0, 0)))


def taunting(bone, time):
    """It sits up with folded wings, looks about, and then flaps and screeches."""
    excited = ramp(time, 0.7, 0.9) * ramp(time, 1.9, 1.7)
    screech = excited * abs(np.sin(2 * np.pi * 2.5 * time))
    if 'wing' in bone:
        side = 1 if 'right' in bone else -1
        folded = np.array((0, side * 14, 0) if 'tip' in bone else (-62, side * 80, 0))
        return (0, 0, 0), folded * (1 - excited) + beating(bone, time / 0.3, excited)
    if 'thigh' in bone:
        return (0, 0, 0), (42, 0, 0)
    return {ROOT: (PERCH + Y * 0.05 * screech, (0, -18, 0)), HIPS: ((0, -0.03, 0), (-42, 0, 0)),
            HEAD: ((0, 0, 0), (42 - 22 * screech, 0, 16 * np.sin(2 * np.pi * time / TAUNT_SECONDS * 2) * (1 - excited))),
            JAW: ((0, 0, 0), (38 * screech, 0, 0))}.get(bone, ((0, 0, 0), (0, 0, 0)))


def build():
    file, pieces = PropFile(), {}

    def limb_on(bone, place, parent, meshes):
        file.bone(bone, place, parent)
        pieces[bone] = meshes

    file.bone('parrot')
    file.bone(ROOT, parent='parrot')
    limb_on(HIPS, (0, 0.34, -0.03), ROOT, trunk())
    limb_on(HEAD, (0, 0.56, 0.25), HIPS, head())
    limb_on(JAW, (0, 0.58, 0.41), HEAD, [painted(ball((0, 0.56, 0.46), (0.05, 0.04, 0.065), sides=8), rgb('#3A3040'), gloss=0.8)])
    limb_on(TAIL, (0, 0.33, -0.2), HIPS, tail())
    for side, flip, sided in (('right', np.ones(3), list), ('left', np.array((-1, 1, 1)), mirrored)):
        arm = f'parrot_{side}_wing_Bone'
        limb_on(arm, SHOULDER * flip, HIPS, sided(wing(SHOULDER, WRIST, (0, 4, 9, 14), (0.36, 0.4, 0.42, 0.44))))
        limb_on(f'parrot_{side}_wing_tip_Bone', WRIST * flip, arm,
                sided(wing(WRIST, WRIST + (0.2, 0, 0), (24, 40, 57, 76), (0.46, 0.48, 0.48, 0.44))))
        parent = HIPS
        for (name, meshes), place in zip(leg().items(), (HIP, KNEE, ANKLE)):
            limb_on(f'parrot_{side}_{name}_Bone', place * flip, parent, sided(meshes))
            parent = f'parrot_{side}_{name}_Bone'
    file.bone('PuckBone', ANKLE * (1, 0, 1) - Y * PUCK_HANGS, 'parrot_right_foot_Bone')
    file.body('Plumage', pieces)
    file.motion('fly_forwards', BEAT_SECONDS, flying)
    file.motion('taunt', TAUNT_SECONDS, taunting)
    file.save('parrot')
