namespace yxMobile;

/// <summary>One tab below the quest list.</summary>
public sealed class QuestFooterIcon : Behaviour
{
    private readonly Button _button;
    private readonly Label? _badge;

    private Status m_status;

    internal QuestFooterIcon(Button button, FooterIndex id)
    {
        (_button, footerId) = (button, id);
        button.OnClick.Add(OnClickIcon);
        if (id == FooterIndex.Book)
        {
            _badge = button.Pinned(Pivot.TopRight).Badge("Count", "", Tones.Danger);
            ShowBookCount(_badge);
        }
    }

    public enum FooterIndex
    {
        All, Story, Repeat, Marathon, Complete, Book, Tower
    }

    public enum Status
    {
        Enable, Disable, Select
    }

    public FooterIndex footerId { get; }

    /// <summary>The story's tab never changes: it leads to the road map.</summary>
    public Status status
    {
        get => m_status;
        set
        {
            if (footerId == FooterIndex.Story)
            {
                return;
            }
            m_status = value;
            _button.IsEnabled = value != Status.Disable;
            _button.Node.Get<ButtonSkin>()!.Kind = value == Status.Select ? ButtonKind.Paper : ButtonKind.Plain;
        }
    }

    public void OnClickIcon()
    {
        if (m_status != Status.Disable)
        {
            Game.m_adventureNoteWindow.OnClickFooter(footerId);
        }
    }

    private static void ShowBookCount(Label badge)
    {
        int count = Game.GetCompleteBookIdList().Count;
        badge.Text = $"{count}";
        badge.Node.Parent!.Active = count > 0;
    }
}
