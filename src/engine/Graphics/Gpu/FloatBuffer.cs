/*
 * Collects rows on the main side and hands them to shaders as a buffer texture. The order is
 * Clear, then Add and filling the returned rows, then Bind, which compares them with a copy of
 * what was last sent and uploads only on a difference. The buffer and texture names belong to one
 * context, and Bind makes new ones when Gpu.Generation has moved on.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Rows of four floats that programs read by their number. It is sent only when its content changed.</summary>
internal sealed class FloatBuffer
{
    private Vector4[] _items = new Vector4[256];
    private Vector4[] _sent = [];
    private int _sentCount;
    private uint _buffer, _texture;
    private int _generation;

    public int Count { get; private set; }

    public void Clear() => Count = 0;

    /// <summary>Room for some more, at the end.</summary>
    public Span<Vector4> Add(int count)
    {
        if (Count + count > _items.Length)
        {
            Array.Resize(ref _items, Math.Max(_items.Length * 2, Count + count));
        }
        // The rows may still hold values from before Clear, so the caller must fill them all. Do
        // so before the next Add, which may move the content to a larger array.
        Span<Vector4> room = _items.AsSpan(Count, count);
        Count += count;
        return room;
    }

    /// <summary>The columns of a matrix that moves points: what the programs multiply with.</summary>
    public static void Write(Span<Vector4> into, in Matrix4x4 m)
    {
        // Each row's dot product with (x, y, z, 1) gives one coordinate. A move by 5 along x makes
        // the first row (1, 0, 0, 5).
        into[0] = new(m.M11, m.M21, m.M31, m.M41);
        into[1] = new(m.M12, m.M22, m.M32, m.M42);
        into[2] = new(m.M13, m.M23, m.M33, m.M43);
    }

    /// <returns>False when the card has it already.</returns>
    public unsafe bool Bind(GL gl, int unit)
    {
        bool first = _generation != Gpu.Generation;
        if (first)
        {
            _generation = Gpu.Generation;
            _sentCount = 0;
            _buffer = gl.GenBuffer();
            _texture = gl.GenTexture();
        }
        ReadOnlySpan<Vector4> now = _items.AsSpan(0, Count);
        bool same = !first && _sentCount == Count && MemoryMarshal.AsBytes(now).SequenceEqual(MemoryMarshal.AsBytes(_sent.AsSpan(0, _sentCount)));
        if (!same)
        {
            gl.BindBuffer(BufferTargetARB.TextureBuffer, _buffer);
            fixed (Vector4* p = _items)
            {
                gl.BufferData(BufferTargetARB.TextureBuffer, (nuint)(Count * sizeof(Vector4)), p, BufferUsageARB.StreamDraw);
            }
            DrawStats.Upload(Count * sizeof(Vector4));
            if (_sent.Length < Count)
            {
                // As long as _items, so it need not grow with each added row; _sentCount tells how
                // much of it counts.
                _sent = new Vector4[_items.Length];
            }
            now.CopyTo(_sent);
            _sentCount = Count;
        }
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.TextureBuffer, _texture);
        if (!same)
        {
            // This acts on the bound texture, so it must follow BindTexture.
            gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, _buffer);
        }
        return !same;
    }

    public void Free()
    {
        if (_generation == Gpu.Generation)
        {
            (uint buffer, uint texture) = (_buffer, _texture);
            // The deletion runs later, so it works on copies of the names and not on the fields,
            // which a new Bind may have replaced by then.
            Gpu.Free(gl =>
            {
                gl.DeleteTexture(texture);
                gl.DeleteBuffer(buffer);
            });
            _generation = 0;
        }
    }
}
