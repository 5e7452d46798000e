/*
 * Keeps the OpenGL copy of a mesh and draws it. Of is the way in: it finds or makes the object
 * stored in Mesh.Uploaded and calls Upload when the mesh's version has moved on. Upload writes the
 * vertices of a MeshData into one interleaved buffer, then the indices, then the attribute layout,
 * all recorded in one vertex array. Draw relies on that array, so Bind has to come first. NeedHull
 * adds a further buffer for outlines, which the next Upload throws away.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The uploaded form of a mesh, made when it is first drawn and again when it changed.</summary>
internal sealed class GpuMesh
{
    /// <summary>
    /// A count, not an index: 65536 vertices have the highest index 65535, which still fits a
    /// ushort.
    /// </summary>
    private const int LargestShort = 65536;

    /// <summary>
    /// GL names belong to the context they were made in, so Of and Free compare this with the
    /// current generation before they rely on them.
    /// </summary>
    private readonly int _generation = Gpu.Generation;
    private readonly Mesh _mesh;
    private uint _array, _vertices, _indices, _hull;
    /// <summary>
    /// Counts this object's uploads; IsSteady and the first-upload test in Of depend on it.
    /// </summary>
    private int _uploads;

    private GpuMesh(Mesh mesh) => _mesh = mesh;

    /// <summary>Nobody uses the mesh any more.</summary>
    ~GpuMesh() => Free();

    public MeshData Data { get; private set; } = null!;
    public bool ShortIndices { get; private set; }

    /// <summary>Equal numbers mean the same mesh; sorting uses it.</summary>
    public int Id => _mesh.Id;

    /// <summary>Null without a context.</summary>
    public static GpuMesh? Of(Mesh mesh)
    {
        // A destroyed mesh gives null as well, so it is not uploaded anew after its release.
        if (Gpu.Gl is not { } gl || mesh.IsDestroyed)
        {
            return null;
        }
        // After a change of context a new object is made. The old one deletes nothing, because
        // Free skips names of another generation.
        if (mesh.Uploaded is not { } mine || mine._generation != Gpu.Generation)
        {
            mesh.Uploaded = mine = new GpuMesh(mesh);
        }
        // The count is tested first because Data is still null before the first upload.
        if (mine._uploads == 0 || mine.Data.Version != mesh.Version)
        {
            mine.Upload(gl);
        }
        return mine;
    }

    public void Bind(GL gl) => gl.BindVertexArray(_array);

    public unsafe void Draw(GL gl, int part, int instances)
    {
        (int first, int count) = Data.Parts[part];
        // The offset is in bytes: a part that starts at index 300 begins at byte 600 with short
        // indices and at 1200 with long ones.
        gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)count, ShortIndices ? DrawElementsType.UnsignedShort : DrawElementsType.UnsignedInt,
            (void*)(first * (ShortIndices ? 2 : 4)), (uint)instances);
    }

    /// <summary>
    /// The finalizer comes here too, on a thread without the GL context, so the deletes are handed
    /// to Gpu.Free as a callback.
    /// </summary>
    public void Free()
    {
        GC.SuppressFinalize(this);
        if (_generation == Gpu.Generation && _array != 0)
        {
            (uint array, uint vertices, uint indices, uint hull) = (_array, _vertices, _indices, _hull);
            // The callback captures copies of the names, not the fields, which are reset below and
            // belong to an object that may be on its way out.
            Gpu.Free(gl =>
            {
                gl.DeleteVertexArray(array);
                gl.DeleteBuffer(vertices);
                gl.DeleteBuffer(indices);
                gl.DeleteBuffer(hull);
            });
            // Makes a second call do nothing.
            _array = 0;
        }
    }

    /// <summary>Adds the directions in which the outline grows: the mean over all faces that meet in a place, so that no gaps open.</summary>
    public unsafe void NeedHull(GL gl)
    {
        if (_hull != 0)
        {
            return;
        }
        // Keyed by exact position, so vertices split by colour or texture coordinates still grow
        // in one direction.
        var sums = new Dictionary<Vector3, Vector3>();
        var fronts = new Dictionary<(Vector3, Vector3), Vector3>();
        // Built again because Upload may have trimmed the arrays of Data. The order matches only
        // with the same IsSteady value as in that upload.
        var again = new MeshData(_mesh, IsSteady); // the same vertices in the same order
        ReadOnlySpan<MeshData.Vertex> all = again.Vertices;
        ReadOnlySpan<int> indices = again.Indices;
        for (int i = 0; i + 2 < indices.Length; i += 3)
        {
            Vector3 a = all[indices[i]].Place, b = all[indices[i + 1]].Place, c = all[indices[i + 2]].Place;
            // Left at its full length, twice the area, so that large faces weigh more in the sum.
            Vector3 n = Vector3.Cross(b - a, c - a);
            (Vector3, Vector3) box = (Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c)));
            // The same corners in reverse order have the same box: normals (0, 0, 1) and (0, 0,
            // -1) give a dot product of -1, and the second is skipped.
            if (!fronts.TryAdd(box, n) && Vector3.Dot(fronts[box], n) < 0)
            {
                continue; // the inner side of cloth, which would cancel the outer one
            }
            sums[a] = sums.GetValueOrDefault(a) + n;
            sums[b] = sums.GetValueOrDefault(b) + n;
            sums[c] = sums.GetValueOrDefault(c) + n;
        }
        uint[] hull = new uint[all.Length];
        for (int i = 0; i < hull.Length; i++)
        {
            Vector3 n = sums.GetValueOrDefault(all[i].Place);
            // A sum of zero, as from triangles without area, cannot be normalised and would give
            // NaN.
            hull[i] = MeshData.Vertex.Pack(n.LengthSquared() > 0 ? Vector3.Normalize(n) : Vector3.UnitY);
        }
        _hull = gl.GenBuffer();
        // The attribute below is recorded in the array bound here.
        gl.BindVertexArray(_array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _hull);
        fixed (uint* p = hull)
        {
            gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(hull.Length * 4), p, BufferUsageARB.StaticDraw);
        }
        gl.EnableVertexAttribArray(7);
        gl.VertexAttribPointer(7, 4, VertexAttribPointerType.Int2101010Rev, true, 4, (void*)0);
    }

    /// <summary>A mesh that changes again and again is not worth the search for vertices that can be shared.</summary>
    private bool IsSteady => _uploads <= 2;

    private unsafe void Upload(GL gl)
    {
        // Counted before IsSteady is read: uploads 1 and 2 are steady, and from the third on the
        // mesh is streamed, copied without sharing and keeps its arrays.
        _uploads++;
        // Prepare always shares vertices, so its result fits a steady upload of the same version.
        if (_mesh.Prepared is { } ready && ready.Version == _mesh.Version && IsSteady)
        {
            Data = ready;
        }
        else if (Data is null)
        {
            Data = new MeshData(_mesh, IsSteady);
        }
        else
        {
            Data.Fill(_mesh, IsSteady);
        }
        _mesh.Prepared = null;
        if (_array == 0)
        {
            _array = gl.GenVertexArray();
            _vertices = gl.GenBuffer();
            _indices = gl.GenBuffer();
        }
        BufferUsageARB usage = IsSteady ? BufferUsageARB.StaticDraw : BufferUsageARB.StreamDraw;
        gl.BindVertexArray(_array);
        // 20 is 12 for the place, 4 for the normal and 4 for the colour. With Uv and skin it comes
        // to 20 + 8 + 12 = 40.
        int stride = 20 + (Data.HasUv ? 8 : 0) + (Data.HasUv2 ? 8 : 0) + (Data.IsSkinned ? 12 : 0);
        byte* packed = (byte*)NativeMemory.Alloc((nuint)(stride * Data.Vertices.Length)), p = packed;
        foreach (ref readonly MeshData.Vertex v in Data.Vertices)
        {
            // The order of these writes must match the order of the attributes below.
            Put(ref p, v.Place);
            Put(ref p, v.Normal);
            Put(ref p, v.Colour);
            if (Data.HasUv)
            {
                Put(ref p, v.Uv);
            }
            if (Data.HasUv2)
            {
                Put(ref p, v.Uv2);
            }
            if (Data.IsSkinned)
            {
                Put(ref p, v.Joints);
                Put(ref p, v.Weights);
            }
        }
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(p - packed), packed, usage);
        DrawStats.Upload((int)(p - packed));
        NativeMemory.Free(packed);
        UploadIndices(gl, usage);

        // Runs through the vertex: each attribute that is present starts where the one before it
        // ended.
        nint at = 0;
        Attribute(0, 3, VertexAttribPointerType.Float, false, 12, true);
        Attribute(1, 4, VertexAttribPointerType.Int2101010Rev, true, 4, true);
        Attribute(2, 4, VertexAttribPointerType.UnsignedByte, true, 4, true);
        Attribute(3, 2, VertexAttribPointerType.Float, false, 8, Data.HasUv);
        Attribute(4, 2, VertexAttribPointerType.Float, false, 8, Data.HasUv2);
        if (Data.IsSkinned)
        {
            gl.EnableVertexAttribArray(5);
            // The integer form hands joint numbers to the shader unconverted, which the helper's
            // call would turn into floats.
            gl.VertexAttribIPointer(5, 4, VertexAttribIType.UnsignedByte, (uint)stride, (void*)at);
            at += 4;
        }
        Attribute(6, 4, VertexAttribPointerType.UnsignedShort, true, 8, Data.IsSkinned);
        // These directions belong to the former vertices; NeedHull has to work them out again.
        if (_hull != 0)
        {
            gl.DeleteBuffer(_hull);
            gl.DisableVertexAttribArray(7);
            _hull = 0;
        }
        if (IsSteady)
        {
            // Draw needs just Parts and ShortIndices from here on, and both survive.
            Data.Trim();
        }

        void Attribute(uint place, int size, VertexAttribPointerType type, bool normalised, int bytes, bool present)
        {
            if (present)
            {
                gl.EnableVertexAttribArray(place);
                gl.VertexAttribPointer(place, size, type, normalised, (uint)stride, (void*)at);
                at += bytes;
            }
            else
            {
                // The vertex array outlives an upload, so an attribute the mesh has since lost
                // must be switched off.
                gl.DisableVertexAttribArray(place);
            }
        }
    }

    private static unsafe void Put<T>(ref byte* p, T value) where T : unmanaged
    {
        *(T*)p = value;
        p += sizeof(T);
    }

    private unsafe void UploadIndices(GL gl, BufferUsageARB usage)
    {
        ReadOnlySpan<int> indices = Data.Indices;
        ShortIndices = Data.Vertices.Length <= LargestShort;
        // This binding is stored in the vertex array, which Upload has bound by now.
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _indices);
        if (ShortIndices)
        {
            ushort* small = (ushort*)NativeMemory.Alloc((nuint)indices.Length, sizeof(ushort));
            for (int i = 0; i < indices.Length; i++)
            {
                // Loses nothing, as each index is below the vertex count.
                small[i] = (ushort)indices[i];
            }
            gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(indices.Length * 2), small, usage);
            NativeMemory.Free(small);
        }
        else
        {
            fixed (int* p = indices)
            {
                gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(indices.Length * 4), p, usage);
            }
        }
        DrawStats.Upload(indices.Length * (ShortIndices ? 2 : 4));
    }
}
