using System.Diagnostics;

namespace Engine;

/// <summary>Decodes a few pictures ahead. Its thread reads, the main thread takes.</summary>
internal sealed class VideoPictures : IDisposable
{
    private const int Ahead = 6;
    private readonly Process _child;
    private readonly Queue<byte[]> _ready = new(Ahead);
    private readonly Stack<byte[]> _spare = new(Ahead);
    private readonly int _size;
    private bool _ended, _closed;

    /// <param name="first">The number of the first picture.</param>
    public VideoPictures(string url, VideoInfo info, long first)
    {
        Next = first;
        _size = info.Width * info.Height * 4;
        _child = Ffmpeg.StartPictures(url, info, first / (double)info.FrameRate);
        new Thread(Read) { IsBackground = true, Name = "Video" }.Start();
    }

    /// <summary>The number of the picture that comes next.</summary>
    public long Next { get; private set; }

    public bool HasAny
    {
        get
        {
            lock (_ready)
            {
                return _ready.Count > 0;
            }
        }
    }

    /// <summary>All were taken.</summary>
    public bool Ended
    {
        get
        {
            lock (_ready)
            {
                return _ended && _ready.Count == 0;
            }
        }
    }

    /// <summary>The latest picture up to this number; those before it are dropped. Give it back with <see cref="GiveBack"/>.</summary>
    public byte[]? Take(long until)
    {
        byte[]? picture = null;
        lock (_ready)
        {
            while (Next <= until && _ready.TryDequeue(out byte[]? next))
            {
                if (picture is not null)
                {
                    _spare.Push(picture);
                }
                picture = next;
                Next++;
            }
            Monitor.PulseAll(_ready);
        }
        return picture;
    }

    public void GiveBack(byte[] picture)
    {
        lock (_ready)
        {
            _spare.Push(picture);
        }
    }

    public void Dispose()
    {
        lock (_ready)
        {
            _closed = true;
            Monitor.PulseAll(_ready);
        }
        Children.End(_child);
        _child.Dispose();
    }

    private void Read()
    {
        try
        {
            using Stream pixels = _child.StandardOutput.BaseStream;
            while (Room() is { } picture)
            {
                if (pixels.ReadAtLeast(picture, _size, throwOnEndOfStream: false) < _size)
                {
                    break;
                }
                lock (_ready)
                {
                    _ready.Enqueue(picture);
                }
            }
        }
        catch (Exception e) when (e is IOException or InvalidOperationException)
        {
            Log.Debug($"The film ended early: {e.Message}");
        }
        lock (_ready)
        {
            _ended = true;
        }
    }

    /// <returns>Null when no more are wanted.</returns>
    private byte[]? Room()
    {
        lock (_ready)
        {
            while (_ready.Count >= Ahead && !_closed)
            {
                Monitor.Wait(_ready);
            }
            return _closed ? null : _spare.TryPop(out byte[]? spare) ? spare : new byte[_size];
        }
    }
}
