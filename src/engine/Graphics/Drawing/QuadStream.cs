/*
 * Collects quads in an array on the processor's side and draws them from one vertex buffer with a
 * fixed index buffer. In each round Clear empties the list, Add hands out room for the callers to
 * fill, Upload sends it all, and Draw then draws ranges of it. GL objects are made by the first
 * Upload that has quads, and again after Free or a change of Gpu.Generation.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Quads that are made anew each frame: particles and lines. All of one camera lie in one buffer.</summary>
internal sealed class QuadStream
{
    /// <summary>What 16-bit numbers can reach.</summary>
    public const int Most = 16384;

    private Corner[] _corners = new Corner[1024];
    private uint _array, _vertices, _indices;
    private int _generation;

    public int Quads { get; private set; }

    /// <summary>
    /// The array keeps its size and its old contents.
    /// </summary>
    public void Clear() => Quads = 0;

    /// <summary>Room for the four corners of each quad, in turn around it. Fewer than asked for when the buffer is full.</summary>
    public Span<Corner> Add(int quads)
    {
        // With 16380 quads present, asking for 10 gives room for 4; a full buffer gives an empty
        // span.
        quads = Math.Min(quads, Most - Quads);
        int end = (Quads + quads) * 4;
        if (end > _corners.Length)
        {
            // Grows at least twofold: 300 quads need 1200 corners, so 1024 becomes 2048. Spans
            // handed out earlier then point at the old array, so each must be filled before the
            // next Add.
            Array.Resize(ref _corners, Math.Max(end, _corners.Length * 2));
        }
        // May hold corners of an earlier frame, so the caller has to write every one.
        Span<Corner> room = _corners.AsSpan(Quads * 4, quads * 4);
        Quads += quads;
        return room;
    }

    public unsafe void Upload(GL gl)
    {
        if (Quads == 0)
        {
            return;
        }
        if (_generation != Gpu.Generation)
        {
            Make(gl);
        }
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        fixed (Corner* p = _corners)
        {
            gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(Quads * 4 * sizeof(Corner)), p, BufferUsageARB.StreamDraw);
        }
        DrawStats.Upload(Quads * 4 * sizeof(Corner));
    }

    public unsafe void Draw(GL gl, int first, int count)
    {
        gl.BindVertexArray(_array);
        // A quad has six indices of two bytes, so quad 3 begins at byte 36.
        gl.DrawElements(PrimitiveType.Triangles, (uint)(count * 6), DrawElementsType.UnsignedShort, (void*)(first * 12));
    }

    public void Free()
    {
        if (_generation == Gpu.Generation)
        {
            (uint array, uint vertices, uint indices) = (_array, _vertices, _indices);
            // The names are copied to locals first, so the delayed deletion can't hit objects that
            // a later Make puts in the fields.
            Gpu.Free(gl =>
            {
                gl.DeleteVertexArray(array);
                gl.DeleteBuffer(vertices);
                gl.DeleteBuffer(indices);
            });
            _generation = 0;
        }
    }

    private unsafe void Make(GL gl)
    {
        _generation = Gpu.Generation;
        _array = gl.GenVertexArray();
        _vertices = gl.GenBuffer();
        _indices = gl.GenBuffer();
        gl.BindVertexArray(_array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        gl.EnableVertexAttribArray(0);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, (uint)sizeof(Corner), (void*)0);
        gl.EnableVertexAttribArray(2);
        // Four bytes become numbers from 0 to 1. They follow the 12 bytes of Place, and Uv follows
        // at 16.
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, (uint)sizeof(Corner), (void*)12);
        gl.EnableVertexAttribArray(3);
        gl.VertexAttribPointer(3, 2, VertexAttribPointerType.Float, false, (uint)sizeof(Corner), (void*)16);
        ushort[] indices = new ushort[Most * 6];
        for (int quad = 0; quad < Most; quad++)
        {
            // Quad 1 has corners 4 to 7 and becomes the triangles 4, 5, 6 and 4, 6, 7. The last
            // corner, 65535, just fits a ushort.
            int at = quad * 6, corner = quad * 4;
            (indices[at], indices[at + 1], indices[at + 2]) = ((ushort)corner, (ushort)(corner + 1), (ushort)(corner + 2));
            (indices[at + 3], indices[at + 4], indices[at + 5]) = ((ushort)corner, (ushort)(corner + 2), (ushort)(corner + 3));
        }
        // The vertex array remembers this binding, so it has to be bound at this point; Draw then
        // binds only the array.
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _indices);
        fixed (ushort* p = indices)
        {
            gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(indices.Length * 2), p, BufferUsageARB.StaticDraw);
        }
    }

    /// <summary>
    /// The order and size of the fields must match the offsets in Make.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    internal struct Corner
    {
        public Vector3 Place;
        public uint Colour;
        public Vector2 Uv;
    }
}
