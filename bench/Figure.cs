/*
 * Builds a jointed figure from a table of parts and lets it walk by formula. The table is the
 * single source: the constructor makes a bone node for each entry, and MakeBody makes a mesh whose
 * joints carry the same indices. That mesh is built on first use and shared by all figures, while
 * the bones belong to each one. Walk sets the bones' rotations from a phase alone, so the same
 * phase gives the same pose whatever came before.
 */
using Scenes.Drawing;

namespace Bench;

/// <summary>A plain figure of 40 bones and about 1440 triangles, posed by a formula.</summary>
public sealed class Figure
{
    /// <summary>
    /// The order matters. A parent must stand before its children, because the constructor looks up
    /// its node while building. The first twenty entries become blobs and the rest the hem, which
    /// Walk moves from index 20 on. Indices 4 and 5, head and hair, get a finer shape. At is
    /// relative to the parent, and an empty parent marks the root.
    /// </summary>
    private static readonly (string Name, string Parent, Vector3 At, Vector3 Size, string Colour)[] s_parts =
    [
        ("hips", "", new(0, 42, 0), new(13, 10, 10), "2F5FA8"), ("spine", "hips", new(0, 12, 0), new(14, 10, 10), "2F5FA8"),
        ("chest", "spine", new(0, 11, 0), new(13, 9, 9), "2F5FA8"), ("neck", "chest", new(0, 9, 0), new(5, 4, 5), "FFD9BA"),
        ("head", "neck", new(0, 12, 0), new(17, 16, 16), "FFD9BA"), ("hair", "head", new(0, 6, -3), new(19, 15, 18), "A0522D"),
        ("tail1", "hair", new(0, -8, -14), new(6, 9, 5), "A0522D"), ("tail2", "tail1", new(0, -12, -2), new(5, 9, 4), "A0522D"),
        ("armL", "chest", new(-14, 4, 0), new(5, 8, 5), "2F5FA8"), ("elbowL", "armL", new(-3, -12, 0), new(5, 8, 5), "FFD9BA"),
        ("handL", "elbowL", new(-1, -10, 0), new(5, 5, 5), "FFD9BA"),
        ("armR", "chest", new(14, 4, 0), new(5, 8, 5), "2F5FA8"), ("elbowR", "armR", new(3, -12, 0), new(5, 8, 5), "FFD9BA"),
        ("handR", "elbowR", new(1, -10, 0), new(5, 5, 5), "FFD9BA"),
        ("legL", "hips", new(-7, -8, 0), new(6, 10, 7), "3A3158"), ("kneeL", "legL", new(0, -15, 0), new(6, 9, 6), "6B4A52"),
        ("footL", "kneeL", new(0, -13, 3), new(6, 5, 9), "6B4A52"),
        ("legR", "hips", new(7, -8, 0), new(6, 10, 7), "3A3158"), ("kneeR", "legR", new(0, -15, 0), new(6, 9, 6), "6B4A52"),
        ("footR", "kneeR", new(0, -13, 3), new(6, 5, 9), "6B4A52"),
        .. Enumerable.Range(0, 20).Select(static i =>
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 20);
            // Twenty bones on an ellipse around the hips, 13 wide and 11 deep. For i = 5 the sine
            // is 1, which gives (13, -9, 0).
            return ($"hem{i}", "hips", new Vector3(sin * 13, -9, cos * 11), new Vector3(4, 9, 4), i % 2 == 0 ? "FFD27A" : "2F5FA8");
        })
    ];

    /// <summary>
    /// Kept until someone destroys the mesh. Body tests that it is still live and otherwise builds
    /// a new one.
    /// </summary>
    private static Mesh? s_mesh;

    private readonly Node[] _bones;
    /// <summary>
    /// The rotations before any walking. The hem turns from these, so its waves do not add up from
    /// frame to frame.
    /// </summary>
    private readonly Quaternion[] _rest;

    public Figure(string name, Vector3 place, float turn, Material? material = null)
    {
        Node = new Node(name) { Position = place, Euler = new(0, turn, 0) };
        _bones = new Node[s_parts.Length];
        for (int i = 0; i < s_parts.Length; i++)
        {
            // The root part hangs on the figure's own node, so moving that node moves the whole
            // body.
            Node parent = s_parts[i].Parent.Length == 0 ? Node : _bones[IndexOf(s_parts[i].Parent)];
            _bones[i] = new Node(s_parts[i].Name, parent) { LocalPosition = s_parts[i].At };
        }
        _rest = [.. _bones.Select(static b => b.LocalRotation)];
        Renderer = new Node("body", Node).Add<SkinRenderer>();
        Renderer.Mesh = Body;
        Renderer.Shared = [material ?? new Material(Shader.Find("CharacterAlpha")!, "body")];
    }

    /// <summary>One mesh for all.</summary>
    public static Mesh Body => s_mesh.Live() ? s_mesh : s_mesh = MakeBody();

    public Node Node { get; }

    public SkinRenderer Renderer { get; }

    /// <param name="phase">In turns.</param>
    public void Walk(float phase)
    {
        // Runs from -1 to 1, once per turn. At phase 0.25 it is 1: the left leg stands at 35
        // degrees, the right at -35, the right knee bends by -40 and the left stays straight.
        float swing = MathF.Sin(phase * MathF.Tau);
        Turn("legL", swing * 35, 0);
        Turn("legR", -swing * 35, 0);
        // Math.Max cuts off half of the swing, so one knee at most is bent and none bends the
        // wrong way.
        Turn("kneeL", Math.Max(0, -swing) * -40, 0);
        Turn("kneeR", Math.Max(0, swing) * -40, 0);
        Turn("armL", -swing * 30, -8);
        Turn("armR", swing * 30, 8);
        Turn("tail1", MathF.Cos(phase * MathF.Tau * 2) * 8, 0);
        for (int i = 20; i < _bones.Length; i++)
        {
            // The waves are 0.05 turns apart, so the twenty hem bones carry exactly one wave
            // around the body. The height of 0.1 is in radians, unlike the degrees of Turn.
            _bones[i].LocalRotation = _rest[i] * Quaternion.CreateFromYawPitchRoll(0, MathF.Sin((phase + i * 0.05f) * MathF.Tau) * 0.1f, 0);
        }
    }

    /// <summary>
    /// Gives -1 for an unknown name, on which the callers' array access throws.
    /// </summary>
    private static int IndexOf(string name) => Array.FindIndex(s_parts, p => p.Name == name);

    /// <summary>
    /// Adds up the offsets to the root: the spine lies at 42 + 12 = 54, the chest at 65. This holds
    /// because no part is turned at rest.
    /// </summary>
    private static Vector3 PlaceOf(int part) => s_parts[part].At + (s_parts[part].Parent.Length == 0 ? default : PlaceOf(IndexOf(s_parts[part].Parent)));

    private static Mesh MakeBody()
    {
        var facets = new Facets();
        var joints = new List<uint>();
        var weights = new List<Vector4>();
        for (int i = 0; i < s_parts.Length; i++)
        {
            // Twenty large parts of about 60 facets, twenty small ones of 12.
            if (i < 20)
            {
                facets.Blob(PlaceOf(i), s_parts[i].Size, Colour.Hex(s_parts[i].Colour), i + 1, 0.05f, i == 4 || i == 5 ? 7 : 5);
            }
            else
            {
                facets.Box(PlaceOf(i), s_parts[i].Size * 1.6f, Colour.Hex(s_parts[i].Colour));
            }
            int parent = s_parts[i].Parent.Length == 0 ? 0 : IndexOf(s_parts[i].Parent);
            // Catches up with what the part has just added, so joints and weights stay as long as
            // the facets' list and the new entries belong to part i.
            while (joints.Count < facets.Count)
            {
                // The own bone in the lowest byte and its parent in the next: elbowL is 9 and armL
                // is 8, which gives 9 + 8 * 256 = 2057. An index must therefore stay below 256.
                // The root names itself twice.
                joints.Add((uint)(i | parent << 8));
                // The weights follow the order of the bytes and add up to 1. The parent's 15 %
                // softens the bend at a joint.
                weights.Add(new(0.85f, 0.15f, 0, 0));
            }
        }
        Mesh mesh = facets.ToMesh("body");
        mesh.Joints = [.. joints];
        mesh.Weights = [.. weights];
        mesh.JointNames = [.. s_parts.Select(static p => p.Name)];
        // Moves a point from the body's space into that of its bone. A pure translation is enough,
        // as the bones are not turned at rest. Names and poses must keep the order of the table,
        // since the joints are indices into it.
        mesh.BindPoses = [.. Enumerable.Range(0, s_parts.Length).Select(static i => Matrix4x4.CreateTranslation(-PlaceOf(i)))];
        return mesh;
    }

    /// <summary>
    /// Replaces the rotation and does not add to it, with angles in degrees. The bones turned here
    /// have no rotation at rest that could be lost.
    /// </summary>
    private void Turn(string bone, float pitch, float roll) => _bones[IndexOf(bone)].LocalEuler = new(pitch, 0, roll);
}
