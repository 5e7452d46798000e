namespace yxMobile;

/// <summary>Finds what the guide says among the texts, and marks it.</summary>
public static class ZozavurUtil
{
    private const string m_zozavurMarker = "zozavur", EffectPath = "effect/Particle/ParticleObjZozavur2";

    /// <summary>The guide's names.</summary>
    private static readonly int[] s_keywords = [745, 746, 747];

    /// <returns>True when the guide is named.</returns>
    public static bool findZozavurKeyword(string? text)
    {
        foreach (int keyword in s_keywords)
        {
            if (!string.IsNullOrEmpty(text) && Util.getGameMessage(keyword) is { Length: > 0 } word && text.Contains(word, StringComparison.Ordinal))
            {
                return true;
            }
        }
        return false;
    }

    /// <summary>Gives the guide's pages its mark and its colour.</summary>
    public static string convertZozavurControlMessage(string message) =>
        string.Join(FormatTextCodeToUICode.PageEnd, message.Split(FormatTextCodeToUICode.PageEnd)
            .Select(static page => findZozavurKeyword(page) ? $"@m[{m_zozavurMarker}]{Tone.Good.MarkInMessage(page)}" : page));

    /// <returns>False when the interface has no such mask.</returns>
    public static bool createZozavurScreenMask()
    {
        ZozavurScreenMask.Instance?.SetAlpha(MenuNavi.MaskAlpha);
        return ZozavurScreenMask.Instance is not null;
    }

    public static void releaseZozavurScreenMask(bool used)
    {
        if (used)
        {
            ZozavurScreenMask.Instance?.SetVisible(false);
        }
    }

    /// <summary>Sparkles around the own character.</summary>
    public static Node? createZozavurEffect()
    {
        Node? effect = ZQResources.Load<Node>(EffectPath, true)?.Copy();
        effect?.Position = Game.m_myCharacter?.getEngineObject()?.Position ?? default;
        return effect;
    }

    /// <returns>Null, for the caller's field.</returns>
    public static Node? releaseZozavurEffect(Node? effect)
    {
        Scene.DestroyNow(effect);
        return null;
    }
}
