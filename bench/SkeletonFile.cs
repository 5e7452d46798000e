/*
 * Builds a skinned, animated model in memory and returns it as GLB bytes. The bones hang below one
 * node, and a second node carries the mesh and the skin that ties it to them. The local functions
 * Set and View turn arrays into accessors of the same model and use its primitive, so that must
 * exist before the first Set. Shape and triangles come from one seeded generator, so the order of
 * the draws decides the content.
 */
using System.Runtime.InteropServices;
using SharpGLTF.Schema2;

namespace Bench;

/// <summary>A model file with a body of many bones and two motions, in the form of a package.</summary>
internal static class SkeletonFile
{
    private const int Frames = 30, Vertices = 1120;

    /// <summary>
    /// Needs at least one bone, for bone 0 carries the motion's translation and the joint numbers
    /// are taken modulo the count.
    /// </summary>
    public static byte[] Write(int bones)
    {
        ModelRoot root = ModelRoot.CreateModel();
        var all = new SharpGLTF.Schema2.Node[bones];
        SharpGLTF.Schema2.Node body = root.UseScene("scene").CreateNode("body");
        for (int i = 0; i < bones; i++)
        {
            // Every eighth bone starts a new chain at the body: 0 to 7 are one chain, 8 begins the
            // next. Each stands one unit above its parent, so bone 7 is at height 8.
            all[i] = (i % 8 == 0 ? body : all[i - 1]).CreateNode($"bone{i}");
            all[i].LocalTransform = Matrix4x4.CreateTranslation(0, 1, 0);
        }
        SharpGLTF.Schema2.Node figure = root.DefaultScene.CreateNode("figure");
        figure.Mesh = root.CreateMesh("figure_mesh");
        MeshPrimitive part = figure.Mesh.CreatePrimitive();
        var random = new Random(1);
        Set("POSITION", [.. Enumerable.Range(0, Vertices)
            .Select(_ => new Vector3((float)random.NextDouble(), (float)random.NextDouble(), (float)random.NextDouble()))], DimensionType.VEC3);
        Set("WEIGHTS_0", [.. Enumerable.Repeat(Vector4.UnitX, Vertices)], DimensionType.VEC4);
        // The four bytes of each uint are read as four joints. On a little-endian machine bone 5
        // becomes 5, 0, 0, 0, which holds for up to 256 bones; the weights give everything to the
        // first.
        Set("JOINTS_0", [.. Enumerable.Range(0, Vertices).Select(i => (uint)(i % bones))], DimensionType.VEC4, EncodingType.UNSIGNED_BYTE);
        uint[] corners = [.. Enumerable.Range(0, 1440 * 3).Select(_ => (uint)random.Next(Vertices))];
        Accessor index = root.CreateAccessor();
        index.SetIndexData(View(corners, BufferMode.ELEMENT_ARRAY_BUFFER), 0, corners.Length, IndexEncodingType.UNSIGNED_INT);
        part.SetIndexAccessor(index);
        figure.Skin = root.CreateSkin("skin");
        // The bind pose comes from where the bones stand now, so they must be placed before. Their
        // order here is what JOINTS_0 counts by.
        figure.Skin.BindJoints(Matrix4x4.Identity, all);
        foreach (string name in (string[])["walk", "run"])
        {
            Animation motion = root.CreateAnimation(name);
            foreach (SharpGLTF.Schema2.Node bone in all)
            {
                // Keys lie 1/15 s apart, the last at 29/15 s. The pitch comes from the name's
                // length, 0.4 for walk and 0.3 for run, so the two motions differ.
                motion.CreateRotationChannel(bone,
                    Enumerable.Range(0, Frames)
                    .ToDictionary(static f => f / 15f, f => Quaternion.CreateFromYawPitchRoll(f * 0.1f, name.Length * 0.1f, 0)));
            }
            motion.CreateTranslationChannel(all[0], Enumerable.Range(0, Frames).ToDictionary(static f => f / 15f, static f => new Vector3(0, f, 0)));
        }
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
}
