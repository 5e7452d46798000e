using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A film's sound. A thread of its own waits for the decoder, so that music is never held up by a slow film.</summary>
internal sealed class VideoSamples(FilmSource film) : ISampleReader
{
    private const int Ahead = 64;
    private readonly Queue<byte[]> _pieces = new();
    private IFilmReader? _reader;
    private bool _ended;

    public int Read(float[] into)
    {
        if (_reader is null)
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
                byte[] piece = new byte[4096];
                int got = reader.Read(piece) & ~3;
                more = got == piece.Length;
                lock (_pieces)
                {
                    if (_reader == reader && got > 0)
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
