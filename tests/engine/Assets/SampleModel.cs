/*
 * Builds binary glTF models in memory for the loading tests. Arm makes one skinned triangle with a
 * clip, small enough that its pictures and ray hits can be worked out by hand. The other two make
 * files that are small for what they unfold to, and they skip the writer's validation.
 */
using System.Runtime.InteropServices;
using SharpGLTF.Schema2;

namespace EngineTests.Assets;

/// <summary>An arm of two bones that bends, in right-handed space: its hand lies at x = -10, so at x = 10 for us.</summary>
internal static class SampleModel
{
    public static byte[] Arm()
    {
        ModelRoot root = ModelRoot.CreateModel();
        Scene scene = root.UseScene("scene");
        Node body = scene.CreateNode("body"), bone = scene.CreateNode("bone"), hand = bone.CreateNode("hand");
        hand.LocalTransform = Matrix4x4.CreateTranslation(-10, 0, 0);
        body.Mesh = root.CreateMesh("arm_mesh");
        MeshPrimitive part = body.Mesh.CreatePrimitive();
        part.Material = root.CreateMaterial("skin");
        part.DrawPrimitiveType = PrimitiveType.TRIANGLES;
        // The three arrays below run in step: corner 2 is the hand's tip at (-10, 0, 0), the other
        // two belong to the bone.
        Set("POSITION", [new Vector3(0, 0, 0), new Vector3(0, -5, 0), new Vector3(-10, 0, 0)], DimensionType.VEC3);
        Set("TEXCOORD_0", [new Vector2(0, 0), new Vector2(0, 1), new Vector2(1, 0)], DimensionType.VEC2);
        Set("WEIGHTS_0", [Vector4.UnitX, Vector4.UnitX, Vector4.UnitX], DimensionType.VEC4);
        // Each uint supplies the four joint bytes of one corner: 1u lies in memory as 1, 0, 0, 0
        // on a little-endian machine, so the first joint is number 1. With the weights at (1, 0,
        // 0, 0) only that joint counts.
        Set("JOINTS_0", [0u, 0u, 1u], DimensionType.VEC4, EncodingType.UNSIGNED_BYTE);
        // Counter-clockwise for who looks from -z: there is the front, in the file and for us.
        Accessor corners = root.CreateAccessor();
        corners.SetIndexData(View([0u, 1u, 2u], BufferMode.ELEMENT_ARRAY_BUFFER), 0, 3, IndexEncodingType.UNSIGNED_INT);
        part.SetIndexAccessor(corners);
        Skin skin = root.CreateSkin("skin");
        // The order sets the joint numbers used above: bone is 0, hand is 1.
        skin.BindJoints(Matrix4x4.Identity, bone, hand);
        body.Skin = skin;
        // A quarter turn about z in one second takes the tip from (-10, 0, 0) to (0, -10, 0); the
        // hand follows as the bone's child.
        root.CreateAnimation("bend").CreateRotationChannel(bone, new Dictionary<float, Quaternion>
        {
            [0] = Quaternion.Identity,
            [1] = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 2),
        });
        return [.. root.WriteGLB()];

        void Set<T>(string attribute, T[] values, DimensionType dimension, EncodingType encoding = EncodingType.FLOAT) where T : struct
        {
            Accessor accessor = root.CreateAccessor();
            accessor.SetVertexData(View(values, BufferMode.ARRAY_BUFFER), 0, values.Length, new SharpGLTF.Memory.AttributeFormat(dimension, encoding));
            part.SetVertexAccessor(attribute, accessor);
        }

        BufferView View<T>(T[] values, BufferMode use) where T : struct =>
            root.UseBufferView(MemoryMarshal.AsBytes(values.AsSpan()).ToArray(), 0, null, 0, use);
    }

    public static byte[] WithLongName()
    {
        ModelRoot root = ModelRoot.CreateModel();
        // The long name is stored once, but 5,000 children hang below it: paths that spelled it
        // out for each would take 250 million characters.
        Node top = root.UseScene("scene").CreateNode(new string('n', 50_000));
        for (int i = 0; i < 5_000; i++)
        {
            top.CreateNode("");
        }
        return [.. root.WriteGLB(new WriteSettings { Validation = SharpGLTF.Validation.ValidationMode.Skip })];
    }

    /// <summary>400 parts, each of the same 20,000 corners: small as a file, half a gigabyte as a mesh.</summary>
    public static byte[] WithSharedCorners()
    {
        const int Parts = 400, Corners = 20_000;
        ModelRoot root = ModelRoot.CreateModel();
        Accessor corners = root.CreateAccessor();
        // Three floats of 4 bytes make 12 bytes a corner, so the shared buffer holds 240,000
        // bytes.
        corners.SetVertexData(root.UseBufferView(new byte[Corners * 12], 0, null, 0, BufferMode.ARRAY_BUFFER), 0, Corners,
            new SharpGLTF.Memory.AttributeFormat(DimensionType.VEC3, EncodingType.FLOAT));
        Mesh mesh = root.CreateMesh("part");
        for (int part = 0; part < Parts; part++)
        {
            mesh.CreatePrimitive().SetVertexAccessor("POSITION", corners);
        }
        return [.. root.WriteGLB(new WriteSettings { Validation = SharpGLTF.Validation.ValidationMode.Skip })];
    }
}
