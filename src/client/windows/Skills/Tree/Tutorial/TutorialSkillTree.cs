using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>
/// The pages that explain the skill tree at its first opening, on a card beside the tree and its dialogs. The player closes each; the screen goes on
/// meanwhile.
/// </summary>
public sealed class TutorialSkillTree : Behaviour
{
    public const string Path = "prefabs/orvLUMO/SkillSphere/TutorialSkillTree";

    /// <summary>A dialog in the middle of the screen leaves this much room beside it.</summary>
    private const int CardWidth = 300;

    private const int BelowButtons = 84;
    private const float FadeTime = 0.3f;

    /// <summary>By page. Each screen reads them anew: the language may have changed.</summary>
    private readonly string[] _texts =
    [
        Texts.SKILLTREE_LESSON_0, Texts.SKILLTREE_LESSON_1, Texts.SKILLTREE_LESSON_2, Texts.SKILLTREE_LESSON_3, Texts.SKILLTREE_LESSON_4,
        Texts.SKILLTREE_LESSON_5, Texts.SKILLTREE_LESSON_6, Texts.SKILLTREE_LESSON_7, Texts.SKILLTREE_LESSON_8, Texts.SKILLTREE_LESSON_9,
    ];

    /// <summary>At the left edge, and below the button that closes the tree.</summary>
    private readonly Place _beside, _belowClose;
    private readonly Widget m_touchMask, m_screenAnchor;

    /// <summary>Null while no page is open.</summary>
    private Place? _open;

    private TutorialSkillTree(Node root)
    {
        root.Panel();
        m_screenAnchor = root.Widget();
        m_touchMask = root.Add("TouchMask").Widget().Touch();
        m_touchMask.Node.Add(new Listener { OnClick = TouchBelow });
        _beside = AddPlace(root, Pivot.Left, Sizes.ScreenEdgeField, Texts.SKILLTREE_LESSON_NEXT);
        _belowClose = AddPlace(root, Pivot.TopRight, BelowButtons, Texts.MES_INDEX_COMMON_CLOSE_STR); // with the page the tree closes
    }

    public enum TutorialId
    {
        Before = -1, FirstMessage, SelectSkillIcon, ConfirmSkillInfo, ConfirmCondition, ConfirmSkillPoint, PressLearningbutton, PressLearningbutton2,
        AfterLearningSkill, PressCloseButton, PressCloseButtonPS4, Max
    }

    /// <summary>The skill that is learned: one page shows it.</summary>
    public SkillItem? m_skillItem { get; set; }

    public Node? m_uiRoot { get; private set; }

    /// <summary>The page that was opened last.</summary>
    public TutorialId CurrentTutorialId { get; private set; } = TutorialId.Before;

    /// <summary>No page is open.</summary>
    public bool IsCloseChapter => _open is null;

    public void Initialize(Node uiroot)
    {
        m_uiRoot = uiroot;
        m_screenAnchor.AnchorTo(uiroot);
        m_touchMask.AnchorTo(ZQUITools.FindUIRoot(false));
    }

    public bool OpenChapter(TutorialId tid)
    {
        if (tid is < 0 or >= TutorialId.Max)
        {
            return false;
        }
        TapCloseChapter();
        _open = tid is TutorialId.PressCloseButton or TutorialId.PressCloseButtonPS4 ? _belowClose : _beside;
        CurrentTutorialId = tid;
        SkillItem? skill = tid == TutorialId.SelectSkillIcon ? m_skillItem : null;
        string text = tid == TutorialId.AfterLearningSkill ? TextOfLearned() : _texts[(int)tid];
        _open.Card.Show(Texts.SKILLTREE_HELP_TITLE, FormatTextCodeToUICode.ConvertToUICode(text),
            skill is null ? "sign_help" : GuiImage.getItemIconSpriteName(skill.IconNo));
        _open.Card.Task = skill?.SkillName ?? "";
        _open.Root.Active = true;
        _open.Root.Get<Panel>()!.Alpha = 0;
        FadeTween.Begin(_open.Root, FadeTime, 1);
        ZQUIKeyNavigation.SetFocus(_open.Next);
        return true;
    }

    public void TapCloseChapter()
    {
        _open?.Root.Active = false;
        _open = null;
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new TutorialSkillTree(root)));

    protected override void Started()
    {
        int own = ZQUITools.GetDepth(Node);
        _beside.Root.Get<Panel>()!.Depth = _belowClose.Root.Get<Panel>()!.Depth = own + 1;
    }

    /// <summary>A page that asks for a button turns when that one is pressed, as with its own.</summary>
    private void TouchBelow()
    {
        string? asked = CurrentTutorialId switch
        {
            TutorialId.PressLearningbutton or TutorialId.PressLearningbutton2 => "Select", // of both dialogs
            TutorialId.PressCloseButton or TutorialId.PressCloseButtonPS4 => Frames.CloseButton,
            _ => null,
        };
        TouchArea mask = m_touchMask.Node.Get<TouchArea>()!;
        mask.Enabled = false;
        Node? pressed = EventCamera.At(EventCamera.LastPointer);
        mask.Enabled = true;
        if (asked is not null && pressed?.Name == asked)
        {
            TapCloseChapter();
        }
    }

    private string TextOfLearned() =>
        ShortcutManager2.getInstance().getShortcutSkill(m_skillItem?.SkillInfo?.m_skillId ?? 0) is [int page, _]
            ? Texts.SKILLTREE_LESSON_7.Replace("<PAGE>", $"{page + 1}") : Texts.SKILLTREE_LESSON_PASSIVE;

    private Place AddPlace(Node root, Pivot corner, int margin, string button)
    {
        Node place = root.Add($"Page{corner}");
        var card = new GuideCard(place.Corner(corner, margin), CardWidth);
        Button next = card.AddButton(button);
        next.OnClick.Add(TapCloseChapter);
        place.Add(new FocusScope { First = next.Node });
        place.Active = false;
        return new(place, card, next);
    }

    private sealed record Place(Node Root, GuideCard Card, Button Next);
}
