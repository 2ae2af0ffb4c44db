"""Puts a club player together: a look in a hockey helmet or a goalie's mask."""
from body import clothes, gear, hair, head, silhouette
from textures import faces


class ClubPlayer:
    budgets = 9000, 2400
    bones = ()

    def __init__(self, look):
        self.look = look

    def parts(self, detail):
        look, build = self.look, self.look.build
        pieces = {'Skin': head.skin(look, detail) + hair.grown(look, detail),
                  'Kit': clothes.kit(build, detail) + head.helmet(look, detail),
                  'Pad': gear.pads(build, detail) + (head.cage(look, detail) if build.goalie else []),
                  'Stick': gear.stick(build, detail)}
        if look.visor:
            pieces['Visor'] = head.visor(look, detail)
        return pieces

    def silhouette(self):
        return silhouette.of(self.look.build)

    def pictures(self):
        return {'': faces.paint(self.look)}
