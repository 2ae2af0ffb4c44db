"""A pose is a handful of controls, in metres and degrees. Missing numbers at the end of a control are zeros."""
import numpy as np

from space import Y, about

# Every control, with its value in the skater's ready stance.
CONTROLS = dict(
    hips=(0, 0.79, -0.20),
    pelvis=(28, 0, 0, 0),           # pitch, yaw, lean, twist: like the next two in the character's space, not the parent's
    chest=(42, -8, 0, -6),
    head=(4, 0, 0, 0),
    shrug=(0, 0),                   # left, right
    elbows=(0, 0, 0),               # pulls the left one, and the right as in a mirror

    left_foot=(0.29, 0, -0.04),     # the steel under the ankle; y is the gap between skate and ice
    right_foot=(-0.29, 0, -0.14),
    left_skate=(0, 12, 0),          # pitch, yaw, and lean beyond that of the leg
    right_skate=(0, -14, 0),
    left_knee=(0, 0, 0),            # pulls the knee away from over the toes
    right_knee=(0, 0, 0),
    square=(0,),                    # 1 keeps a goalie's pads facing ahead however his knees bend

    fist=(0.27, 0.84, 0.42),        # the hand that owns the stick; x and z count from the hips
    stick=(42, -40, 0),             # pitch down, yaw, roll; it never sinks into the ice
    grounded=(1,),                  # 1 lowers the blade to the ice
    choke=(0,),                     # how far down the shaft the fist has slid
    wield=(0,),                     # 1 takes what he carries on his back into the fist, pointing as the stick does

    hold=(1,),                      # the other hand: 1 on the shaft, 0 free
    grip=(0.40,),                   # on the shaft: so far below the fist, if the arm is long enough
    hand=(-0.45, 0.85, 0.45),       # free: its place, counted like the fist's
    fingers=(0, 0, 0),              # free: pull the fingers and the palm from where a straight wrist has them
    palm=(0, 0, 0),

    puck_side=(1,),                 # 1 on the forehand, -1 on the backhand
    parked=(0,),                    # 1 leaves the puck at `puck` instead of on the blade
    puck=(-0.72, 0, 0.72),          # y above the ice
    caught=(0,),                    # 1 puts it into the free hand
)

ENDS = np.cumsum([len(value) for value in CONTROLS.values()])
PLACES = {name: slice(end - len(value), end) for (name, value), end in zip(CONTROLS.items(), ENDS)}


class Pose:
    def __init__(self, numbers):
        self.numbers = numbers

    def __getattr__(self, control):
        value = self.numbers[PLACES[control]]
        return value[0] if len(value) == 1 else value.copy()

    def but(self, **controls):
        numbers = self.numbers.copy()
        for name, value in controls.items():
            value = np.atleast_1d(value)
            numbers[PLACES[name]] = 0
            numbers[PLACES[name]][:len(value)] = value
        return Pose(numbers)

    def plus(self, **controls):
        return Pose(self.numbers + Pose(np.zeros_like(self.numbers)).but(**controls).numbers)

    def towards(self, other, share):
        return Pose(self.numbers + (other.numbers - self.numbers) * share)

    def turned(self, degrees):
        """The whole of him, about the vertical."""
        places = ('hips', 'left_foot', 'right_foot', 'left_knee', 'right_knee', 'fist', 'hand', 'fingers', 'palm', 'puck')
        yawing = ('pelvis', 'chest', 'head', 'left_skate', 'right_skate', 'stick')
        moved = self.but(**{name: about(Y, degrees) @ getattr(self, name) for name in places})
        return moved.plus(**{name: (0, degrees) for name in yawing})

    def mirrored(self):
        """Trunk and legs change sides. The arms stay, since everybody holds the stick the same way."""
        place, turn = np.array([-1, 1, 1]), np.array([1, -1, -1, -1])
        trunk = {name: getattr(self, name) * turn for name in ('pelvis', 'chest', 'head')}
        legs = {f'{side}_{part}': getattr(self, f'{other}_{part}') * signs
                for side, other in (('left', 'right'), ('right', 'left'))
                for part, signs in (('foot', place), ('knee', place), ('skate', turn[:3]))}
        return self.but(hips=self.hips * place, shrug=self.shrug[::-1], **trunk, **legs)


READY = Pose(np.concatenate(list(CONTROLS.values())).astype(float))
