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
    private readonly JsonArray _views = [], _accessors = [], _meshes = [], _nodes = [], _materials = [], _skins = [], _animations = [];
    private readonly Dictionary<string, int> _materialIndex = [];
    private readonly Dictionary<string, int> _nodeIndex = [];
    private readonly List<string> _joints = [];
    private readonly JsonArray _roots = [];

    /// <param name="skeleton">The root of the bones that skins hang on; it must be among the nodes.</param>
    /// <param name="material">The material's name for each finish that the shapes have.</param>
    public static byte[] Write(IEnumerable<ModelNode> roots, Func<Finish, string> material, ModelNode? skeleton = null, IEnumerable<Motion>? motions = null)
    {
        var file = new GlbFile();
        ModelNode[] tree = [.. roots];
        if (skeleton is not null)
        {
            file._joints.AddRange(skeleton.All().Select(static b => b.Name));
        }
        foreach (ModelNode root in tree)
        {
            file._roots.Add(file.Node(root, material));
        }
        if (skeleton is not null)
        {
            file.Skin(tree, skeleton);
        }
        foreach (Motion motion in motions ?? [])
        {
            file.Animation(motion);
        }
        return file.Pack();
    }

    private int Node(ModelNode node, Func<Finish, string> material)
    {
        var children = new JsonArray([.. node.Children.Select(c => JsonValue.Create(Node(c, material)))]);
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
            json["mesh"] = Mesh(node.Name, shape, material);
            if (shape.Any(static f => f.Bones is not null))
            {
                json["skin"] = 0;
            }
        }
        if (children.Count > 0)
        {
            json["children"] = children;
        }
        _nodes.Add(json);
        return _nodeIndex[node.Name] = _nodes.Count - 1;
    }

    private int Mesh(string name, Shape shape, Func<Finish, string> material)
    {
        var parts = new JsonArray();
        foreach (IGrouping<string, Face> part in shape.GroupBy(f => f.Material ?? material(f.Finish)))
        {
            var corners = new Corners(part);
            if (corners.Triangles.Count == 0)
            {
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
            bool picture = part.Any(static f => f.Uv is not null), extra = part.Any(static f => f.Uv2 is not null);
            if (picture || extra)
            {
                attributes["TEXCOORD_0"] = Accessor(Float, "VEC2", positions.Length, Bytes(corners.Each(static (f, i) => Flip(f.Uv?[i]))), 34962);
            }
            if (extra)
            {
                attributes["TEXCOORD_1"] = Accessor(Float, "VEC2", positions.Length, Bytes(corners.Each(static (f, i) => Flip(f.Uv2?[i]))), 34962);
            }
            if (part.Any(static f => f.Bones is not null))
            {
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
            int indices = positions.Length > ushort.MaxValue
                ? Accessor(UInt, "SCALAR", triangles.Length, Bytes(triangles), 34963)
                : Accessor(UShort, "SCALAR", triangles.Length, Bytes(Array.ConvertAll(triangles, static t => (ushort)t)), 34963);
            parts.Add(new JsonObject { ["attributes"] = attributes, ["indices"] = indices, ["material"] = Material(part.Key) });
        }
        _meshes.Add(new JsonObject { ["name"] = name, ["primitives"] = parts });
        return _meshes.Count - 1;
    }

    private int Joint(Face face, int corner, int i)
    {
        if (face.Bones?[corner] is not { } bones || i >= bones.Length)
        {
            return 0;
        }
        int index = _joints.IndexOf(bones[i].Bone);
        return index >= 0 ? index : throw new ContentException($"A shape hangs on the bone \"{bones[i].Bone}\", which the skeleton lacks.");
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

    private void Skin(ModelNode[] roots, ModelNode skeleton)
    {
        var inverse = new Dictionary<string, Matrix4x4>();
        foreach (ModelNode root in roots)
        {
            Walk(root, Matrix4x4.Identity);
        }
        float[] values = [.. _joints.SelectMany(j => Values(inverse[j]))];
        _skins.Add(new JsonObject
        {
            ["skeleton"] = _nodeIndex[skeleton.Name],
            ["joints"] = new JsonArray([.. _joints.Select(j => JsonValue.Create(_nodeIndex[j]))]),
            ["inverseBindMatrices"] = Accessor(Float, "MAT4", _joints.Count, Bytes(values), null),
        });

        void Walk(ModelNode node, Matrix4x4 parent)
        {
            Matrix4x4 here = Matrix4x4.CreateFromQuaternion(Mirror(node.Rotation)) * Matrix4x4.CreateTranslation(Mirror(node.Position) * Units.PerMetre) * parent;
            Matrix4x4.Invert(here, out Matrix4x4 inverted);
            inverse[node.Name] = inverted;
            node.Children.ForEach(c => Walk(c, here));
        }

        static float[] Values(Matrix4x4 m) => [m.M11, m.M12, m.M13, 0, m.M21, m.M22, m.M23, 0, m.M31, m.M32, m.M33, 0, m.M41, m.M42, m.M43, 1];
    }

    private void Animation(Motion motion)
    {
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
            if (list.Count > 0)
            {
                json[name] = list;
            }
        }
        if (_data.Count > 0)
        {
            json["buffers"] = new JsonArray(new JsonObject { ["byteLength"] = _data.Count });
        }
        byte[] text = System.Text.Encoding.UTF8.GetBytes(json.ToJsonString());
        text = [.. text, .. Padding(text.Length, (byte)' ')];
        _data.AddRange(Padding(_data.Count, 0));
        int[] head = [0x46546C67, 2, 20 + text.Length + (_data.Count > 0 ? 8 + _data.Count : 0), text.Length, 0x4E4F534A];
        return _data.Count == 0 ? [.. Bytes(head), .. text] : [.. Bytes(head), .. text, .. Bytes([_data.Count, 0x004E4942]), .. _data];
    }

    /// <summary>Chunks and accessors start at multiples of four.</summary>
    private static IEnumerable<byte> Padding(int length, byte with) => Enumerable.Repeat(with, (4 - length % 4) % 4);

    private static byte[] Bytes<T>(T[] values) where T : struct => System.Runtime.InteropServices.MemoryMarshal.AsBytes(values.AsSpan()).ToArray();
    private static Vector2 Flip(Vector2? uv) => new(uv?.X ?? 0, 1 - (uv?.Y ?? 0));

    /// <summary>Red in the lowest byte; alpha tells how much of the sun comes through.</summary>
    private static uint Colour(Face face)
    {
        return Byte(face.Colour.X) | Byte(face.Colour.Y) << 8 | Byte(face.Colour.Z) << 16 | Byte(face.Sun) << 24;
        static uint Byte(float share) => (uint)(Math.Clamp(share, 0, 1) * 255 + 0.5f);
    }

    private static Vector3 Mirror(Vector3 v) => new(-v.X, v.Y, v.Z);
    private static Quaternion Mirror(Quaternion q) => new(q.X, -q.Y, -q.Z, q.W);
    private static JsonArray Numbers(object value) => value is Vector3 v ? new JsonArray(v.X, v.Y, v.Z) : new JsonArray((float)value);
}
