using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A film's sound. A thread of its own waits for the child, so that music is never held up by a slow film.</summary>
internal sealed class VideoSamples(string url) : ISampleReader
{
    private const int Ahead = 64;
    private readonly Queue<byte[]> _pieces = new();
    private Process? _child;
    private bool _ended;

    public int Read(float[] into)
    {
        if (_child is null)
        {
            Seek(0);
        }
        byte[]? piece;
        lock (_pieces)
        {
            if (!_pieces.TryDequeue(out piece))
            {
                return _ended ? 0 : -1;
            }
            Monitor.PulseAll(_pieces);
        }
        ReadOnlySpan<short> samples = MemoryMarshal.Cast<byte, short>(piece);
        for (int i = 0; i < samples.Length; i++)
        {
            into[i] = samples[i] / 32768f;
        }
        return samples.Length;
    }

    public void Seek(long frame)
    {
        Dispose();
        _child = Ffmpeg.StartSound(url, frame / (double)Mixer.Rate);
        _ended = false;
        Process child = _child;
        new Thread(() => Fetch(child)) { IsBackground = true, Name = "Video sound" }.Start();
    }

    public void Dispose()
    {
        if (_child is null)
        {
            return;
        }
        Children.End(_child);
        _child.Dispose();
        lock (_pieces)
        {
            _child = null;
            _pieces.Clear();
            Monitor.PulseAll(_pieces);
        }
    }

    private void Fetch(Process child)
    {
        try
        {
            using Stream sound = child.StandardOutput.BaseStream;
            for (bool more = true; more && Wanted(child);)
            {
                byte[] piece = new byte[4096];
                int got = sound.ReadAtLeast(piece, piece.Length, throwOnEndOfStream: false) & ~3;
                more = got == piece.Length;
                lock (_pieces)
                {
                    if (_child == child && got > 0)
                    {
                        _pieces.Enqueue(more ? piece : piece[..got]);
                    }
                }
            }
        }
        catch (Exception e) when (e is IOException or InvalidOperationException)
        {
            Log.Debug($"The film's sound ended early: {e.Message}");
        }
        lock (_pieces)
        {
            _ended |= _child == child;
        }
    }

    /// <summary>Waits for room.</summary>
    private bool Wanted(Process child)
    {
        lock (_pieces)
        {
            while (_child == child && _pieces.Count >= Ahead)
            {
                Monitor.Wait(_pieces);
            }
            return _child == child;
        }
    }
}
