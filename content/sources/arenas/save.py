"""Writes an arena's file: plain glTF with short numbers, so that six arenas stay small.

Places are 16-bit parts of the arena's reach, which is the scale of each node; normals take a byte an axis. The extension
KHR_mesh_quantization allows that.
"""
import numpy as np
from mathutils import Matrix
from artkit import gltf

REACH = 400.0                     # metres from the middle to the farthest hill; the steps for the arena itself are finer
NEAR = 50.0
HERE = Matrix()
TURN = Matrix.Rotation(np.pi, 4, "Z")     # the game turns what it reads: this keeps north in the north


class ArenaFile(gltf.File):
    def __init__(self, name):
        super().__init__(name)
        self.json["extensionsUsed"] = self.json["extensionsRequired"] = ["KHR_mesh_quantization"]

    def place(self, name, matrix, parent=None, mesh=None):
        """An object at a place of the building site."""
        self.node(name, TURN @ matrix @ TURN.inverted(), parent, mesh)

    def add(self, name, surfaces, pivot=HERE, parent=None):
        """A visible object that turns and moves with its pivot. surfaces = lean.Surfaces"""
        back = np.array(pivot.inverted())
        place = np.array(surfaces.place) @ back[:3, :3].T + back[:3, 3]
        reach = NEAR if abs(place).max() <= NEAR else REACH
        place = gltf.turned(place * (-1, -1, 1)) / reach
        normal = gltf.turned(np.array(surfaces.normal) @ back[:3, :3].T * (-1, -1, 1))
        light, uv, owner = np.array(surfaces.light) ** 2, np.array(surfaces.uv) * (1, -1) + (0, 1), np.array(surfaces.owner)
        triangles, material = np.array(surfaces.triangles), np.array(surfaces.material)
        primitives = []
        for m in sorted(set(surfaces.material)):
            used = triangles[material == m]
            wedges, number = np.unique(used, return_inverse=True)
            points = owner[wedges]
            painted = uv[wedges]
            within = painted.min() >= 0 and painted.max() <= 1           # a picture that repeats needs more than parts of it
            attributes = dict(POSITION=self.numbers(place[points], gltf.SHORT), NORMAL=self.numbers(normal[wedges], gltf.SIGNED),
                              TEXCOORD_0=self._accessor(painted, gltf.WORD if within else gltf.FLOAT, gltf.VERTICES, whole=within),
                              COLOR_0=self.numbers(light[points], gltf.BYTE))
            form = gltf.WORD if len(wedges) < 65536 else gltf.LONG
            primitives.append(dict(attributes=attributes, indices=self._accessor(number.reshape(-1, 1), form, gltf.INDICES),
                                   material=self._material(surfaces.names[m])))
        self.json["meshes"].append(dict(name=name, primitives=primitives))
        self.place(name, pivot @ Matrix.Scale(reach, 4), parent, len(self.json["meshes"]) - 1)

    def numbers(self, values, form):
        """Fractions -1..1 with three numbers a vertex; each row begins at a multiple of four bytes."""
        accessor = self._accessor(np.concatenate([values, np.zeros((len(values), 1))], 1), form, gltf.VERTICES, whole=True)
        row = self.json["accessors"][accessor]
        row["type"] = "VEC3"
        if form == gltf.SHORT:
            row.update({k: (f(values, 0) * 32767).round().tolist() for k, f in (("min", np.min), ("max", np.max))})
        self.json["bufferViews"][row["bufferView"]]["byteStride"] = 8 if form == gltf.SHORT else 4
        return accessor
