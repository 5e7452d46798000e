using System.Collections;

namespace yxMobile;

/// <summary>A picture with words in it: one for Japanese, one for all others.</summary>
[Spare]
public sealed class ZQUILocaleTexture : Behaviour
{
    /// <summary>Null for the picture of its own node.</summary>
    public Picture? m_target;

    public Texture? m_masterTextre;
    public Texture? m_slaveTexter;

    /// <summary>Localized anew whenever the language changes, for as long as it runs.</summary>
    public IEnumerator LocalizUpdate()
    {
        while (m_target.Live())
        {
            m_target.Texture = ZQUITools.IsMasterLocale() ? m_masterTextre : m_slaveTexter;
            yield return null;
        }
    }

    protected override void Started()
    {
        m_target ??= Node.Get<Picture>();
        if (m_target.Live())
        {
            m_target.Texture = m_masterTextre;
        }
    }
}
