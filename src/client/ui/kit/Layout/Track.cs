namespace Kit;

/// <summary>One column or one line of a <see cref="Flow"/>, in units.</summary>
internal struct Track
{
    public float Wanted, Least, Size, Start;

    /// <summary>It takes spare room.</summary>
    public bool IsGreedy;

    /// <summary>It lies across its flow and has all of its room.</summary>
    public bool Fills;

    /// <summary>Gives each its size. Greedy ones get equal parts of what the others leave; where room is short, those give way that can.</summary>
    /// <returns>The room that nobody took; below 0 when they do not fit.</returns>
    public static float Share(Span<Track> tracks, float room)
    {
        float slack = 0;
        int greedy = 0;
        foreach (ref Track track in tracks)
        {
            track.IsGreedy |= track.Fills;
            track.Size = track.IsGreedy ? track.Least : track.Wanted;
            room -= track.Size;
            slack += track.Size - track.Least;
            greedy += track.IsGreedy ? 1 : 0;
        }
        if (room < 0 && slack > 0)
        {
            float share = Math.Min(-room / slack, 1);
            foreach (ref Track track in tracks)
            {
                track.Size -= MathF.Ceiling((track.Size - track.Least) * share);
            }
            return Math.Min(room + slack, 0);
        }
        if (room <= 0 || greedy == 0)
        {
            return room;
        }
        float level = Level(tracks, room);
        foreach (ref Track track in tracks)
        {
            track.Size = track.IsGreedy ? Math.Max(track.Size, MathF.Floor(level)) : track.Size;
        }
        return 0;
    }

    /// <summary>The size to which the spare room lifts the greedy tracks; those that are larger already stay out of it.</summary>
    private static float Level(ReadOnlySpan<Track> tracks, float spare)
    {
        float level = float.MaxValue, before;
        do
        {
            float sum = spare;
            int count = 0;
            foreach (ref readonly Track track in tracks)
            {
                if (track.IsGreedy && track.Size <= level)
                {
                    sum += track.Size;
                    count++;
                }
            }
            (before, level) = (level, sum / count);
        }
        while (level < before);
        return level;
    }
}
