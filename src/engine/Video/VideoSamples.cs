using System.Buffers;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A film's sound. A thread of its own waits for the decoder, so that music is never held up by a slow film.</summary>
internal sealed class VideoSamples(FilmSource film) : ISampleReader
{
    private const int Ahead = 64, PieceBytes = 4096;

    /// <summary>Borrowed arrays, and how many of their bytes are sound.</summary>
    private readonly Queue<(byte[] Bytes, int Count)> _pieces = new();
    private IFilmReader? _reader;
    private bool _ended;

    public int Read(float[] into)
    {
        if (_reader is null)
        {
            Seek(0);
        }
        (byte[] Bytes, int Count) piece;
        lock (_pieces)
        {
            if (!_pieces.TryDequeue(out piece))
            {
                return _ended ? 0 : -1;
            }
            Monitor.PulseAll(_pieces);
        }
        ReadOnlySpan<short> samples = MemoryMarshal.Cast<byte, short>(piece.Bytes.AsSpan(0, piece.Count));
        for (int i = 0; i < samples.Length; i++)
        {
            into[i] = samples[i] / 32768f;
        }
        ArrayPool<byte>.Shared.Return(piece.Bytes);
        return piece.Count / sizeof(short);
    }

    public void Seek(long frame)
    {
        Dispose();
        _reader = film.Sound(frame / (double)Mixer.Rate);
        _ended = false;
        IFilmReader reader = _reader;
        new Thread(() => Fetch(reader)) { IsBackground = true, Name = "Video sound" }.Start();
    }

    public void Dispose()
    {
        if (_reader is null)
        {
            return;
        }
        _reader.Dispose();
        lock (_pieces)
        {
            _reader = null;
            _pieces.Clear();
            Monitor.PulseAll(_pieces);
        }
    }

    private void Fetch(IFilmReader reader)
    {
        try
        {
            for (bool more = true; more && Wanted(reader);)
            {
                byte[] piece = ArrayPool<byte>.Shared.Rent(PieceBytes);
                int got = reader.Read(piece.AsSpan(0, PieceBytes)) & ~3;
                more = got == PieceBytes;
                lock (_pieces)
                {
                    if (_reader == reader && got > 0)
                    {
                        _pieces.Enqueue((piece, got));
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
            _ended |= _reader == reader;
        }
    }

    /// <summary>Waits for room.</summary>
    private bool Wanted(IFilmReader reader)
    {
        lock (_pieces)
        {
            while (_reader == reader && _pieces.Count >= Ahead)
            {
                Monitor.Wait(_pieces);
            }
            return _reader == reader;
        }
    }
}
