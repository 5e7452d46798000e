namespace yxMobile;

/// <summary>One tab of the quest list, or a way to something else.</summary>
/// <param name="show">Shows its state.</param>
public sealed class QuestFooterIcon(QuestFooterIcon.FooterIndex id, Action<QuestFooterIcon.Status> show) : Behaviour
{
    public enum FooterIndex
    {
        All, Story, Repeat, Marathon, Complete, Book, Tower
    }

    public enum Status
    {
        Enable, Disable, Select
    }

    public FooterIndex footerId => id;

    /// <summary>The story's never changes: it leads to the road map.</summary>
    public Status status
    {
        get;
        set
        {
            if (id != FooterIndex.Story)
            {
                field = value;
                show(value);
            }
        }
    }

    /// <summary>A tab without quests is pale.</summary>
    public static void Show(TabHead head, Status status)
    {
        head.Show(status == Status.Select);
        if (status == Status.Disable)
        {
            head.Text.Colour = Tones.OnInk.Disabled;
        }
    }

    public void OnClickIcon()
    {
        if (status != Status.Disable)
        {
            Game.m_adventureNoteWindow.OnClickFooter(id);
        }
    }
}
