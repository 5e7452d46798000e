/*
 * Loads a whole AVI film into memory and hands out its pictures and sound from any moment. Open
 * fetches the bytes and checks the head; Read walks the chunks, notes where each picture lies and
 * joins the sound into one array. Anything it does not support gives null, so the caller can tell
 * that from a failed fetch, which throws. A loaded film does not change, and each reader keeps its
 * own place, so several can play from the same film.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A film of PNG or JPEG pictures with plain 16-bit sound, as the game's own are. It plays on every machine.</summary>
internal sealed class AviFilm : FilmSource
{
    /// <summary>
    /// MostPixels limits each side as well as the whole area; the sides alone would still allow far
    /// too large a picture.
    /// </summary>
    private const int Largest = 256 << 20, HeadBytes = 12, MostPixels = 1280 * 1280;

    /// <summary>Lists inside lists; a film has three.</summary>
    private const int Deepest = 8;

    /// <summary>Bytes. More room is made only for what has come.</summary>
    private const int FirstRoom = 1 << 20;

    private static readonly HttpClient s_web = new(new SocketsHttpHandler { Proxy = new OutsideProxy() })
    {
        Timeout = Timeout.InfiniteTimeSpan, // each wait has a limit of its own
    };

    /// <summary>What was fetched last: the whole screen shows the film of the board that the player has just looked at.</summary>
    private static Fetched? s_last;

    /// <summary>
    /// All after the head. The ranges in _pictures count from here, not from the start of the file.
    /// </summary>
    private readonly ArraySegment<byte> _file;
    private readonly List<Range> _pictures = [];
    /// <summary>
    /// Samples of all channels in turn, so a frame takes _channels of them.
    /// </summary>
    private readonly short[] _sound;
    private readonly int _channels, _soundRate;

    private AviFilm(byte[] file, List<Range> pictures, short[] sound, int channels, int soundRate, VideoInfo info) : base(info) =>
        (_file, _pictures, _sound, _channels, _soundRate) = (file, pictures, sound, channels, soundRate);

    /// <returns>Null when it is another kind of film, or none. Throws when it cannot be fetched.</returns>
    /// <param name="address">Of the web, or null for a file.</param>
    public static AviFilm? Open(Uri? address, string path, CancellationToken end)
    {
        // The film is held weakly, so it may be gone although the address fits; then it is fetched
        // again.
        if (address is not null && s_last is { } last && last.Address == address && last.Film.TryGetTarget(out AviFilm? known))
        {
            return known;
        }
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(end);
        // Limits the wait for the connection. Fetch sets the clock anew for each piece.
        limit.CancelAfter(VideoPlayer.Patience);
        using Stream stream = address is null ? File.OpenRead(path) : s_web.GetStreamAsync(address, limit.Token).GetAwaiter().GetResult();
        byte[] head = Fetch(stream, HeadBytes, limit);
        if (head.Length < HeadBytes || !IsAvi(head))
        {
            return null;
        }
        // The number in the head leaves out the first 8 bytes. As a long, the sum cannot overflow.
        long size = BinaryPrimitives.ReadUInt32LittleEndian(head.AsSpan(4)) + 8L;
        if (size is < HeadBytes or > Largest)
        {
            return null;
        }
        byte[] rest = Fetch(stream, (int)size - HeadBytes, limit);
        // A stream that ends before the told size gives null, not a shorter film.
        AviFilm? film = rest.Length == size - HeadBytes ? Read(rest) : null;
        if (film is not null && address is not null)
        {
            s_last = new(address, new(film));
        }
        return film;
    }

    /// <summary>
    /// The nearest picture: 2.5 seconds at 24 a second begin at picture 60. A start past the end
    /// becomes the count, where the reader returns 0 at once.
    /// </summary>
    public override IFilmReader Pictures(double from) => new PictureReader(this, (int)Math.Clamp(Math.Round(from * Info.FrameRate), 0, _pictures.Count));

    public override IFilmReader Sound(double from) => new SoundReader(this, from * _soundRate);

    /// <summary>Waits for each piece, but not for ever.</summary>
    /// <returns>Less than the size when there is no more.</returns>
    private static byte[] Fetch(Stream from, int size, CancellationTokenSource limit)
    {
        byte[] bytes = new byte[Math.Min(size, FirstRoom)];
        int at = 0;
        // Starts at 1 only to enter the loop; a read of 0 bytes ends it.
        for (int got = 1; got > 0 && at < size; at += got)
        {
            if (at == bytes.Length)
            {
                // Doubles up to the size: 3 MiB grow from 1 to 2 to 3.
                Array.Resize(ref bytes, (int)Math.Min(bytes.Length * 2L, size));
            }
            // Starts the clock again, so a slow film may take long in all as long as pieces keep
            // coming.
            limit.CancelAfter(VideoPlayer.Patience);
            got = from.ReadAsync(bytes.AsMemory(at), limit.Token).AsTask().GetAwaiter().GetResult();
        }
        return at == bytes.Length ? bytes : bytes[..at];
    }

    private static bool IsAvi(ReadOnlySpan<byte> head) => head.StartsWith("RIFF"u8) && head[8..].StartsWith("AVI "u8);

    /// <param name="file">All after the head.</param>
    /// <returns>Null when something in it is not of this kind.</returns>
    private static AviFilm? Read(byte[] file)
    {
        var pictures = new List<Range>();
        var sound = new List<Range>();
        (int width, int height, int scale, int rate, int channels, int soundRate) = (0, 0, 0, 0, 0, 0);
        bool isOther = false, isPicture = false;
        Walk(0, file.Length, 0);
        // The rate is compared as a whole number: 30000 / 1001 counts as 29 and passes, while 1 /
        // 2 counts as 0 and is refused.
        if (isOther || pictures.Count == 0 || width is < 2 or > MostPixels || height is < 2 or > MostPixels || (long)width * height > MostPixels
            || scale <= 0 || rate / scale is < 1 or > 60)
        {
            return null;
        }
        var samples = new List<byte>();
        foreach (Range piece in channels > 0 ? sound : [])
        {
            // Bytes are joined before they become samples, so a sample may be split between two
            // pieces.
            samples.AddRange(file.AsSpan(piece));
        }
        short[] all = MemoryMarshal.Cast<byte, short>(CollectionsMarshal.AsSpan(samples)).ToArray();
        float perSecond = rate / (float)scale;
        return new(file, pictures, all, channels, soundRate, new(width, height, perSecond, pictures.Count / perSecond, all.Length > 0));

        // Goes through the chunks between two places and calls itself for lists. Results go into
        // the variables above; once isOther is set, all levels stop.
        void Walk(int at, int end, int depth)
        {
            while (at <= end - 8 && !isOther)
            {
                ReadOnlySpan<byte> name = file.AsSpan(at, 4);
                uint size = BinaryPrimitives.ReadUInt32LittleEndian(file.AsSpan(at + 4));
                int from = at + 8;
                if (size > end - from)
                {
                    return; // cut off: what came before it plays
                }
                int to = from + (int)size;
                if (name.SequenceEqual("LIST"u8) && size >= 4)
                {
                    // Too deep a nesting refuses the whole film, which bounds the recursion.
                    isOther |= depth == Deepest;
                    if (!isOther)
                    {
                        // The first 4 bytes of a list are its type, not a chunk.
                        Walk(from + 4, to, depth + 1);
                    }
                }
                else if (name.SequenceEqual("strh"u8) && size >= 28)
                {
                    // Remembered for the "strf" chunk that follows, which does not say itself
                    // whether it describes pictures or sound.
                    isPicture = file.AsSpan(from).StartsWith("vids"u8);
                    if (isPicture)
                    {
                        isOther |= !file.AsSpan(from + 4).StartsWith("MPNG"u8) && !file.AsSpan(from + 4).StartsWith("JPEG"u8);
                        (scale, rate) = (Number(from + 20), Number(from + 24));
                    }
                }
                else if (name.SequenceEqual("strf"u8) && size >= 16)
                {
                    if (isPicture)
                    {
                        (width, height) = (Number(from + 4), Number(from + 8));
                    }
                    else
                    {
                        (channels, soundRate) = (Number(from) >> 16, Number(from + 4));
                        // Two 16-bit fields are read as one number: 0x00020001 holds kind 1 below
                        // and 2 channels above. The upper half of the number at 12 is the bits of
                        // a sample.
                        isOther |= Number(from) << 16 != 1 << 16 || Number(from + 12) >> 16 != 16 || channels is not (1 or 2) || soundRate is < 8000 or > 192000;
                    }
                }
                else if (name[2..].SequenceEqual("dc"u8))
                {
                    // Only the last two letters count; the two before them, the number of the
                    // stream, are not looked at.
                    pictures.Add(from..to);
                }
                else if (name[2..].SequenceEqual("wb"u8))
                {
                    sound.Add(from..to);
                }
                // Chunks begin at even places. The head taken off before has 12 bytes, so even
                // stays even.
                at = to + (to & 1);
            }
        }

        // Callers check the chunk's size first, so that all 4 bytes lie within it.
        int Number(int at) => BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(at));
    }

    /// <summary>
    /// The weak reference lets the memory of a film go once nothing plays it.
    /// </summary>
    private sealed record Fetched(Uri Address, WeakReference<AviFilm> Film);

    private sealed class PictureReader(AviFilm film, int next) : IFilmReader
    {
        private JpegReader? _jpeg;

        public int Read(Span<byte> into)
        {
            if (next >= film._pictures.Count)
            {
                return 0;
            }
            try
            {
                // Moves on before decoding, so a damaged picture is not tried again, and the
                // message below counts from 1.
                ArraySegment<byte> picture = film._file[film._pictures[next++]];
                (int, int) size = (film.Info.Width, film.Info.Height);
                // The JPEG reader is made at the first picture that needs it and then kept. When
                // it declines one, the general reader below gets its turn.
                if (!PngFile.IsPng(picture) && (_jpeg ??= new()).Read(picture, size, into))
                {
                    return into.Length;
                }
                // The buffer fits one size only. A picture of another size ends the film as if
                // there were no more.
                if (PictureFile.SizeOf(picture, MostPixels) != size)
                {
                    return 0;
                }
                PictureFile.Read(picture, size, into);
                return into.Length;
            }
            catch (Exception e) when (e is not OutOfMemoryException)
            {
                throw new IOException($"picture {next} of the film is damaged", e);
            }
        }

        public void Dispose()
        {
        }
    }

    /// <param name="next">In frames of the film's own sound. Between two of them lies a straight line.</param>
    private sealed class SoundReader(AviFilm film, double next) : IFilmReader
    {
        /// <summary>
        /// Fills the buffer with stereo at the mixer's rate and returns the bytes written. It needs
        /// a film with sound, as it divides by the number of channels.
        /// </summary>
        public int Read(Span<byte> into)
        {
            Span<short> room = MemoryMarshal.Cast<byte, short>(into);
            double step = film._soundRate / (double)Mixer.Rate;
            int frames = film._sound.Length / film._channels, done = 0;
            // Each step needs the frame after it too, so it stops before the last one. The place
            // is kept for the next call.
            for (; done + 1 < room.Length && next < frames - 1; done += 2, next += step)
            {
                int at = (int)next * film._channels;
                float share = (float)(next - (int)next);
                for (int side = 0; side < 2; side++)
                {
                    int here = at + side % film._channels;
                    // At 2.25 in stereo, the left side lies a quarter of the way from sample 4 to
                    // sample 6. In mono, side % 1 is 0, so both sides get the same sample.
                    room[done + side] = (short)(film._sound[here] + (film._sound[here + film._channels] - film._sound[here]) * share);
                }
            }
            return done * sizeof(short);
        }

        public void Dispose()
        {
        }
    }
}
