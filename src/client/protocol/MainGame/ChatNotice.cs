namespace yxMobile;

/// <summary>A line of chat as it arrives, with what its balloon needs. Messages of older servers end earlier.</summary>
internal struct ChatNotice
{
    public ChatLine Line;

    /// <summary>Of a ready-made line, else null.</summary>
    public int? PhraseId;

    /// <summary>Of the speaker, when the message tells it.</summary>
    public int Group;

    private int _seconds, _range, _subColour;
    private Vector3D _place;

    /// <summary>Kind, text, colour, and where it shows.</summary>
    /// <param name="numberFollows">The number of a ready-made line, whose open place the text fills, comes right behind the text.</param>
    public static ChatNotice Read(BinaryAdapter body, bool numberFollows)
    {
        int type = body.readInt32();
        string text = body.readStringS();
        int? phraseId = numberFollows ? body.readInt32() : null;
        int colour = body.readInt32(), category = body.readInt16();
        body.skipInt8(); // shown always: nothing depends on it
        return new()
        {
            Line = new(type, category, body.readUByte(), text, colour & 255, (colour >> 8) & 255, (colour >> 16) & 255),
            PhraseId = phraseId,
        };
    }

    public void ReadSpeaker(BinaryAdapter body) =>
        Line = Line with { TalksCharacterId = body.readInt32(), Name = body.readString16S(), NameId = body.readString8S() };

    /// <summary>The end that all have.</summary>
    /// <param name="hasTime">The time is there in any case.</param>
    public void ReadEnd(BinaryAdapter body, bool hasTime = false)
    {
        DateTime time = hasTime || body.leftSize() >= 1 ? Utilzq3d.FromUnixTime(unchecked((uint)body.readInt32())) : default;
        int logId = Next32(body), balloon = Next32(body);
        _seconds = body.leftSize() >= 1 ? body.readInt16() : 30;
        (int x, int z, _range) = body.leftSize() >= 1 ? (body.readInt16(), body.readInt16(), body.readInt16()) : default;
        _place = new(x, 0, z);
        Group = body.leftSize() >= 1 ? body.readInt32() : GameDataSet.OBJECT_GROUP_PC;
        _subColour = Next32(body) is var c and not 0 ? Utilzq3d.ABGR2ARGB(c) : 0;
        Line = Line with { ChatTime = time, LogId = logId, BalloonType = balloon };
        if (body.leftSize() >= 1)
        {
            Line = Line with { TalksCarrierType = body.readInt8(), TalksPlatformAccountId = body.readString8S(), TalksPlatformViewId = body.readString8S() };
        }
    }

    /// <param name="group">Of the speaker.</param>
    public readonly void ShowBalloon(int group) => Balloons.addBalloon(Line, Line.TargetDispMode == CMessageWindow.TARGETDISP_BACKLOG, group, _subColour, _seconds, _place, _range);

    private static int Next32(BinaryAdapter body) => body.leftSize() >= 1 ? body.readInt32() : 0;
}
