/*
 * Shows the passive skills once the server has answered, and until then a waiting flame.
 * SetCommunicateResult or ShowNoAnswer ends the wait: the list is filled, or a text in the empty
 * list says why there is nothing. Picking a row and moving the focus to it both lead to
 * OnClickItem, which marks the row and shows its description. Help and footer stay hidden until an
 * answer has brought a list.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The passive skills with their classes, and below them the description of the chosen one.</summary>
public sealed class PassiveWindowControl : WindowView
{
    public const string Path = "prefabs/orvLUMO/PassiveWindow/PassiveWindow";

    private const int FooterHeight = 112;

    private readonly ItemList<KeyValuePair<SkillDataSet, int>> _list;
    private readonly Flow _footer;
    private readonly Label _description;
    private readonly Button _help;
    private readonly WaitingFlame _spinner;

    private CommonHelpWindowControl? m_helpWindow;

    private PassiveWindowControl(Node root) : base(root.Window(Texts.PASSIVES_TITLE, WindowSize.Medium, "sign_defence"))
    {
        _help = Window.Header.IconButton("Help", "glyph_help");
        _help.OnClick.Add(TapHelpButton);
        // The help key clicks the same button, with this window as the one whose focus is checked.
        _help.Node.Add(new DisplayKeyToOnClick { m_displayKeyCode = DisplayKeyCode.KEY_HELP, m_focusCheck = this });
        _help.SetShown(false);
        _list = Window.Body.List<KeyValuePair<SkillDataSet, int>>("Skills", row => row.Node.Add(new PassiveListItem(this, row)).SetParam);
        _list.Picked += entry => OnClickItem(entry.Key);
        _footer = Window.Body.Column("Footer").On(Ground.Paper).High(FooterHeight);
        _description = _footer.Paragraph("Description", Texts.PASSIVES_CHOOSE);
        _footer.SetShown(false);
        _spinner = Window.Body.Node.Waiting(depth: Window.Body.Depth);
        Window.HasBack = true;
    }

    /// <summary>The server has answered.</summary>
    /// <param name="skills">Each with its class.</param>
    public void SetCommunicateResult(int result, Dictionary<SkillDataSet, int>? skills)
    {
        // A missing list or a negative result counts as failure. The text names the result, for
        // example -1, and the method leaves before the help button or the footer is shown.
        if (skills is null || result < 0)
        {
            EndWaiting(Texts.PASSIVES_FAILED.Replace("<RESULT>", $"{result}"));
            return;
        }
        // Only the text for an empty list; it is seen when the answer holds no skills.
        EndWaiting(Texts.PASSIVES_NONE);
        _help.SetShown(true);
        _footer.SetShown(skills.Count > 0);
        _list.Show([.. skills]);
        if (skills.Count > 0)
        {
            // Must follow Show, because OnClickItem searches the items of the list for the skill.
            OnClickItem(_list.Items[0].Key);
            Window.Focus.First = _list.Node.GetBelow<PassiveListItem>()?.Node;
            ZQUIKeyNavigation.SetFocus(Window.Focus.First);
        }
    }

    public void ShowNoAnswer() => EndWaiting(Texts.PASSIVES_NO_ANSWER);

    public void OnClickItem(SkillDataSet skill)
    {
        // Finds the row by comparing the skills themselves. First throws when there is no match,
        // so the skill must come from the list now shown.
        _list.Chosen = _list.Items.Index().First(entry => entry.Item.Key == skill).Index;
        _description.Text = FormatTextCodeToUICode.ConvertToUICode(skill.m_skillInfo);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new PassiveWindowControl(root)));

    /// <summary>
    /// The common end of success, failure and silence: it hides the flame and sets the text that an
    /// empty list shows.
    /// </summary>
    private void EndWaiting(string emptyText)
    {
        _spinner.Node.Active = false;
        _list.EmptyText = emptyText;
    }

    private void TapHelpButton()
    {
        // Made on the first tap and used again for later ones.
        m_helpWindow ??= Popups.Open<CommonHelpWindowControl>(Node, CommonHelpWindowControl.Path, Sizes.WindowDepth);
        m_helpWindow.Open(Texts.MES_INDEX_STATALLOCATION_HELP_TITLE_00, Texts.PASSIVES_TITLE, Texts.PASSIVES_HELP,
            CommonHelpWindowControl.Transition.VScale, isMask: true, onClosed: null);
    }
}
