"""Writes small glTF files: objects with meshes, sockets, a skin, clips.

Everything comes in Blender's axes (+Z up, -Y forward) and leaves in glTF's (+Y up, +Z forward). The core format's short forms
(8 and 16 bit numbers) keep a weapon with all its clips near 150 kB.
"""
import json
import os
import struct
import numpy as np
from mathutils import Matrix

TURN = Matrix(((1, 0, 0, 0), (0, 0, 1, 0), (0, -1, 0, 0), (0, 0, 0, 1)))         # Blender's axes to glTF's
SIGNED, BYTE, SHORT, WORD, LONG, FLOAT = 5120, 5121, 5122, 5123, 5125, 5126
WIDTH = {1: "SCALAR", 2: "VEC2", 3: "VEC3", 4: "VEC4", 16: "MAT4"}
VERTICES, INDICES = 34962, 34963
FINE = dict(POSITION=50000, NORMAL=100)                 # corners that agree this closely are one vertex


def turned(vectors):
    return np.stack([vectors[:, 0], vectors[:, 2], -vectors[:, 1]], 1)


def pose(matrix):
    """Place, rotation (x, y, z, w) and scale of a matrix in Blender's axes."""
    at, turn, scale = (TURN @ matrix @ TURN.inverted()).decompose()
    return np.array(at), np.array((turn.x, turn.y, turn.z, turn.w)), np.array(scale)


def surfaces(ob, shift=Matrix(), light=None, bones=None):
    """A Blender object's mesh as [(material, {attribute: array}, indices)].

    shift: moves it first; light: a grey per vertex; bones: names in the order of the skin's joints.
    """
    me = ob.data
    me.calc_normals_split()
    me.calc_loop_triangles()
    n = len(me.loops)
    vertex, normal, uv = np.empty(n, np.int32), np.empty(n * 3, np.float32), np.empty(n * 2, np.float32)
    me.loops.foreach_get("vertex_index", vertex)
    me.loops.foreach_get("normal", normal)
    me.uv_layers[0].data.foreach_get("uv", uv)
    place = np.array([shift @ v.co for v in me.vertices])
    grey = np.ones(len(place)) if light is None else np.asarray(light)
    parts = dict(POSITION=turned(place.round(5))[vertex], NORMAL=turned(normal.reshape(-1, 3) @ np.array(shift.to_3x3()).T),
                 TEXCOORD_0=uv.reshape(-1, 2) * (1, -1) + (0, 1),
                 COLOR_0=np.concatenate([np.repeat(grey[:, None], 3, 1), np.ones((len(grey), 1))], 1)[vertex])
    if bones:
        held = np.zeros((len(place), 8))
        for v in me.vertices:
            groups = sorted(((-g.weight, g.group) for g in v.groups if g.weight > 0.01))[:4]
            total = sum(w for w, _ in groups)
            for i, (w, g) in enumerate(groups):
                held[v.index, i], held[v.index, 4 + i] = bones.index(ob.vertex_groups[g].name), w / total
        parts.update(JOINTS_0=held[vertex, :4], WEIGHTS_0=held[vertex, 4:])
    corners = np.array([t.loops for t in me.loop_triangles])
    material = np.array([t.material_index for t in me.loop_triangles])
    out = []
    for m in sorted(set(material)):
        used = corners[material == m]
        rows = np.concatenate([(a[used.ravel()] * FINE.get(k, 1000)).round() for k, a in parts.items()], 1).astype(np.int32)
        _, first, number = np.unique(rows, axis=0, return_index=True, return_inverse=True)
        order = np.argsort(first)                        # vertices stay in the order of their first use
        rank = np.empty_like(order)
        rank[order] = np.arange(len(order))
        keep = used.ravel()[first[order]]
        out.append((me.materials[m].name, {k: a[keep] for k, a in parts.items()}, rank[number.ravel()]))
    return out


class File:
    """One file; nodes are addressed by name."""

    def __init__(self, name, extras=None):
        self.names, self.world, self.blob = [name], [Matrix()], bytearray()
        self.json = dict(asset=dict(version="2.0"), scene=0, scenes=[dict(nodes=[0])], nodes=[dict(name=name)], meshes=[], materials=[],
                         accessors=[], bufferViews=[], animations=[], skins=[])
        self.moves, self.known = bytearray(), {}            # what clips hold: one view, equal tracks stored once
        if extras:
            self.json["nodes"][0]["extras"] = extras

    def node(self, name, matrix=Matrix(), parent=None, mesh=None):
        """matrix: its pose in the file's space."""
        up = self.names.index(parent) if parent else 0
        at, turn, scale = pose(self.world[up].inverted() @ matrix)
        node = dict(name=name)
        if abs(at).max() > 1e-6:
            node["translation"] = at.round(6).tolist()
        if abs(turn[:3]).max() > 1e-6:
            node["rotation"] = turn.round(6).tolist()
        if abs(scale - 1).max() > 1e-4:
            node["scale"] = scale.round(5).tolist()
        if mesh is not None:
            node["mesh"] = mesh
        self.json["nodes"].append(node)
        self.json["nodes"][up].setdefault("children", []).append(len(self.names))
        self.names.append(name)
        self.world.append(matrix.copy())

    def mesh(self, name, parts):
        """parts from surfaces()."""
        forms = dict(POSITION=FLOAT, NORMAL=FLOAT, TEXCOORD_0=WORD, COLOR_0=BYTE, JOINTS_0=BYTE, WEIGHTS_0=BYTE)
        primitives = []
        for material, attributes, indices in parts:
            made = {k: self._accessor(a, forms[k], VERTICES, k not in ("POSITION", "NORMAL", "JOINTS_0"), k == "POSITION") for k, a in attributes.items()}
            primitives.append(dict(attributes=made, indices=self._accessor(indices[:, None], WORD, INDICES), material=self._material(material)))
        self.json["meshes"].append(dict(name=name, primitives=primitives))
        return len(self.json["meshes"]) - 1

    def skin(self, node, bones):
        """Binds the mesh of a node to bones that stand in their rest pose."""
        back = np.array([np.array(TURN @ self.world[self.names.index(b)].inverted() @ TURN.inverted()).T.ravel() for b in bones])
        self.json["nodes"][self.names.index(node)]["skin"] = len(self.json["skins"])
        self.json["skins"].append(dict(joints=[self.names.index(b) for b in bones], inverseBindMatrices=self._accessor(back, FLOAT)))

    def clip(self, name, times, tracks, turning=()):
        """tracks: {node: [local matrix at each time]}; those in turning keep their places, whatever these are in another file.

        What the node's rest pose says in all clips is left out by the caller."""
        samplers, channels = [], []
        for node, values in tracks.items():
            poses = [pose(m) for m in values]
            for path, column, slack in (("translation", 0, 2e-5), ("rotation", 1, 2e-4), ("scale", 2, 1e-3)):
                data = np.array([p[column] for p in poses])
                if path == "rotation":
                    for i in range(1, len(data)):
                        if data[i] @ data[i - 1] < 0:
                            data[i] *= -1
                if path == "scale" and abs(data - 1).max() < slack or path == "translation" and node in turning:
                    continue
                moves = np.ptp(data, 0).max() > slack
                key, data = (times, data) if moves else (times[:1], data[:1])
                samplers.append(dict(input=self._key(key), output=self._track(data, path == "rotation")))
                channels.append(dict(sampler=len(samplers) - 1, target=dict(node=self.names.index(node), path=path)))
        self.json["animations"].append(dict(name=name, samplers=samplers, channels=channels))

    def save(self, path):
        if self.moves:
            view = self._view(bytes(self.moves))
            for i in self.known.values():
                self.json["accessors"][i]["bufferView"] = view
        self.json["buffers"] = [dict(byteLength=len(self.blob))]
        text = json.dumps({k: v for k, v in self.json.items() if v or v == 0}, separators=(",", ":")).encode()
        text += b" " * (-len(text) % 4)
        data = bytes(self.blob) + b"\0" * (-len(self.blob) % 4)
        part = "%s.%d" % (path, os.getpid())
        with open(part, "wb") as f:
            f.write(struct.pack("<4sIIII", b"glTF", 2, 28 + len(text) + len(data), len(text), 0x4E4F534A) + text)
            f.write(struct.pack("<II", len(data), 0x004E4942) + data)
        os.replace(part, path)

    # ----- numbers -----

    def _material(self, name):
        known = [m["name"] for m in self.json["materials"]]
        if name not in known:
            self.json["materials"].append(dict(name=name, pbrMetallicRoughness=dict(metallicFactor=0)))
            known.append(name)
        return known.index(name)

    def _view(self, data, target=None):
        self.blob += b"\0" * (-len(self.blob) % 4)
        view = dict(buffer=0, byteOffset=len(self.blob), byteLength=len(data))
        if target:
            view["target"] = target
        self.blob += data
        self.json["bufferViews"].append(view)
        return len(self.json["bufferViews"]) - 1

    def _accessor(self, values, form, target=None, whole=False, bounds=False):
        """whole: fractions 0..1 (-1..1 for SHORT) of the form's range."""
        data = _numbers(values, form, whole)
        accessor = dict(bufferView=self._view(data.tobytes(), target), componentType=form, count=len(data), type=WIDTH[data.shape[1]])
        if whole:
            accessor["normalized"] = True
        if bounds:
            accessor.update(min=data.min(0).tolist(), max=data.max(0).tolist())
        self.json["accessors"].append(accessor)
        return len(self.json["accessors"]) - 1

    def _track(self, values, short):
        return self._shared(_numbers(values, SHORT if short else FLOAT, short), SHORT if short else FLOAT, short)

    def _key(self, times):
        data = _numbers(np.asarray(times)[:, None], FLOAT, False)
        return self._shared(data, FLOAT, False, dict(min=data.min(0).tolist(), max=data.max(0).tolist()))

    def _shared(self, data, form, whole, more=()):
        key = (form, data.shape, data.tobytes())
        if key not in self.known:
            accessor = dict(bufferView=0, byteOffset=len(self.moves), componentType=form, count=len(data), type=WIDTH[data.shape[1]], **dict(more))
            if whole:
                accessor["normalized"] = True
            self.moves += data.tobytes() + b"\0" * (-data.nbytes % 4)
            self.json["accessors"].append(accessor)
            self.known[key] = len(self.json["accessors"]) - 1
        return self.known[key]


def _numbers(values, form, whole):
    kind = {SIGNED: np.int8, BYTE: np.uint8, SHORT: np.int16, WORD: np.uint16, LONG: np.uint32, FLOAT: np.float32}[form]
    values = np.asarray(values, np.float64)
    if whole:
        values = (np.clip(values, -1, 1) * np.iinfo(kind).max).round()
    return np.ascontiguousarray(values.astype(kind))
