using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The passive skills with their classes, and below them the description of the chosen one.</summary>
public sealed class PassiveWindowControl : WindowView
{
    public const string Path = "prefabs/orvLUMO/PassiveWindow/PassiveWindow";

    /// <summary>Seconds.</summary>
    private const float SENDMESSAGE_TIMEOUT = 30;

    private const int FooterHeight = 112;

    private readonly ItemList<KeyValuePair<SkillDataSet, int>> _list;
    private readonly Flow _footer;
    private readonly Label _description;
    private readonly Button _help;
    private readonly WaitingFlame _spinner;

    private CommonHelpWindowControl? m_helpWindow;

    /// <summary>Seconds spent waiting for the list.</summary>
    private float m_workf;

    private PassiveWindowControl(Node root) : base(root.Window(Texts.PASSIVES_TITLE, WindowSize.Medium, "sign_defence"))
    {
        _help = Window.Header.IconButton("Help", "glyph_help");
        _help.OnClick.Add(TapHelpButton);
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

    public enum Scene
    {
        Communication, Normal, Dialog, Error
    }

    public Scene m_scene { get; private set; }

    /// <summary>The server has answered. It is too late once the window has given up.</summary>
    /// <param name="skills">Each with its class.</param>
    public void SetCommunicateResult(int result, Dictionary<SkillDataSet, int>? skills)
    {
        if (m_scene != Scene.Communication)
        {
            return;
        }
        if (skills is null || result < 0)
        {
            EndWaiting(Scene.Error, Texts.PASSIVES_FAILED.Replace("<RESULT>", $"{result}"));
            return;
        }
        EndWaiting(Scene.Normal, Texts.PASSIVES_NONE);
        _help.SetShown(true);
        _footer.SetShown(skills.Count > 0);
        _list.Show([.. skills]);
        if (skills.Count > 0)
        {
            OnClickItem(_list.Items[0].Key);
            Window.Focus.First = _list.Node.GetBelow<PassiveListItem>()?.Node;
            ZQUIKeyNavigation.SetFocus(Window.Focus.First);
        }
    }

    public void OnClickItem(SkillDataSet skill)
    {
        _list.Chosen = _list.Items.Index().First(entry => entry.Item.Key == skill).Index;
        _description.Text = FormatTextCodeToUICode.ConvertToUICode(skill.m_skillInfo);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new PassiveWindowControl(root)));

    protected override void Frame()
    {
        if (m_scene == Scene.Communication && (m_workf += FrameTime.Delta) >= SENDMESSAGE_TIMEOUT)
        {
            EndWaiting(Scene.Error, Texts.PASSIVES_NO_ANSWER);
        }
    }

    private void EndWaiting(Scene scene, string emptyText)
    {
        m_scene = scene;
        _spinner.Node.Active = false;
        _list.EmptyText = emptyText;
    }

    private void TapHelpButton()
    {
        m_scene = Scene.Dialog;
        m_helpWindow ??= Popups.Open<CommonHelpWindowControl>(Node, CommonHelpWindowControl.Path, Sizes.WindowDepth);
        m_helpWindow.Open(Texts.MES_INDEX_STATALLOCATION_HELP_TITLE_00, Texts.PASSIVES_TITLE, Texts.PASSIVES_HELP,
            CommonHelpWindowControl.Transition.VScale, isMask: true, () => m_scene = Scene.Normal);
    }
}
