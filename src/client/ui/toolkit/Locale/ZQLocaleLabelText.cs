namespace yxMobile;

/// <summary>Fills labels that are named after their texts, once.</summary>
[Spare]
public sealed class ZQLocaleLabelText : Behaviour
{
    /// <summary>Also those of all nodes below.</summary>
    public bool m_recursive;

    public bool m_replaceGPadKeyword;

    public void SetLabel(Node obj, bool recursive)
    {
        if (obj.Get<Label>() is { } label)
        {
            label.Text = ZQUITools.GetLocaleMessage(obj.Name, label.Text, false, m_replaceGPadKeyword);
        }
        if (recursive)
        {
            foreach (Node child in obj.Children)
            {
                SetLabel(child, true);
            }
        }
    }

    protected override void Started() => SetLabel(Node, m_recursive);
}
