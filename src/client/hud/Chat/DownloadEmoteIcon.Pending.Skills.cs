namespace yxMobile;

/// <summary>Shows the picture of an emote.</summary>
public sealed partial class DownloadEmoteIcon : Behaviour
{
    public static DownloadEmoteIcon Create(Node parent, int size, int depth) => parent.Add("EmoteIcon").Add<DownloadEmoteIcon>();

    public void SetIcon(int emoteId) => NotBuilt.Yet();
}
