namespace yxMobile;

/// <summary>Control of a window's title: it asks its owner for the text.</summary>
public sealed class GachaTitleBGContorl : Behaviour
{
    /// <summary>Answers with <see cref="SetLabel"/>.</summary>
    public required DressUpGachaControl m_owner { private get; init; }

    public required Label m_label { private get; init; }

    public void SetLabel(string text) => m_label.Text = text;

    public void SetupTitleBGLabel() => m_owner.OnSetupWindowTitleLabel(this);

    protected override void TurnedOn() => SetupTitleBGLabel();

    protected override void Started() => SetupTitleBGLabel();
}
