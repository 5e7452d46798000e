namespace Server;

/// <summary>Shows the guidance that otherwise comes once, after the first draw.</summary>
public sealed class DressUpCommand : IChatCommand
{
    public string Usage => "!dressup";

    public Words Help => new("きせかえの案内を見る", "the guidance for dressing up", "顯示換裝說明");

    public bool Run(Character me, string argument)
    {
        GuidancePictures.Show(me.Player!);
        return true;
    }
}
