namespace ScreenShot;

/// <summary>One kind of stamp.</summary>
public sealed class StampData
{
    public int Id { get; init; }

    public string Name { get; init; } = "";

    public string FileName { get; init; } = "";

    /// <summary>Null until its picture was asked for.</summary>
    public ServerPicture? ImageCache { get; set; }

    /// <summary>Milliseconds of the client's clock: when its picture was asked for last.</summary>
    public long TimeStamp { get; set; }

    /// <summary>It is on the screen, and keeps its picture.</summary>
    public bool IsNowView { get; set; }
}
