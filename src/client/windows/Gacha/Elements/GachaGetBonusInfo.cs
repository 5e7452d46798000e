namespace yxMobile;

/// <summary>The bonus prize that a question is about.</summary>
public sealed class GachaGetBonusInfo
{
    public string m_gachaItemId = "";
}
