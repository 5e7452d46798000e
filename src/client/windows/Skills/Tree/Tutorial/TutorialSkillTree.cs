using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The pages that explain the skill tree at its first opening. The player closes each; the screen goes on meanwhile.</summary>
public sealed class TutorialSkillTree : Behaviour
{
    public const string Path = "prefabs/orvLUMO/SkillSphere/TutorialSkillTree";

    private const float FadeTime = 0.3f, FocusDelay = 0.01f;
    private const int SkillRoom = 130, ItemDepth = 10;

    /// <summary>Where each page stands, so that it covers nothing that it speaks of.</summary>
    private static readonly Vector2[] s_places =
        [default, new(0, -200), new(0, -260), new(0, 240), new(0, 240), new(0, 240), new(0, 240), default, default, default];

    private readonly Node?[] m_tutorials = new Node?[(int)TutorialId.Max];
    private readonly DialogFrame[] m_labelsForPad;
    private readonly Widget m_touchMask, m_screenAnchor;

    private TutorialId m_tid = TutorialId.Before;

    private TutorialSkillTree(Node root)
    {
        root.Panel();
        m_screenAnchor = root.Widget();
        m_touchMask = root.Add("TouchMask").Widget().Touch();
        string[] texts =
        [
            Texts.SKILLTREE_LESSON_0, Texts.SKILLTREE_LESSON_1, Texts.SKILLTREE_LESSON_2, Texts.SKILLTREE_LESSON_3, Texts.SKILLTREE_LESSON_4,
            Texts.SKILLTREE_LESSON_5, Texts.SKILLTREE_LESSON_6, Texts.SKILLTREE_LESSON_7, Texts.SKILLTREE_LESSON_8, Texts.SKILLTREE_LESSON_9,
        ];
        DialogFrame[] pages = [.. texts.Select((text, i) => AddPage(root, i, text))];
        m_labelsForPad = [pages[(int)TutorialId.PressCloseButtonPS4]];
        DialogFrame choice = pages[(int)TutorialId.SelectSkillIcon];
        choice.MiddleHeight = SkillRoom;
        m_skillItem = SkillItem.Create(choice.Middle, ItemDepth);
    }

    public enum TutorialId
    {
        Before = -1, FirstMessage, SelectSkillIcon, ConfirmSkillInfo, ConfirmCondition, ConfirmSkillPoint, PressLearningbutton, PressLearningbutton2,
        AfterLearningSkill, PressCloseButton, PressCloseButtonPS4, Max
    }

    /// <summary>Shows on a page which skill is learned.</summary>
    public SkillItem m_skillItem { get; }

    public Node? m_uiRoot { get; private set; }

    /// <summary>The page that was opened last.</summary>
    public TutorialId CurrentTutorialId => m_tid;

    /// <summary>No page is open.</summary>
    public bool IsCloseChapter { get; private set; } = true;

    public void Initialize(Node uiroot)
    {
        m_uiRoot = uiroot;
        m_screenAnchor.AnchorTo(uiroot);
        m_touchMask.AnchorTo(ZQUITools.FindUIRoot(false));
        IsCloseChapter = true;
        if (InputPoller.IsPadMode)
        {
            Array.ForEach(m_labelsForPad, static page => page.Say(GPadBtnBadge.ReplaceString(FormatTextCodeToUICode.ConvertToUICode(Texts.SKILLTREE_LESSON_9))));
        }
    }

    public bool ValidateTutorialId(TutorialId tid) => tid is >= 0 and < TutorialId.Max && m_tutorials[(int)tid].Live();

    public bool OpenChapter(TutorialId tid)
    {
        if (!ValidateTutorialId(tid))
        {
            return false;
        }
        Node page = m_tutorials[(int)tid]!;
        page.Active = true;
        page.Get<Panel>()!.Alpha = 0;
        FadeTween.Begin(page, FadeTime, 1);
        ZQUIKeyNavigation.SetFocusFindChild(page, FocusDelay);
        (m_tid, IsCloseChapter) = (tid, false);
        return true;
    }

    public void TapCloseChapter()
    {
        if (ValidateTutorialId(m_tid))
        {
            m_tutorials[(int)m_tid]!.Active = false;
            IsCloseChapter = true;
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new TutorialSkillTree(root)));

    protected override void Started()
    {
        foreach (Node? page in m_tutorials)
        {
            page!.Get<Panel>()!.Depth = ZQUITools.GetDepth(Node) + 1;
        }
    }

    private DialogFrame AddPage(Node root, int index, string text)
    {
        Node page = m_tutorials[index] = root.Add($"{(TutorialId)index}", s_places[index].X, s_places[index].Y);
        DialogFrame frame = page.LooseQuestion("glyph_lightbulb-on", ButtonKind.Reward, ButtonKind.Yes);
        frame.Say(FormatTextCodeToUICode.ConvertToUICode(text));
        frame.SetAnswer(0, Texts.SKILLTREE_LESSON_NEXT);
        frame.Answers[0].OnClick.Add(TapCloseChapter);
        page.Active = false;
        return frame;
    }
}
