/*
 * Builds a tab as one clickable row with a label and a count badge, and reports a click with the
 * Id that the subclass supplies. The count drives both look and use: setting batchNum repaints the
 * badge and then clears the mark of choice, so a chosen tab has to be marked after its count is
 * set. A new tab is hidden.
 */
namespace yxMobile;

/// <summary>A tab that tells how many items lie behind it. Without any it is grey, and a click does nothing.</summary>
public abstract class CountedTab
{
    private readonly Flow _frame;
    private readonly Label m_iconLabel, m_batchLabel;

    protected CountedTab(Flow tabs, string name)
    {
        _frame = tabs.Row(name, Sizes.Small).On(Ground.Row).Padded(Sizes.Wide, 0).Holding(Pivot.Centre).High(Sizes.TouchLeast);
        m_iconLabel = _frame.Text("Label");
        m_batchLabel = _frame.Badge("Count", "0", Tones.Greyed);
        Button = _frame.Clickable();
        Button.OnClick.Add(OnClickIcon);
        IsShown = false;
    }

    public Button Button { get; }

    /// <summary>Gets what the tab stands for.</summary>
    public Action<int>? ClickCallbackFunc { get; set; }

    public bool IsShown
    {
        get => _frame.Node.Active;
        set => _frame.SetShown(value);
    }

    public string Label
    {
        set => m_iconLabel.Text = value;
    }

    public int batchNum
    {
        get;
        set
        {
            field = value;
            m_batchLabel.Text = $"{value}";
            m_batchLabel.Node.Parent!.Get<Widget>()!.Colour = value == 0 ? Tones.Greyed : Tones.Reward;
            Mark(chosen: false);
        }
    }

    /// <summary>What a click reports.</summary>
    protected abstract int Id { get; }

    /// <summary>
    /// Mark and OnClickIcon both ask this, so a tab that looks disabled also ignores clicks. A
    /// subclass can loosen the rule.
    /// </summary>
    protected virtual bool IsUsable => batchNum != 0;

    public void OnClickIcon()
    {
        // Comes before the test for use, so a missing callback is logged even for an empty tab.
        if (ClickCallbackFunc is null)
        {
            Log.Error($"[error]{GetType().Name}:ClickCallbackFunc 未設定");
        }
        else if (IsUsable)
        {
            ClickCallbackFunc(Id);
        }
    }

    protected void Mark(bool chosen)
    {
        // An unusable tab keeps the plain ground even when it is the chosen one.
        _frame.Ground = chosen && IsUsable ? Ground.Chosen : Ground.Row;
        m_iconLabel.Toned(IsUsable ? Tone.Main : Tone.Disabled);
    }

    protected void HideCount() => m_batchLabel.Node.Parent!.Active = false;
}
