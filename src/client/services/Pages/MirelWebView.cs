namespace yxMobile;

/// <summary>A page inside the game.</summary>
public sealed partial class MirelWebView : Behaviour
{
    public const string Path = "prefabs/orvLUMO/MirelWebView";
    public string m_url = "";

    /// <summary>What the page's script says.</summary>
    public Action<string>? onCallback;
    public Action? onClose;

    public void SetTitle(string title) => NotBuilt.Yet();
}
