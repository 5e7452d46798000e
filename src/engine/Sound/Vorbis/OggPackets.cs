namespace Engine;

/// <summary>The packets of the first stream in an OGG file that lies in memory. Each call reads on, so a damaged file has an end as well.</summary>
internal sealed class OggPackets(byte[] file)
{
    private const int PageHead = 27, Serial = 14, Segments = 26, FullSegment = 255;

    private int _page, _segment, _at;

    /// <summary>Where the next packet begins, to come back to it.</summary>
    public (int Page, int Segment, int At) Place
    {
        get => (_page, _segment, _at);
        set => (_page, _segment, _at) = value;
    }

    /// <returns>False at the end of the file.</returns>
    public bool Next(PacketBits into)
    {
        into.Clear();
        while (true)
        {
            while (_at == 0 || _segment == file[_page + Segments])
            {
                if (!TurnPage())
                {
                    return false;
                }
            }
            int length = file[_page + PageHead + _segment];
            if (length > file.Length - _at)
            {
                return false;
            }
            into.Add(file.AsSpan(_at, length));
            _segment++;
            _at += length;
            if (length < FullSegment)
            {
                return true;
            }
        }
    }

    private bool TurnPage()
    {
        ReadOnlySpan<byte> page = file.AsSpan(_at);
        if (page.Length < PageHead || !page.StartsWith("OggS"u8) || page.Length < PageHead + page[Segments])
        {
            return false;
        }
        bool isOther = !page.Slice(Serial, 4).SequenceEqual(file.AsSpan(Serial, 4));
        (_page, _segment) = (_at, isOther ? page[Segments] : 0);
        _at += PageHead + page[Segments];
        if (isOther)
        {
            foreach (byte length in page.Slice(PageHead, page[Segments]))
            {
                _at += length;
            }
            _at = Math.Min(_at, file.Length);
        }
        return true;
    }
}
