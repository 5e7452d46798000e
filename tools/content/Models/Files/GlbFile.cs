/*
 * Turns a tree of nodes, their shapes and motions into the bytes of a binary glTF file. Write
 * makes a fresh instance, adds all nodes, then the motions, which look their targets up by name,
 * and lets Pack join the JSON and the binary data. Node calls itself for children and uses Mesh
 * and Skin for shapes. Everything numeric passes through Accessor, which appends to the shared
 * _data and returns an index, so the lists may only grow until Pack runs.
 */
using System.Text.Json.Nodes;

namespace ContentBuilder.Models.Files;

/// <summary>
/// Writes a glTF file in one piece. All that goes in is in metres and in the engine's left-handed space; the file holds the game's units and
/// right-handed space, so x is mirrored here and again by the loader.
/// </summary>
public sealed class GlbFile
{
    private const int Float = 5126, UShort = 5123, UInt = 5125, UByte = 5121;

    private readonly List<byte> _data = [];
    /// <summary>
    /// The JSON refers to entries by their position in these arrays, so nothing may be removed or
    /// reordered once added.
    /// </summary>
    private readonly JsonArray _views = [], _accessors = [], _meshes = [], _nodes = [], _materials = [], _skins = [], _animations = [];
    private readonly Dictionary<string, int> _materialIndex = [];
    private readonly Dictionary<string, int> _nodeIndex = [];
    /// <summary>
    /// For each node name, the matrix from model space into that node at rest, which Skin writes as
    /// the inverse bind matrix.
    /// </summary>
    private readonly Dictionary<string, Matrix4x4> _toBone = [];
    private readonly JsonArray _roots = [];

    /// <param name="roots">Bones come before the shapes that hang on them.</param>
    public static byte[] Write(IEnumerable<ModelNode> roots, IEnumerable<Motion>? motions = null)
    {
        var file = new GlbFile();
        foreach (ModelNode root in roots)
        {
            file._roots.Add(file.Node(root, Matrix4x4.Identity));
        }
        foreach (Motion motion in motions ?? [])
        {
            file.Animation(motion);
        }
        return file.Pack();
    }

    private int Node(ModelNode node, Matrix4x4 parent)
    {
        // Vectors are rows here, so the node's rotation applies first, then its shift, then the
        // parent. Mirroring and units must match the translation and rotation written below, or
        // skinned shapes would be distorted at rest.
        Matrix4x4 here = Matrix4x4.CreateFromQuaternion(Mirror(node.Rotation)) * Matrix4x4.CreateTranslation(Mirror(node.Position) * Units.PerMetre) * parent;
        Matrix4x4.Invert(here, out Matrix4x4 toNode);
        _toBone[node.Name] = toNode;
        // The spread runs the recursion at once, so children enter _nodes before their parent. The
        // index of a bone is therefore known only when its whole subtree is done, and a shape that
        // hangs on it has to come after that.
        var children = new JsonArray([.. node.Children.Select(c => JsonValue.Create(Node(c, here)))]);
        var json = new JsonObject { ["name"] = node.Name };
        if (node.Position != Vector3.Zero)
        {
            json["translation"] = Numbers(Mirror(node.Position) * Units.PerMetre);
        }
        if (node.Rotation != Quaternion.Identity)
        {
            Quaternion r = Mirror(node.Rotation);
            json["rotation"] = new JsonArray(r.X, r.Y, r.Z, r.W);
        }
        if (node.Shape is { Count: > 0 } shape)
        {
            // Bones of the near and the far shape are gathered into one list, so that a single
            // skin serves both meshes. The order of this list is what the joint numbers in Mesh
            // refer to.
            string[] joints = [.. (node.Far is null ? shape : shape + node.Far).SelectMany(static f => f.Bones ?? [])
                .SelectMany(static b => b).Select(static b => b.Bone).Distinct()];
            json["mesh"] = Mesh(node.Name, shape, joints);
            if (joints.Length > 0)
            {
                json["skin"] = Skin(joints);
            }
            if (node.Far is not null)
            {
                // The far shape becomes a root of its own and gets neither the position nor the
                // rotation of its node. Its skin is the last one added, since Skin ran just above
                // for the same joints.
                string name = node.Name + "_far"; // by which the loader finds it
                _nodes.Add(new JsonObject { ["name"] = name, ["mesh"] = Mesh(name, node.Far, joints) });
                if (joints.Length > 0)
                {
                    _nodes[^1]!["skin"] = _skins.Count - 1;
                }
                _roots.Add(_nodes.Count - 1);
            }
        }
        if (children.Count > 0)
        {
            json["children"] = children;
        }
        _nodes.Add(json);
        return _nodeIndex[node.Name] = _nodes.Count - 1;
    }

    private int Mesh(string name, Shape shape, string[] joints)
    {
        var parts = new JsonArray();
        foreach (IGrouping<string, Face> part in shape.GroupBy(static f => f.Material ?? Materials.NameOf(f.Finish)))
        {
            var corners = new Corners(part);
            if (corners.Triangles.Count == 0)
            {
                // Corners drops faces whose normal is zero, so a part can end up with nothing to
                // draw, and glTF allows no accessor with a count of 0.
                continue;
            }
            Vector3[] positions = corners.Each(static (f, i) => Mirror(f.Corners[i]) * Units.PerMetre);
            var attributes = new JsonObject
            {
                ["POSITION"] = Accessor(Float, "VEC3", positions.Length, Bytes(positions), 34962,
                    positions.Aggregate(Vector3.Min), positions.Aggregate(Vector3.Max)),
                ["NORMAL"] = Accessor(Float, "VEC3", positions.Length, Bytes(corners.Each(static (f, _) => Mirror(f.Normal))), 34962),
                ["COLOR_0"] = Accessor(UByte, "VEC4", positions.Length, Bytes(corners.Each(static (f, _) => Colour(f))), 34962, normalised: true),
            };
            // glTF numbers texture coordinate sets without gaps, so the second set forces the
            // first to be written too. Corners without coordinates get (0, 1), which is what Flip
            // makes of null.
            bool picture = part.Any(static f => f.Uv is not null), extra = part.Any(static f => f.Uv2 is not null);
            if (picture || extra)
            {
                attributes["TEXCOORD_0"] = Accessor(Float, "VEC2", positions.Length, Bytes(corners.Each(static (f, i) => Flip(f.Uv?[i]))), 34962);
            }
            if (extra)
            {
                attributes["TEXCOORD_1"] = Accessor(Float, "VEC2", positions.Length, Bytes(corners.Each(static (f, i) => Flip(f.Uv2?[i]))), 34962);
            }
            if (joints.Length > 0)
            {
                // Four joint numbers are packed into one int, the first in the lowest byte: joints
                // 1 and 2 give the bytes 1, 2, 0, 0. This limits a skin to 256 joints, and bones
                // after a corner's fourth are left out.
                attributes["JOINTS_0"] = Accessor(UByte, "VEC4", positions.Length, Bytes(corners.Each((f, i) =>
                    Joint(f, i, 0) | Joint(f, i, 1) << 8 | Joint(f, i, 2) << 16 | Joint(f, i, 3) << 24)), 34962);
                attributes["WEIGHTS_0"] = Accessor(Float, "VEC4", positions.Length, Bytes(corners.Each(static (f, i) =>
                    new Vector4(Weight(f, i, 0), Weight(f, i, 1), Weight(f, i, 2), Weight(f, i, 3)))), 34962);
            }
            // x is mirrored, so the corners change places.
            int[] triangles = [.. corners.Triangles];
            for (int i = 0; i < triangles.Length; i += 3)
            {
                (triangles[i], triangles[i + 1]) = (triangles[i + 1], triangles[i]);
            }
            // Short indices serve up to 65535 corners, whose highest index is 65534; glTF reserves
            // the value 65535 itself.
            int indices = positions.Length > ushort.MaxValue
                ? Accessor(UInt, "SCALAR", triangles.Length, Bytes(triangles), 34963)
                : Accessor(UShort, "SCALAR", triangles.Length, Bytes(Array.ConvertAll(triangles, static t => (ushort)t)), 34963);
            parts.Add(new JsonObject { ["attributes"] = attributes, ["indices"] = indices, ["material"] = Material(part.Key) });
        }
        _meshes.Add(new JsonObject { ["name"] = name, ["primitives"] = parts });
        return _meshes.Count - 1;

        // An unused place gives joint 0, which does no harm because Weight returns 0 for the same
        // place. IndexOf finds every bone, as Node collected the list from these very faces.
        int Joint(Face face, int corner, int i) => face.Bones?[corner] is { } bones && i < bones.Length ? Array.IndexOf(joints, bones[i].Bone) : 0;
    }

    private static float Weight(Face face, int corner, int i) => face.Bones?[corner] is { } bones && i < bones.Length ? bones[i].Weight : 0;

    private int Material(string name)
    {
        if (!_materialIndex.TryGetValue(name, out int index))
        {
            _materialIndex[name] = index = _materials.Count;
            _materials.Add(new JsonObject { ["name"] = name });
        }
        return index;
    }

    private int Skin(string[] joints)
    {
        if (Array.Find(joints, j => !_toBone.ContainsKey(j)) is { } missing)
        {
            throw new ContentException($"A shape hangs on the bone \"{missing}\", which does not come before it.");
        }
        _skins.Add(new JsonObject
        {
            ["joints"] = new JsonArray([.. joints.Select(j => JsonValue.Create(_nodeIndex[j]))]),
            ["inverseBindMatrices"] = Accessor(Float, "MAT4", joints.Length, Bytes([.. joints.SelectMany(j => Values(_toBone[j]))]), null),
        });
        return _skins.Count - 1;

        // Rows of a row-vector matrix, written in turn, are the columns that glTF expects. The
        // constants 0, 0, 0, 1 replace computed values because glTF wants them exact, and
        // inverting may leave rounding errors.
        static float[] Values(Matrix4x4 m) => [m.M11, m.M12, m.M13, 0, m.M21, m.M22, m.M23, 0, m.M31, m.M32, m.M33, 0, m.M41, m.M42, m.M43, 1];
    }

    private void Animation(Motion motion)
    {
        // Frame 15 at 30 frames a second lies at 0.5 s. A motion needs at least one frame, since
        // the first and last times are read below, and each track needs one value per frame, as
        // all channels share these times.
        float[] times = [.. Enumerable.Range(0, motion.Frames).Select(i => i / motion.FrameRate)];
        int input = Accessor(Float, "SCALAR", times.Length, Bytes(times), null, times[0], times[^1]);
        JsonArray channels = [], samplers = [];
        foreach ((string node, MotionTrack track) in motion.Tracks)
        {
            if (!_nodeIndex.TryGetValue(node, out int target))
            {
                throw new ContentException($"The motion \"{motion.Name}\" moves \"{node}\", which the model lacks.");
            }
            if (track.Rotations is { } rotations)
            {
                Channel("rotation", "VEC4", Bytes([.. rotations.Select(Mirror)]));
            }
            if (track.Positions is { } positions)
            {
                Channel("translation", "VEC3", Bytes([.. positions.Select(static p => Mirror(p) * Units.PerMetre)]));
            }
            if (track.Scales is { } scales)
            {
                Channel("scale", "VEC3", Bytes(scales));
            }

            void Channel(string path, string type, byte[] values)
            {
                channels.Add(new JsonObject { ["sampler"] = samplers.Count, ["target"] = new JsonObject { ["node"] = target, ["path"] = path } });
                samplers.Add(new JsonObject { ["input"] = input, ["output"] = Accessor(Float, type, times.Length, values, null) });
            }
        }
        _animations.Add(new JsonObject { ["name"] = motion.Name, ["channels"] = channels, ["samplers"] = samplers });
    }

    private int Accessor(int kind, string type, int count, byte[] bytes, int? target, object? min = null, object? max = null, bool normalised = false)
    {
        // Padding goes in before the offset is read, so byteOffset points at the first real byte
        // and the gap belongs to no view.
        _data.AddRange(Padding(_data.Count, 0));
        var view = new JsonObject { ["buffer"] = 0, ["byteOffset"] = _data.Count, ["byteLength"] = bytes.Length };
        if (target is { } use)
        {
            view["target"] = use;
        }
        _data.AddRange(bytes);
        _views.Add(view);
        var accessor = new JsonObject { ["bufferView"] = _views.Count - 1, ["componentType"] = kind, ["count"] = count, ["type"] = type };
        if (normalised)
        {
            accessor["normalized"] = true;
        }
        if (min is not null && max is not null)
        {
            accessor["min"] = Numbers(min);
            accessor["max"] = Numbers(max);
        }
        _accessors.Add(accessor);
        return _accessors.Count - 1;
    }

    private byte[] Pack()
    {
        var json = new JsonObject
        {
            ["asset"] = new JsonObject { ["version"] = "2.0" },
            ["scene"] = 0,
            ["scenes"] = new JsonArray(new JsonObject { ["nodes"] = _roots }),
            ["nodes"] = _nodes,
        };
        foreach ((string name, JsonArray list) in ((string, JsonArray)[])[("meshes", _meshes), ("materials", _materials), ("skins", _skins),
            ("animations", _animations), ("accessors", _accessors), ("bufferViews", _views)])
        {
            // glTF forbids empty arrays at the top level, so a model without motions or skins
            // leaves out the key.
            if (list.Count > 0)
            {
                json[name] = list;
            }
        }
        if (_data.Count > 0)
        {
            // The length is taken before the final padding, so the chunk may be up to three bytes
            // longer than the buffer, which glTF permits.
            json["buffers"] = new JsonArray(new JsonObject { ["byteLength"] = _data.Count });
        }
        byte[] text = System.Text.Encoding.UTF8.GetBytes(json.ToJsonString());
        text = [.. text, .. Padding(text.Length, (byte)' ')];
        _data.AddRange(Padding(_data.Count, 0));
        // The third number is the size of the whole file: 20 bytes for these five ints, the text,
        // and 8 more before the data. A text of 100 and data of 40 bytes make 168.
        int[] head = [0x46546C67, 2, 20 + text.Length + (_data.Count > 0 ? 8 + _data.Count : 0), text.Length, 0x4E4F534A];
        return _data.Count == 0 ? [.. Bytes(head), .. text] : [.. Bytes(head), .. text, .. Bytes([_data.Count, 0x004E4942]), .. _data];
    }

    /// <summary>Chunks and accessors start at multiples of four.</summary>
    private static IEnumerable<byte> Padding(int length, byte with) => Enumerable.Repeat(with, (4 - length % 4) % 4);

    /// <summary>
    /// Copies the values as they lie in memory, so the output is right only on a little-endian
    /// machine and for structs without gaps.
    /// </summary>
    private static byte[] Bytes<T>(T[] values) where T : struct => System.Runtime.InteropServices.MemoryMarshal.AsBytes(values.AsSpan()).ToArray();
    private static Vector2 Flip(Vector2? uv) => new(uv?.X ?? 0, 1 - (uv?.Y ?? 0));

    /// <summary>Red in the lowest byte; alpha tells how much of the sun comes through.</summary>
    private static uint Colour(Face face)
    {
        // Shares outside 0 to 1 are clamped, and adding 0.5 rounds to the nearest step: 0.5
        // becomes 128.
        return Byte(face.Colour.X) | Byte(face.Colour.Y) << 8 | Byte(face.Colour.Z) << 16 | Byte(face.Sun) << 24;
        static uint Byte(float share) => (uint)(Math.Clamp(share, 0, 1) * 255 + 0.5f);
    }

    private static Vector3 Mirror(Vector3 v) => new(-v.X, v.Y, v.Z);
    /// <summary>
    /// Mirroring x keeps turns about the x axis and reverses those about y and z, so 90 degrees
    /// about y become -90.
    /// </summary>
    private static Quaternion Mirror(Quaternion q) => new(q.X, -q.Y, -q.Z, q.W);
    private static JsonArray Numbers(object value) => value is Vector3 v ? new JsonArray(v.X, v.Y, v.Z) : new JsonArray((float)value);
}
