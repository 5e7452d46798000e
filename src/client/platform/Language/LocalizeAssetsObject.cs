namespace yxMobile;

/// <summary>Shows the one of three objects that is in the player's language.</summary>
[Spare]
public sealed class LocalizeAssetsObject : Behaviour
{
    public Node? m_ObjJa;
    public Node? m_ObjEn;
    public Node? m_ObjZh;

    protected override void Created()
    {
        string language = LocalizeSettings.GetSelectedLanguage();
        Show(m_ObjJa, language == "ja");
        Show(m_ObjZh, language == "zh-tw");
        Show(m_ObjEn, language is not ("ja" or "zh-tw"));
    }

    private static void Show(Node? node, bool on)
    {
        if (node.Live())
        {
            node.Active = on;
        }
    }
}
