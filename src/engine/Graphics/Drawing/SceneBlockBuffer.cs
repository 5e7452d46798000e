/*
 * Keeps one uniform buffer along with a copy of the block last sent, so that Bind uploads only
 * when the bytes differ.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The uploaded block of one pass; sent only when it changed.</summary>
internal sealed class SceneBlockBuffer
{
    public const uint Binding = 0;

    private SceneBlock _sent;
    private uint _buffer;
    private int _generation;

    /// <returns>False when the card has it already.</returns>
    public unsafe bool Bind(GL gl, ref SceneBlock block)
    {
        ReadOnlySpan<byte> now = MemoryMarshal.AsBytes(MemoryMarshal.CreateReadOnlySpan(ref block, 1));
        // A new generation has an empty buffer, so the block is sent even if it equals the copy.
        bool first = _generation != Gpu.Generation;
        if (first)
        {
            _generation = Gpu.Generation;
            _buffer = gl.GenBuffer();
        }
        bool changed = first || !now.SequenceEqual(MemoryMarshal.AsBytes(MemoryMarshal.CreateReadOnlySpan(ref _sent, 1)));
        if (changed)
        {
            gl.BindBuffer(BufferTargetARB.UniformBuffer, _buffer);
            fixed (byte* p = now)
            {
                gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(SceneBlock), p, BufferUsageARB.StreamDraw);
            }
            DrawStats.Upload(sizeof(SceneBlock));
            _sent = block;
        }
        // Done even when nothing changed, as another buffer may have taken this binding point
        // since.
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, Binding, _buffer);
        return changed;
    }

    public void Free()
    {
        if (_generation == Gpu.Generation)
        {
            uint buffer = _buffer;
            Gpu.Free(gl => gl.DeleteBuffer(buffer));
            // The next Bind then makes a new buffer and sends the block again.
            _generation = 0;
        }
    }
}
