namespace util;

public sealed partial class BinaryAdapter
{
    /// <summary>How many entries follow. A damaged message never makes the client prepare for more than it can hold.</summary>
    /// <param name="least">Bytes that each entry has at least.</param>
    public int readCount(int least)
    {
        int count = readInt32();
        int most = Math.Max(0, leftSize()) / least;
        if (count >= 0 && count <= most)
        {
            return count;
        }
        ReportDamage($"A message tells of {count} entries and has room for {most}.");
        return count < 0 ? 0 : most;
    }
}
