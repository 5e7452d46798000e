namespace Engine;

/// <summary>Decodes a few pictures ahead. Its thread reads, the main thread takes.</summary>
/// <remarks>A film that begins again gets a new one of these, so the room for the pictures is borrowed, not made.</remarks>
internal sealed class VideoPictures : IDisposable
{
    private const int Ahead = 6;
    private readonly IFilmReader _reader;
    private readonly Queue<byte[]> _ready = new(Ahead);
    private readonly int _size;
    private bool _ended, _closed;

    /// <summary>The room that was left when the film ended.</summary>
    private byte[]? _unused;

    /// <param name="first">The number of the first picture.</param>
    public VideoPictures(FilmSource film, long first)
    {
        Next = first;
        _size = film.Info.Width * film.Info.Height * 4;
        _reader = film.Pictures(first / (double)film.Info.FrameRate);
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
                    GiveBack(picture);
                }
                picture = next;
                Next++;
            }
            Monitor.PulseAll(_ready);
        }
        return picture;
    }

    public static void GiveBack(byte[] picture) => Workroom.TakeBack(picture);

    public void Dispose()
    {
        lock (_ready)
        {
            _closed = true;
            while (_ready.TryDequeue(out byte[]? picture))
            {
                GiveBack(picture);
            }
            if (_unused is not null)
            {
                GiveBack(_unused);
                _unused = null;
            }
            Monitor.PulseAll(_ready);
        }
        _reader.Dispose();
    }

    private void Read()
    {
        byte[]? picture = null;
        try
        {
            while ((picture = Room()) is not null && _reader.Read(picture.AsSpan(0, _size)) == _size)
            {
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
            (_ended, _unused) = (true, picture);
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
            return _closed ? null : Workroom.Lend(_size);
        }
    }
}
