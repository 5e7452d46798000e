namespace yxMobile;

/// <summary>One pop-up of the adventure notifier: a sign, what has happened, and to what.</summary>
public sealed class AdventureNotifier_Base(CAdventureNotifier.EFFECT_TYPE m_effectType, NameLabel message) : Behaviour
{
    public CAdventureNotifier.EFFECT_TYPE EffectType => m_effectType;

    /// <summary>An empty message takes no room.</summary>
    public void SetMessage(string text)
    {
        message.Text = text;
        message.Label.SetShown(text.Length > 0);
    }
}
