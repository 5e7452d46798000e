namespace yxMobile;

/// <summary>One pop-up of the adventure notifier: a sign, what has happened, and to what.</summary>
public sealed class AdventureNotifier_Base(NameLabel message) : Behaviour
{
    /// <summary>An empty message takes no room.</summary>
    public void SetMessage(string text)
    {
        message.Text = text;
        message.Label.SetShown(text.Length > 0);
    }
}
