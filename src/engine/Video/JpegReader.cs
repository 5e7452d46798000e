/*
 * Decodes baseline JPEG pictures into four-byte pixels. Read walks through the parts of the file;
 * the Take methods check them and store steps, symbol tables and the layout of the channels in
 * fields, and at the scan Draw takes over. Draw has ReadBlock turn the bits into rows of light and
 * colour, then mixes these into pixels. A form it does not know gives false before a pixel is
 * written, while damage inside the scan throws and may leave the picture half drawn. Tables stay
 * from one picture to the next until a file replaces them.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>
/// Reads the pictures of a film one after the other, with the same few arrays. The library would make new ones for each, which is 20 MB of garbage a
/// second. One thread at a time.
/// </summary>
/// <remarks>
/// It knows the forms that the game's films have: one scan, and as many samples of colour as of light or one block of colour beside up to four of
/// light. The library reads the others.
/// </remarks>
internal sealed class JpegReader
{
    private const int Side = 8, Channels = 3, MostBlocks = 4; // values along a block; blocks of one channel that come together

    private const byte StartOfPicture = 0xD8, Tables = 0xC4, Frame = 0xC0, Steps = 0xDB, Scan = 0xDA, Restarts = 0xDD, Adobe = 0xEE;

    /// <summary>Where the values of a block lie, in the order in which they come.</summary>
    private static readonly byte[] s_places = MakePlaces();

    /// <summary>The waves of which a row or a column is made, the flat one first, and each as a whole.</summary>
    private static readonly float[][] s_heights = [.. Enumerable.Range(0, Side).Select(static wave => Enumerable.Range(0, Side).Select(at =>
        (wave == 0 ? MathF.Sqrt(0.5f) : 1) * 0.5f * MathF.Cos((2 * at + 1) * wave * MathF.PI / 16)).ToArray())];

    /// <summary>
    /// Must stay below s_heights: static fields are set in the order in which they are written.
    /// </summary>
    private static readonly Vector256<float>[] s_waves = Array.ConvertAll(s_heights, static wave => Vector256.Create(wave));

    /// <summary>For each kind (first or later value of a block) and number: what the next 16 bits begin with, as its length and the symbol.</summary>
    private readonly ushort[][] _symbols = [.. Enumerable.Range(0, 8).Select(static _ => new ushort[1 << 16])];

    /// <summary>
    /// Kept in the order in which they come in the file, so they are looked up by a value's number
    /// and not by its place in the block.
    /// </summary>
    private readonly float[][] _steps = [.. Enumerable.Range(0, 4).Select(static _ => new float[Side * Side])];
    /// <summary>
    /// _waves holds one block on its way, a vector for each wave down the block. _rows holds the
    /// finished rows of all blocks that come together, light first, then blue, then red: at most 3
    /// * 4 * 8 = 96.
    /// </summary>
    private readonly Vector256<float>[] _waves = new Vector256<float>[Side], _rows = new Vector256<float>[Channels * MostBlocks * Side];

    /// <summary>One block of each colour covers all blocks of light that come with it.</summary>
    private bool _sharesColour;

    /// <summary>
    /// By channel: its table of steps, its two symbol tables as indices into _symbols, and the flat
    /// value of its previous block.
    /// </summary>
    private readonly int[] _stepsOf = new int[Channels], _firstOf = new int[Channels], _laterOf = new int[Channels], _last = new int[Channels];

    /// <param name="pixels">Room for a picture of this size, four bytes a pixel. They come bottom row first.</param>
    /// <returns>False when it has another form or size. Throws when it is damaged.</returns>
    public bool Read(ReadOnlySpan<byte> file, (int Width, int Height) size, Span<byte> pixels)
    {
        if (file.Length < 4 || file[0] != 0xFF || file[1] != StartOfPicture)
        {
            return false;
        }
        (int across, int down) = (0, 0);
        // A part is 0xFF, its kind and a length that counts its own two bytes but not the two
        // before it. So the content starts at 4 and has length - 2 bytes, and the next part is 2 +
        // length further on.
        for (int at = 2; at + 4 <= file.Length && file[at] == 0xFF;)
        {
            byte kind = file[at + 1];
            int length = BinaryPrimitives.ReadUInt16BigEndian(file[(at + 2)..]);
            if (length < 2 || length > file.Length - at - 2)
            {
                return false;
            }
            ReadOnlySpan<byte> part = file.Slice(at + 4, length - 2);
            at += 2 + length;
            switch (kind)
            {
                // The guards do the work: a part that was taken matches no case, and the loop goes
                // on. Kinds that are not listed are skipped. The range refuses the other kinds of
                // frame.
                case Steps when !TakeSteps(part):
                case Tables when !TakeTables(part):
                case Frame when !TakeFrame(part, size, out across, out down):
                case Restarts or Adobe or (> Frame and < 0xD0 and not Tables):
                    return false;
                case Scan:
                    if (across == 0 || !TakeScan(part))
                    {
                        return false;
                    }
                    Draw(new(file[at..]), size, across, down, MemoryMarshal.Cast<byte, uint>(pixels));
                    return true;
            }
        }
        return false;
    }

    /// <summary>
    /// Goes along the diagonals, upwards on even ones and downwards on odd ones, so the places
    /// begin 0, 1, 8, 16, 9, 2.
    /// </summary>
    private static byte[] MakePlaces()
    {
        byte[] places = new byte[Side * Side];
        int n = 0;
        for (int diagonal = 0; diagonal < 2 * Side - 1; diagonal++)
        {
            for (int i = Math.Max(0, diagonal - Side + 1); i <= Math.Min(diagonal, Side - 1); i++)
            {
                int row = diagonal % 2 == 0 ? diagonal - i : i;
                places[n++] = (byte)(row * Side + diagonal - row);
            }
        }
        return places;
    }

    private bool TakeSteps(ReadOnlySpan<byte> part)
    {
        for (; part.Length > Side * Side; part = part[(1 + Side * Side)..])
        {
            // The upper four bits tell the width of the values and the lower four the number, so
            // one comparison refuses both wide values and a number above 3.
            if (part[0] >= _steps.Length)
            {
                return false; // 16 bits each
            }
            for (int i = 0; i < Side * Side; i++)
            {
                _steps[part[0]][i] = part[1 + i];
            }
        }
        return part.Length == 0;
    }

    private bool TakeTables(ReadOnlySpan<byte> part)
    {
        const int Head = 17;
        while (part.Length >= Head)
        {
            ReadOnlySpan<byte> counts = part[1..Head];
            (int kind, int number, int all) = (part[0] >> 4, part[0] & 15, 0);
            foreach (byte count in counts)
            {
                all += count;
            }
            // Also makes sure that the symbols, which follow the 16 counts, are all there before
            // they are read below.
            if (kind > 1 || number > 3 || part.Length < Head + all)
            {
                return false;
            }
            ushort[] table = _symbols[kind * 4 + number];
            int code = 0, symbol = Head;
            for (int length = 1; length <= counts.Length; length++)
            {
                // A code of this length fills all entries that begin with it. With two codes of
                // length 2, the first takes entries 0 to 16383 and the second 16384 to 32767;
                // symbol 5 is stored there as 0x0205.
                int same = 1 << (16 - length);
                for (int i = 0; i < counts[length - 1]; i++, code += same)
                {
                    if (code + same > table.Length)
                    {
                        return false;
                    }
                    table.AsSpan(code, same).Fill((ushort)(length << 8 | part[symbol++]));
                }
            }
            // Clears what an earlier table left. An entry of 0 has length 0, by which Symbol knows
            // a code that does not exist.
            table.AsSpan(code).Clear();
            part = part[symbol..];
        }
        return part.Length == 0;
    }

    private bool TakeFrame(ReadOnlySpan<byte> part, (int Width, int Height) size, out int across, out int down)
    {
        const int Head = 6;
        (across, down) = (0, 0);
        if (part.Length != Head + 3 * Channels || part[0] != 8 || part[5] != Channels
            || BinaryPrimitives.ReadUInt16BigEndian(part[1..]) != size.Height || BinaryPrimitives.ReadUInt16BigEndian(part[3..]) != size.Width)
        {
            return false;
        }
        (across, down) = (part[Head + 1] >> 4, part[Head + 1] & 15);
        byte colour = part[Head + 4];
        // With 0x22 for light and 0x11 for both colours, four blocks of light come with one of
        // each colour, six in all. If light has a single block too, nothing is shared.
        _sharesColour = colour == 0x11 && across * down > 1;
        for (int channel = 0; channel < Channels; channel++)
        {
            ReadOnlySpan<byte> told = part[(Head + 3 * channel)..];
            if (told[0] != channel + 1 || told[1] != (channel == 0 || !_sharesColour ? part[Head + 1] : colour) || told[2] >= _steps.Length)
            {
                return false;
            }
            _stepsOf[channel] = told[2];
        }
        return across * down is > 0 and <= MostBlocks;
    }

    /// <summary>
    /// Stores which symbol tables each channel uses; those for later values lie four further on in
    /// _symbols. The flat values start from 0 again, as they must not carry over from the picture
    /// before.
    /// </summary>
    private bool TakeScan(ReadOnlySpan<byte> part)
    {
        if (part.Length != 4 + 2 * Channels || part[0] != Channels)
        {
            return false;
        }
        for (int channel = 0; channel < Channels; channel++)
        {
            (int first, int later) = (part[2 + 2 * channel] >> 4, part[2 + 2 * channel] & 15);
            if (part[1 + 2 * channel] != channel + 1 || first > 3 || later > 3)
            {
                return false;
            }
            (_firstOf[channel], _laterOf[channel], _last[channel]) = (first, 4 + later, 0);
        }
        return true;
    }

    /// <summary>
    /// Goes through the picture in groups of blocks. Blocks beyond the right or top edge of the
    /// output are still read, because the bits after them can be found in no other way.
    /// </summary>
    private void Draw(Bits bits, (int Width, int Height) size, int across, int down, Span<uint> pixels)
    {
        int lights = across * down, colours = _sharesColour ? 1 : lights;
        Span<Vector256<float>> blue = _rows.AsSpan(lights * Side), red = blue[(colours * Side)..];
        for (int top = 0; top < size.Height; top += down * Side)
        {
            for (int left = 0; left < size.Width; left += across * Side)
            {
                for (int block = 0; block < lights + 2 * colours; block++)
                {
                    // Blocks come as light, then blue, then red. With four of light and one of
                    // each colour, block 4 is channel 1 and block 5 is channel 2.
                    ReadBlock(ref bits, block < lights ? 0 : 1 + (block - lights) / colours, _rows.AsSpan(block * Side, Side));
                }
                for (int block = 0; block < lights; block++)
                {
                    (int column, int line) = (block % across * Side, block / across * Side);
                    int x = left + column, y = top + line;
                    // The column of the colour block for each of the eight pixels. With two blocks
                    // across, the second one (column 8) gets 4, 4, 5, 5, 6, 6, 7, 7.
                    Vector256<int> shared = (Vector256<int>.Indices + Vector256.Create(column)) / across;
                    for (int row = 0; row < Side && y + row < size.Height && x < size.Width; row++)
                    {
                        int light = block * Side + row, colour = (line + row) / down;
                        Vector256<uint> mixed = _sharesColour
                            ? Mix(_rows[light], Vector256.Shuffle(blue[colour], shared), Vector256.Shuffle(red[colour], shared))
                            : Mix(_rows[light], blue[light], red[light]);
                        // Counted from the last row, since the bottom one comes first. At the
                        // right edge fewer than eight pixels may be left: with a width of 20 and x
                        // at 16, four. CopyTo would throw on so short a span.
                        Span<uint> into = pixels.Slice((size.Height - 1 - y - row) * size.Width + x, Math.Min(Side, size.Width - x));
                        if (into.Length == Side)
                        {
                            mixed.CopyTo(into);
                        }
                        else
                        {
                            for (int i = 0; i < into.Length; i++)
                            {
                                into[i] = mixed[i];
                            }
                        }
                    }
                }
            }
        }
    }

    private void ReadBlock(ref Bits bits, int channel, Span<Vector256<float>> rows)
    {
        float[] steps = _steps[_stepsOf[channel]];
        Array.Clear(_waves);
        // The file holds the difference from the previous block of the same channel, so blocks
        // must be read in order and none left out.
        _last[channel] += bits.Number(bits.Symbol(_symbols[_firstOf[channel]]));
        _waves[0] = s_waves[0] * (_last[channel] * steps[0]);
        int lowest = 0; // the last wave down the block that is not silent
        ushort[] symbols = _symbols[_laterOf[channel]];
        for (int i = 1; i < Side * Side; i++)
        {
            // The upper half is how many zeros come first, the lower half how many bits the value
            // has. 0x23 at i = 1 skips to i = 3 and reads three bits.
            int symbol = bits.Symbol(symbols), skipped = symbol >> 4, length = symbol & 15;
            if (length == 0 && skipped < 15)
            {
                break;
            }
            i += skipped;
            if (length == 0)
            {
                // Sixteen zeros: fifteen were added above, and the loop adds the last.
                continue;
            }
            if (i >= Side * Side)
            {
                throw new InvalidDataException("A block is too long.");
            }
            int place = s_places[i], row = place / Side;
            // Adds the value's wave across the block at once, which leaves just the sum down the
            // block for the loop below.
            _waves[row] += s_waves[place % Side] * (bits.Number(length) * steps[i]);
            lowest = Math.Max(lowest, row);
        }
        for (int y = 0; y < Side; y++)
        {
            // The flat wave has the same height everywhere, so its first value serves all rows. A
            // block with nothing but a flat value of 200 gives 200 / 8 = 25 throughout.
            Vector256<float> sum = _waves[0] * s_heights[0][0];
            for (int wave = 1; wave <= lowest; wave++)
            {
                sum += _waves[wave] * s_heights[wave][y];
            }
            rows[y] = sum;
        }
    }

    /// <summary>From light and two differences of colour to red, green and blue.</summary>
    private static Vector256<uint> Mix(Vector256<float> light, Vector256<float> blue, Vector256<float> red)
    {
        // 128 moves the values from around zero to the range of a byte; the half makes the cut to
        // whole numbers below round to the nearest.
        light += Vector256.Create(128.5f);
        return Byte(light + red * 1.402f) | Byte(light - blue * 0.344136f - red * 0.714136f) << 8 | Byte(light + blue * 1.772f) << 16
            | Vector256.Create(0xFF000000);

        // Limited before it is shifted, or a value outside 0 to 255 would spill into the
        // neighbouring colours.
        static Vector256<uint> Byte(Vector256<float> value) =>
            Vector256.ConvertToInt32(Vector256.Min(Vector256.Max(value, Vector256<float>.Zero), Vector256.Create(255f))).AsUInt32();
    }

    /// <summary>The numbers of a scan. After its end come zeros.</summary>
    private ref struct Bits(ReadOnlySpan<byte> from)
    {
        private readonly ReadOnlySpan<byte> _from = from;
        private int _at, _count;
        private ulong _bits; // the next one is the highest

        public int Symbol(ushort[] table)
        {
            // 32 bits are enough for a symbol and the number after it, at most 16 each. Number
            // does not fill up itself, so no more than one may follow each call of this.
            if (_count < 32)
            {
                Fill();
            }
            int found = table[_bits >> 48], length = found >> 8;
            if (length == 0)
            {
                throw new InvalidDataException("It has a symbol that no table knows.");
            }
            Skip(length);
            return found & 0xFF;
        }

        /// <param name="length">Bits, at most 16. Numbers that begin with 0 are negative.</param>
        public int Number(int length)
        {
            // Must come first: a shift by 64 counts as a shift by 0 and would return bits that
            // belong to what follows.
            if (length == 0)
            {
                return 0;
            }
            if (length > 16)
            {
                throw new InvalidDataException("It has a number that is too long.");
            }
            int number = (int)(_bits >> (64 - length));
            Skip(length);
            // Three bits 101 are 5, while 010 is 2 - 8 + 1 = -5. So three bits stand for -7 to -4
            // and 4 to 7.
            return number >> (length - 1) == 0 ? number - (1 << length) + 1 : number;
        }

        private void Skip(int length)
        {
            _bits <<= length;
            _count -= length;
        }

        /// <summary>
        /// Puts whole bytes right below the bits that are still there, until at least 57 are ready.
        /// This relies on the unused low bits being zero, which the shift in Skip ensures.
        /// </summary>
        private void Fill()
        {
            for (; _count <= 56; _count += 8)
            {
                int next = _at < _from.Length ? _from[_at] : 0;
                // Within a scan, 0xFF is followed by a 0 that is no data, and both are passed over
                // together. Any other byte after it starts a new part: _at then stays where it is,
                // so zeros come from there on.
                if (next == 0xFF && _at + 1 < _from.Length && _from[_at + 1] != 0)
                {
                    next = 0; // the end of the scan
                }
                else
                {
                    _at += next == 0xFF ? 2 : 1;
                }
                _bits |= (ulong)next << (56 - _count);
            }
        }
    }
}
