namespace yxMobile;

/// <summary>A line of chat or of the system, as the log takes it.</summary>
public sealed record ChatLine(int MsgType, int Category, int TargetDispMode, string Text, int R, int G, int B)
{
    /// <summary>Who speaks; the id is 0 for nobody.</summary>
    public int TalksCharacterId { get; init; }
    public string Name { get; init; } = "";
    public string NameId { get; init; } = "";

    /// <summary>To whom, when it is for one player.</summary>
    public int ToCharacterId { get; init; }
    public string ToName { get; init; } = "";
    public string ToNameId { get; init; } = "";

    /// <summary>With whom the player talks here, whoever spoke this line.</summary>
    public int TellCharacterId { get; init; }
    public string GuildId { get; init; } = "";

    /// <summary>Of the guild, or of the talk with one player.</summary>
    public string GroupName { get; init; } = "";

    /// <summary>Local time; the smallest one when the server sent none.</summary>
    public DateTime ChatTime { get; init; }

    /// <summary>Rises with each line of a zone; 0 for a line that the server does not count.</summary>
    public int LogId { get; init; }

    /// <summary>0 for a line without a balloon.</summary>
    public int BalloonType { get; init; }
    public int TalksCarrierType { get; init; }
    public string TalksPlatformAccountId { get; init; } = "";
    public string TalksPlatformViewId { get; init; } = "";
    public string ToPlatformAccountId { get; init; } = "";
    public string ToPlatformViewId { get; init; } = "";
}
