/*
 * Decodes the loudness of a channel from a packet and multiplies it into that channel's spectrum.
 * The constructor reads the fixed layout: groups, places, and the two neighbours from which the
 * height of each later point is guessed. For a packet, Read fills an array from NewHeights with
 * two end heights and coded corrections. Apply then turns these into heights in the same array and
 * draws the line, so it may run only once per Read. The object itself keeps nothing from a packet.
 */
namespace Engine;

/// <summary>How loud each part of the spectrum is: a line through points whose places are fixed and whose heights come with each packet.</summary>
internal sealed class FloorCurve
{
    private const int Heights = 256, MostPoints = 65;

    /// <summary>From -140 dB to 0.</summary>
    private static readonly float[] s_loudness = [.. Enumerable.Range(1, Heights).Select(static i => (float)Math.Pow(10, (i - Heights) * 140.0 / Heights / 20))];

    private readonly Group[] _groups;
    /// <summary>
    /// Places, neighbours and heights share one index, the order of reading; _inOrder lists these
    /// indexes by rising place.
    /// </summary>
    private readonly int[] _groupOfPart, _places, _inOrder, _below, _above;
    private readonly int _factor, _range;

    public FloorCurve(PacketBits bits, Codebook[] books)
    {
        if (bits.Read(16) != 1)
        {
            throw new InvalidDataException("The loudness has an old form.");
        }
        _groupOfPart = new int[bits.Read(5)];
        for (int i = 0; i < _groupOfPart.Length; i++)
        {
            _groupOfPart[i] = bits.Read(4);
        }
        // Groups up to the highest number named are in the packet, even if no part uses them, and
        // must be read to reach what follows.
        _groups = new Group[_groupOfPart.Length == 0 ? 0 : _groupOfPart.Max() + 1];
        for (int i = 0; i < _groups.Length; i++)
        {
            _groups[i] = new(bits, books);
        }
        _factor = bits.Read(2) + 1;
        // 256 / _factor rounded up, so the highest height still hits the table: 85 * 3 = 255.
        _range = _factor switch
        {
            1 => 256,
            2 => 128,
            3 => 86,
            _ => 64,
        };
        int width = bits.Read(4);
        // The two ends come first. Other places have only width bits and stay below 1 << width, so
        // once equal ones are refused each lies between the ends and has both neighbours.
        List<int> places = [0, 1 << width];
        foreach (int group in _groupOfPart)
        {
            for (int i = 0; i < _groups[group].Points; i++)
            {
                places.Add(bits.Read(width));
            }
        }
        // NewHeights has room for no more points, and equal places would make DrawLine divide by a
        // width of 0.
        if (places.Count > MostPoints || places.Distinct().Count() != places.Count)
        {
            throw new InvalidDataException("The loudness has points that are too many or equal.");
        }
        _places = [.. places];
        _inOrder = [.. Enumerable.Range(0, _places.Length).OrderBy(i => _places[i])];
        _below = new int[_places.Length];
        _above = new int[_places.Length];
        // Only points read earlier count, because Apply goes in this order and needs their
        // finished heights.
        for (int i = 2; i < _places.Length; i++)
        {
            _below[i] = Enumerable.Range(0, i).Where(other => _places[other] < _places[i]).MaxBy(other => _places[other]);
            _above[i] = Enumerable.Range(0, i).Where(other => _places[other] > _places[i]).MinBy(other => _places[other]);
        }
    }

    /// <summary>Room for the heights of one channel.</summary>
    public static int[] NewHeights() => new int[MostPoints];

    /// <returns>False when the channel is silent.</returns>
    public bool Read(PacketBits bits, int[] heights)
    {
        if (!bits.ReadFlag())
        {
            return false;
        }
        int width = PacketBits.WidthOf(_range - 1), at = 2;
        (heights[0], heights[1]) = (bits.Read(width), bits.Read(width));
        foreach (int number in _groupOfPart)
        {
            Group group = _groups[number];
            int choices = group.Chooser?.Read(bits) ?? 0;
            for (int i = 0; i < group.Points; i++)
            {
                // The lowest ChoiceBits bits pick the book: with 2 bits, entry 6 picks book 2,
                // then book 1.
                heights[at++] = group.Books[choices & (group.Books.Length - 1)]?.Read(bits) ?? 0;
                choices >>= group.ChoiceBits;
            }
        }
        // A packet that ends too soon counts as silent, though the array is already changed.
        return !bits.IsOver;
    }

    /// <summary>Multiplies the spectrum with the curve.</summary>
    /// <param name="heights">As read; they are changed.</param>
    public void Apply(int[] heights, Span<float> spectrum)
    {
        Span<bool> isBend = stackalloc bool[_places.Length];
        isBend[0] = isBend[1] = true;
        for (int i = 2; i < _places.Length; i++)
        {
            int below = _below[i], above = _above[i];
            int told = heights[i], guess = HeightAt(_places[i], _places[below], heights[below], _places[above], heights[above]);
            // With a range of 256 and a guess of 100, told 3 gives 98 and 4 gives 102; from 200 on
            // only the upper side has room, so 200 gives 200.
            int down = guess, up = _range - guess;
            heights[i] = guess;
            if (told == 0)
            {
                continue;
            }
            // The guess lay on the line between the neighbours, so they must be drawn too. A point
            // told 0 is left out unless a later one leans on it.
            isBend[below] = isBend[above] = isBend[i] = true;
            // Odd ones go down and even ones up; where one side has no more room, the rest all go to the other.
            heights[i] = told >= Math.Min(down, up) * 2 ? up > down ? told - down + guess : guess - told + up - 1
                : (told & 1) != 0 ? guess - (told + 1) / 2 : guess + told / 2;
        }
        int last = 0;
        foreach (int point in _inOrder.AsSpan(1))
        {
            if (isBend[point])
            {
                DrawLine(spectrum, _places[last], heights[last] * _factor, _places[point], heights[point] * _factor);
                last = point;
            }
        }
        // Beyond the last place the height stays level.
        if (_places[last] < spectrum.Length)
        {
            DrawLine(spectrum, _places[last], heights[last] * _factor, spectrum.Length, heights[last] * _factor);
        }
    }

    private static int HeightAt(int place, int fromPlace, int from, int toPlace, int to)
    {
        int far = Math.Abs(to - from) * (place - fromPlace) / (toPlace - fromPlace);
        return to < from ? from - far : from + far;
    }

    private static void DrawLine(Span<float> spectrum, int fromPlace, int from, int toPlace, int to)
    {
        // Whole steps only, with the remainder gathered in sum: from 0 to 7 over 3 places, step is
        // 2 and rest 1, which gives 0, 2, 4. The end is left to the next line, so no value is
        // multiplied twice.
        int width = toPlace - fromPlace, step = (to - from) / width, rest = Math.Abs(to - from) - Math.Abs(step) * width, extra = to < from ? -1 : 1;
        for (int place = fromPlace, height = from, sum = 0; place < Math.Min(toPlace, spectrum.Length); place++)
        {
            // Corrections are not limited to the range, so a height may leave the table.
            spectrum[place] *= s_loudness[Math.Clamp(height, 0, Heights - 1)];
            height += step;
            sum += rest;
            if (sum >= width)
            {
                sum -= width;
                height += extra;
            }
        }
    }

    /// <summary>Points whose heights are coded in the same way.</summary>
    private sealed class Group
    {
        public Group(PacketBits bits, Codebook[] books)
        {
            Points = bits.Read(3) + 1;
            ChoiceBits = bits.Read(2);
            Chooser = ChoiceBits == 0 ? null : books[bits.Read(8)];
            Books = new Codebook?[1 << ChoiceBits];
            for (int i = 0; i < Books.Length; i++)
            {
                // Stored one higher, so that 0 can mean no book.
                int book = bits.Read(8) - 1;
                Books[i] = book < 0 ? null : books[book];
            }
        }

        public int Points { get; }

        public int ChoiceBits { get; }

        /// <summary>Its entry says for each point which of the books codes it.</summary>
        public Codebook? Chooser { get; }

        /// <summary>Null: the height is 0.</summary>
        public Codebook?[] Books { get; }
    }
}
