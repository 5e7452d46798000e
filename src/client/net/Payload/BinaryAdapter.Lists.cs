namespace util;

public sealed partial class BinaryAdapter
{
    private bool _reported;

    /// <summary>More was read than the message has: the last values are not the server's.</summary>
    public bool IsCut => leftSize() < 0;

    /// <summary>Reads a list aside, so that the caller can keep its old one when the message is damaged. Memory grows only with what was read.</summary>
    /// <param name="count">As the message tells it; below 1 gives an empty list.</param>
    /// <param name="read">Reads one entry, of at least one byte.</param>
    /// <param name="lastMayBeShort">Fields that the last entry lacks read as 0.</param>
    /// <returns>Null when the message ends before the list does.</returns>
    public T[]? ReadList<T>(int count, Func<BinaryAdapter, T> read, bool lastMayBeShort = false)
    {
        List<T> entries = [];
        while (entries.Count < count && leftSize() > 0)
        {
            entries.Add(read(this));
        }
        if (entries.Count < count || IsCut && !(lastMayBeShort && count > 0))
        {
            ReportDamage($"A message ends inside a list of {count} entries.");
            return null;
        }
        return [.. entries];
    }

    /// <summary>Logs the first fault of a message; those that follow from it are left out.</summary>
    public void ReportDamage(string what)
    {
        if (!_reported)
        {
            _reported = true;
            Utilzq3d.log(Utilzq3d.LOG_WARN, Utilzq3d.LOG_USER_NETWORK, what);
        }
    }
}
