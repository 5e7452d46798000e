namespace MirelAds;

/// <summary>What an ad gives its panel.</summary>
/// <param name="mColor">The ground of the end screen.</param>
/// <param name="fColor">The text of its button.</param>
/// <param name="volume">0 to 1.</param>
/// <param name="mute">Starts without sound.</param>
public sealed class ZQAdInfo(MirelAdSrcData srcData, MirelAdVideoSkipTypes skipType, Colour mColor, Colour fColor, float volume, bool mute)
{
    internal static readonly Colour EndScreen = Tones.AdEnd;

    public readonly MirelAdSrcData m_srcData = srcData;
    public readonly MirelAdVideoSkipTypes m_skipType = skipType;
    public readonly Colour m_backgroundColor = mColor, m_fontColor = fColor;
    public readonly float m_volume = volume;
    public readonly bool m_mute = mute;

    /// <summary>The ad's icon, once the panel has read it.</summary>
    public Texture? m_image;
}
