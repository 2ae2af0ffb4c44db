"""Turns a pose's controls into the skeleton's bones."""
import numpy as np

import skeleton
import sockets
from skeleton import FOREARM, GRIP, PROP, PUCK, SIDES, UPPER_ARM, bone, on_side
from space import X, Y, Z, about, across, aligning, attitude, between, cross, length, mix, swing, two_bones, unit

REST_THIGH, REST_CALF = skeleton.KNEE - skeleton.HIP, skeleton.ANKLE - skeleton.KNEE
THIGH, CALF = length(REST_THIGH), length(REST_CALF)
ARM_REACH = UPPER_ARM + FOREARM + 0.07      # to the middle of a fist on a bent wrist
GLOVE_RADIUS, ELBOW_RADIUS, KNEE_RADIUS, PUCK_HEIGHT = 0.12, 0.13, 0.145, 0.013

# What of a skate can touch the ice, from the ankle: the steel's ends, and the boot's sides, toe and heel.
SKATE_OUTLINE = np.array([(0, -0.14, skeleton.SKATE_HEEL), (0, -0.14, skeleton.SKATE_TOE),
                          (0.1, 0, 0), (-0.1, 0, 0), (0, -0.02, 0.27), (0, 0, -0.12)])


class Character:
    """One pose, solved: `place` and `turn` of every bone in the character's space."""

    def __init__(self, pose, goalie):
        self.pose, self.goalie, self.stick = pose, goalie, skeleton.stick(goalie)
        rows = skeleton.bones(goalie)
        self.parent = {name: parent for name, parent, _ in rows}
        self.rest = {name: place for name, _, place in rows}
        self.place, self.turn = {skeleton.ROOT: np.zeros(3)}, {skeleton.ROOT: np.eye(3)}

        self._trunk()
        self._leg('L', pose.left_foot, pose.left_skate, pose.left_knee)
        self._leg('R', pose.right_foot, pose.right_skate, pose.right_knee)
        self._arms()

    def local(self, name):
        """A bone's translation and rotation under its parent."""
        parent = self.parent[name]
        return self.turn[parent].T @ (self.place[name] - self.place[parent]), self.turn[parent].T @ self.turn[name]

    def wielded(self, socket):
        """The translation and rotation under the chest of a carried thing, on its way from his back to his fist.

        A visor hangs under the head instead, and shuts.
        """
        if isinstance(socket, sockets.Visor):
            return socket.position - self.rest[bone('Head')], about(X, socket.travel * self.pose.wield)
        chest, share = bone('Spine2'), self.pose.wield
        in_fist = self.turn[chest].T @ (self._palm(self.stick.hand) - self.place[chest])
        pointing = self.turn[chest].T @ self.turn[PROP] @ socket.axes
        return mix(socket.position - self.rest[chest], in_fist, share), between(np.eye(3), pointing, share)

    def _joint(self, name):
        name, parent = bone(name), self.parent[bone(name)]
        return self.place[parent] + self.turn[parent] @ (self.rest[name] - self.rest[parent])

    def _set(self, name, turn):
        self.place[bone(name)], self.turn[bone(name)] = self._joint(name), turn

    def _trunk(self):
        pose = self.pose
        self.place[bone('Pelvis')], self.turn[bone('Pelvis')] = pose.hips, attitude(*pose.pelvis)
        for name, share in (('Spine', 0.35), ('Spine1', 0.7), ('Spine2', 1)):
            self._set(name, attitude(*mix(pose.pelvis, pose.chest, share)))
        self._set('Neck', attitude(*mix(pose.chest, pose.head, 0.6)))
        self._set('Head', attitude(*pose.head))

    def _leg(self, side, foot, skate, knee_pull):
        hip = self._joint(f'{side} Thigh')
        pitch, yaw, lean = skate
        hinge = about(Y, yaw) @ X
        lean += 0.8 * np.degrees(np.arctan2((hip - foot) @ hinge, max(hip[1] - foot[1], 0.5)))
        boot = attitude(pitch, yaw, lean)
        ankle = foot + boot @ Y * skeleton.ANKLE[1]
        ankle[1] = max(foot[1], 0) - (SKATE_OUTLINE @ boot[1]).min()

        # A foot that is too far away comes nearer along the ice; it doesn't leave it.
        level = (ankle - hip) * (1, 0, 1)
        room = np.sqrt(max(((THIGH + CALF) * 0.99) ** 2 - (ankle - hip)[1] ** 2, 0))
        ankle -= unit(level) * max(length(level) - room, 0)

        pole = unit(cross(ankle - hip, hinge)) + knee_pull
        knee, ankle, hinge = two_bones(hip, ankle, THIGH, CALF, pole, KNEE_RADIUS)
        for name, rest, limb in (('Thigh', REST_THIGH, knee - hip), ('Calf', REST_CALF, ankle - knee)):
            front = mix(cross(unit(limb), hinge), Z, self.pose.square)
            self._set(f'{side} {name}', aligning(rest, Z, limb, front))
        self._set(f'{side} Foot', boot)

    def _arms(self):
        pose, owner = self.pose, self.stick.hand
        other = 'R' if owner == 'L' else 'L'
        fist, hand = (np.maximum(place + pose.hips * (1, 0, 1), (-9, GLOVE_RADIUS, -9)) for place in (pose.fist, pose.hand))

        # The stick gives way until both hands reach it; the lower one first slides up the shaft.
        grip = pose.grip
        for _ in range(8):
            fist = fist + self._shortfall(owner, fist)
            shaft = self._stick_turn(fist)
            lower = fist + shaft @ Z * grip
            shortfall = self._shortfall(other, lower) * pose.hold
            grip = max(grip - length(shortfall), min(pose.grip, skeleton.LOWER_GRIP_NEAREST + 0.04))
            fist = fist + shortfall * 0.5

        self._arm(owner, fist, 1, self._stick_turn(fist))
        fist = self._palm(owner)
        shaft = self._stick_turn(fist)
        self.place[PROP], self.turn[PROP] = fist - shaft @ Z * pose.choke, shaft
        self._arm(other, mix(hand, fist + shaft @ Z * grip, pose.hold), pose.hold, shaft)

        middle = (self.stick.heel + self.stick.toe) / 2
        on_blade = self.place[PROP] + shaft @ middle + about(Y, pose.stick[1]) @ X * self.stick.puck[0] * pose.puck_side
        on_ice = mix(on_blade * (1, 0, 1), pose.puck, pose.parked) + Y * PUCK_HEIGHT
        self.place[PUCK], self.turn[PUCK] = mix(on_ice, self._palm(other), pose.caught), np.eye(3)

    def _stick_turn(self, fist):
        pitch, yaw, roll = self.pose.stick
        rolled, edge = about(Z, roll), np.array([self.stick.heel, self.stick.toe])
        outline = (np.vstack([edge, edge + self.stick.blade_up * self.stick.blade_height]) - Z * self.pose.choke) @ rolled.T
        _, y, z = outline.T
        touching = np.degrees(np.arctan2(y, z) + np.arcsin(np.minimum((fist[1] - 0.004) / np.hypot(y, z), 1))).min()
        return about(Y, yaw) @ about(X, mix(min(pitch, touching), touching, self.pose.grounded)) @ rolled

    def _shoulder(self, side, target):
        """The collar bone follows the hand forward and up."""
        sign, chest = SIDES[side], self.turn[bone('Spine2')]
        _, up, ahead = chest.T @ (target - self.place[bone('Spine2')])
        raised = np.clip(up * 34, 0, 24) + self.pose.shrug[int(side == 'R')]
        self._set(f'{side} Clavicle', chest @ attitude(0, -sign * np.clip(ahead * 34, -14, 20), -sign * raised))
        return self._joint(f'{side} UpperArm')

    def _shortfall(self, side, target):
        way = self._shoulder(side, target) - target
        return unit(way) * max(length(way) - ARM_REACH, 0)

    def _palm(self, side):
        hand = bone(f'{side} Hand')
        return self.place[hand] + self.turn[hand] @ on_side(GRIP, side)

    def _arm(self, side, target, holding, shaft):
        shoulder, chest, rest = self._shoulder(side, target), self.turn[bone('Spine2')], on_side(skeleton.ARM, side)

        # The elbow points out and down, and is carried along as the arm swings away from ahead.
        carried = swing(on_side((0.3, -0.55, 0.8), side), chest.T @ (target - shoulder))
        pole = chest @ carried @ on_side((0.75, -0.45, -0.55), side) + on_side(self.pose.elbows, side)
        wrist, rest_hinge = target - unit(target - shoulder) * 0.1, cross(-Z, rest)
        for _ in range(5):
            elbow, wrist, hinge = two_bones(shoulder, wrist, UPPER_ARM, FOREARM, pole, ELBOW_RADIUS)
            forearm = aligning(rest, rest_hinge, wrist - elbow, hinge)
            hand = self._free_hand(side, forearm) if holding < 1 else None
            if holding > 0:
                gripping = self._gripping_hand(side, unit(target - elbow), shaft)
                hand = gripping if hand is None else between(hand, gripping, holding)
            wrist = target - hand @ on_side(GRIP, side)
        self._set(f'{side} UpperArm', aligning(rest, rest_hinge, elbow - shoulder, hinge))
        self._set(f'{side} Forearm', forearm)
        self._set(f'{side} Hand', hand)

    def _free_hand(self, side, forearm):
        rest, back = on_side(skeleton.ARM, side), on_side(skeleton.BACK_OF_HAND, side)
        hand = swing(forearm @ rest, forearm @ rest + self.pose.fingers) @ forearm
        return aligning(rest, back, hand @ rest, hand @ back - self.pose.palm)

    def _gripping_hand(self, side, forearm, shaft):
        """Thumb towards the blade and knuckles in line with the forearm; the shaft may lie aslant to spare the wrist."""
        habit = (0.3, -1.5, 0) if self.goalie else on_side((-0.45, -0.3, 0), side)
        fingers = across(forearm + shaft @ habit, shaft @ Z)
        return swing(fingers, forearm, 0.5, 32) @ aligning(skeleton.THUMB, on_side(skeleton.ARM, side), shaft @ Z, fingers)
