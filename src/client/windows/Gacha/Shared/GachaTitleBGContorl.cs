namespace yxMobile;

/// <summary>Control of a window's title: it asks its owner for the text.</summary>
public sealed class GachaTitleBGContorl : Behaviour
{
    /// <summary>Hears "OnSetupWindowTitleLabel" with this title, and answers with <see cref="SetLabel"/>.</summary>
    public Node? m_owner;

    public Label? m_label;

    public void SetLabel(string text) => m_label?.Text = text;

    public void SetupTitleBGLabel() => m_owner?.Tell("OnSetupWindowTitleLabel", this);

    protected override void TurnedOn() => SetupTitleBGLabel();

    protected override void Started() => SetupTitleBGLabel();
}
