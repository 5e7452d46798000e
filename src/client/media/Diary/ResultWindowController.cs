namespace yxMobile;

/// <summary>The table of the day's records.</summary>
public sealed partial class ResultWindowController : Behaviour
{
    /// <summary>Reading clears it.</summary>
    public bool IsTapTitleButton
    {
        get => NotBuilt.Yet<bool>();
        set => NotBuilt.Yet();
    }

    public static ResultWindowController? Open() => NotBuilt.Yet<ResultWindowController?>();
}
