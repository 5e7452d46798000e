/*
 * Presents one class, either as a page of description or as a list of skills, and reports the
 * player's decision through Result. Open fills the head and chooses the mode; SetSkillList then
 * fills the rows, and ShowSkill follows the row pointed at. The change button only opens a
 * question, and the confirm button of that question sets ChangeJob. The window does not close
 * itself: its buttons write Result, and the layer polls IsClosed.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>One class: what it is like, or its skills; and the button that changes to it.</summary>
public sealed class JobChangeWindow : WindowView
{
    public const string Path = "prefabs/orvLUMO/JobChange/JobChangeWindow";

    private const int IconSize = 72, AboutHeight = 84, DescriptionHeight = 200, SkillsHeight = 380;

    private readonly Sprite _icon;
    private readonly Label _name, _level, _rank, _message, _skillMessage;
    private readonly Flow _description, _skills;
    private readonly ItemList<(int Index, CJobChangeWindow.SkillListDataSet Skill)> _list;
    private readonly Button _change;
    private readonly WaitingFlame _preparing;

    private ResizableYesOrNoDialog? _question;
    /// <summary>
    /// The row whose text stands in _skillMessage. ShowSkill skips a repeated index, so -1 makes
    /// the next call go through for any row.
    /// </summary>
    private int _cursor = -1;

    private JobChangeWindow(Node root) : base(root.Window(Texts.JOB_CHANGE_TITLE, WindowSize.Medium with { Height = 0 }, "sign_attack"))
    {
        Flow head = Window.Body.Row("Head", Sizes.Wide).Holding(Pivot.Left);
        _icon = head.Icon("Icon", size: IconSize);
        Flow names = head.Column("Names", Sizes.Hair).Grow();
        _name = names.Text("Name", style: TextStyle.Title, tone: Tone.Title);
        Flow numbers = names.Row("Numbers", Sizes.Group);
        _level = numbers.Text("Level");
        _rank = numbers.Text("Rank", tone: Tone.Second);
        _description = Window.Body.Column("Description").On(Ground.Paper).High(DescriptionHeight);
        _message = _description.ScrollColumn("Page").Content.Paragraph("Message");
        _skills = Window.Body.Column("Skills").High(SkillsHeight);
        _list = _skills.List<(int Index, CJobChangeWindow.SkillListDataSet Skill)>("List", row => row.Node.Add(new JobChangeSkillItem(this, row)).SetParam);
        _list.EmptyText = "";
        _skillMessage = _skills.Column("About").On(Ground.Paper).High(AboutHeight).Paragraph("Text");
        _change = Window.Footer.Button("Change", Texts.JOB_CHANGE_BUTTON, ButtonKind.Yes);
        _change.OnClick.Add(TapChangeJobButton);
        _preparing = Window.Body.Node.Waiting(depth: Window.Body.Depth);
        _preparing.Node.Active = false;
        Window.HasBack = true;
        Window.OnBack.Add(TapBackButton);
        Window.OnClose.Add(TapCloseButton);
    }

    public enum Mode
    {
        None, JobDescription, SkillList
    }

    public enum WindowResult
    {
        None, Back, Close, ChangeJob
    }

    /// <summary>The layer takes the window away, and acts on its result.</summary>
    public bool IsClosed => Result != WindowResult.None;

    /// <summary>
    /// Starts as None and is not set back to it here, so IsClosed stays true once a button has
    /// answered.
    /// </summary>
    public WindowResult Result { get; private set; }

    public void Open(Mode mode, int id, string name, int lv, int rank, string mes, bool isCurrentJob)
    {
        // An id outside the table, negative or too large, yields null and falls back to the first
        // icon; the table therefore needs at least one entry.
        _icon.SpriteName = SkillSphereController.ClassIconSpriteName.ElementAtOrDefault(id) ?? SkillSphereController.ClassIconSpriteName[0];
        (_name.Text, _level.Text, _message.Text) = (name, $"Lv {lv}", mes);
        _rank.Text = Texts.SKILLTREE_RANK.Replace("<RANK>", $"{rank}");
        // Three conditions must hold: the job change layer has control, the class is not the
        // present one, and the selected job has m_isChanged set. Comparing with true turns a
        // missing selection into a hidden button.
        _change.SetShown(Game.m_controlMode == GameDataSet.CTRLMODE_JOB_CHANGE_WINDOW && !isCurrentJob && Game.m_jobChangeWindow.getSelectedJob()?.m_isChanged == true);
        // The two panes exclude each other, and Mode.None hides both.
        _description.SetShown(mode == Mode.JobDescription);
        _skills.SetShown(mode == Mode.SkillList);
        _cursor = -1;
    }

    public void SetSkillList(List<CJobChangeWindow.SkillListDataSet> list)
    {
        // Without this reset, a new list after one whose cursor stood at 0 would keep the old
        // text, because ShowSkill(0) would return early.
        _cursor = -1;
        _list.Show([.. list.Index()]);
        if (list.Count > 0)
        {
            ShowSkill(0);
            // The rows exist only after Show, so the first one is looked up here and not in the
            // constructor.
            Window.Focus.First = _list.Node.GetBelow<JobChangeSkillItem>()?.Node;
            ZQUIKeyNavigation.SetFocus(Window.Focus.First);
        }
    }

    public void ShowPreparingWindow(bool show) => _preparing.Node.Active = show;

    /// <summary>
    /// While the question is up this window reports no focus, so that keys meant for the question
    /// do not act on what lies behind it.
    /// </summary>
    public override bool CheckFocus() => base.CheckFocus() && !_question.Live();

    public void TapChangeJobButton()
    {
        // _level.Text already contains the prefix, for example "Lv 12". The placeholder is
        // therefore replaced together with its own "Lv", with or without a space; replacing
        // <LEVEL> alone would give "Lv Lv 12".
        string text = FormatTextCodeToUICode.ConvertToUICode(Texts.JOB_CHANGE_QUESTION)
            .Replace("<JOB_NAME>", _name.Text).Replace("Lv<LEVEL>", _level.Text).Replace("Lv <LEVEL>", _level.Text);
        _question = ResizableYesOrNoDialog.CreateWindow(Node);
        _question.SetMessageText(text);
        _question.SetButtonText(0, Texts.JOB_CHANGE_BUTTON);
        _question.SetButtonText(1, Texts.SKILL_CANCEL);
        _question.SetButtonAction(0, TapConfirmSelectButton);
        _question.SetButtonAction(1, TapConfirmBackButton);
        // Button 1 is the cancel button, so a confirming key pressed straight after opening does
        // not change the class.
        _question.SetFocus(1);
    }

    public void TapConfirmBackButton() => _question?.Close();

    public void TapConfirmSelectButton()
    {
        _question?.Close();
        Result = WindowResult.ChangeJob;
    }

    public void TapBackButton() => Result = WindowResult.Back;

    public void TapCloseButton() => Result = WindowResult.Close;

    internal void ShowSkill(int index)
    {
        // Pointing at the same row again does no work; the text is converted only when the row
        // changes.
        if (_cursor != index)
        {
            _cursor = _list.Chosen = index;
            _skillMessage.Text = FormatTextCodeToUICode.ConvertToUICode(Game.m_jobChangeWindow.getSelectedSkill(index)?.m_exposition);
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new JobChangeWindow(root)));

    /// <summary>
    /// The buttons of the question call methods of this window, so it is taken down together with
    /// it.
    /// </summary>
    protected override void Destroyed() => ZQUITools.DestroyGameObject(_question);
}
