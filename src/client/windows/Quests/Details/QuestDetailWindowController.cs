/*
 * Builds and runs the window that shows one quest's text, with buttons to give it up, track it or
 * warp. Its properties are set after construction; Started then reads them once, cuts the text
 * into sections and decides which buttons show. Closing works by polling: the back and close
 * handlers only raise m_closeFlag, and KeyInputProceed returns false once it is up.
 */
using System.Runtime.CompilerServices;
using static yxMobile.CAdventureNoteWindow;

namespace yxMobile;

/// <summary>One quest to read: its aim, its reward and its story. The player can track it, give it up, or warp to where it goes on.</summary>
public sealed partial class QuestDetailWindowController : WindowView
{
    public const string Path = "Quest/QuestDetailWindow";

    private readonly Label _title, _clearCondition, _reward, _detail;
    private readonly Button _trackOn, _trackOff, _cancelQuest, _warp;
    private readonly Node _popupRoot;

    /// <summary>
    /// Filled in Started from detailText. Before that it is empty, so GetQuestTextPart gives an
    /// empty string for each part.
    /// </summary>
    private string m_questDetailText = "";

    /// <summary>The window wants to close.</summary>
    private bool m_closeFlag;

    private QuestDetailWindowController(Node root) : base(root.Window(Texts.MES_INDEX_SP_00031, WindowSize.Medium, "ADV_ICON_QUEST"))
    {
        _popupRoot = DepthStep.Layer(root, "Popups", 1);
        Flow paper = Window.Body.Column("Paper").On(Ground.Paper).Grow();
        paper.Grows = Vector2.One;
        _title = paper.Paragraph("Title", style: TextStyle.Title, tone: Tone.Title);
        paper.Line();
        ScrollColumn page = paper.ScrollColumn("Page", Sizes.Wide);
        _clearCondition = page.Content.Paragraph("ClearCondition");
        _reward = page.Content.Paragraph("Reward");
        _detail = page.Content.Paragraph("Detail");

        _cancelQuest = Window.Footer.Button("CancelQuest", Texts.QUEST_GIVE_UP, ButtonKind.Danger);
        Window.Footer.Space();
        _trackOff = Window.Footer.Button("TrackOff", Texts.QUEST_TRACK_OFF);
        _trackOn = Window.Footer.Button("TrackOn", Texts.QUEST_TRACK_ON, ButtonKind.Yes);
        _warp = Window.Footer.Button("Warp", Texts.MES_INDEX_SP_00027);
        // The buttons start hidden, since ShowWarpButton can only show its button and has no
        // branch that hides it.
        foreach (Button button in (ReadOnlySpan<Button>)[_cancelQuest, _trackOff, _trackOn, _warp])
        {
            button.SetShown(false);
        }
        _cancelQuest.OnClick.Add(OnClickedQuestCancelButton);
        _trackOff.OnClick.Add(OnClickedSelectButton);
        _trackOn.OnClick.Add(OnClickedSelectButton);
        _warp.OnClick.Add(OnClickedWarpButton);
        Window.HasBack = true;
        Window.OnBack.Add(OnClickedBackButton);
        Window.OnClose.Add(OnClickedCloseButton);
    }

    public enum eDetailTextPart
    {
        TITLE, CLEAR_CONDITION, REWARD, QUEST_DETAIL
    }

    // The layer sets these before the first frame.
    public string detailText { get; set; } = "";

    public int questId { get; set; }

    /// <summary>Bits of <see cref="QuestCommonState"/>.</summary>
    public int questState { get; set; }

    public bool enableCancelButton { get; set; }

    /// <summary>
    /// With Nop the warp button stays hidden; only Complete, Receive and Invalid bring it up.
    /// </summary>
    public WarpType warpButtonType { get; set; } = WarpType.Nop;

    public Action<int>? onRequestedWarp { get; set; }

    /// <summary>The quests close with it.</summary>
    public bool isCloseQuestList { get; private set; }

    private static CAdventureNoteWindow Note => Game.m_adventureNoteWindow;

    /// <summary>
    /// The window gives up the focus while a popup in its own layer is active.
    /// </summary>
    public override bool CheckFocus() => !_popupRoot.Children.Any(static popup => popup.Active);

    /// <returns>False when the window wants to close.</returns>
    public bool KeyInputProceed(MultiKeyInput keys)
    {
        _ = keys;
        return !m_closeFlag;
    }

    /// <summary>
    /// Cuts the whole text anew at each call. The markers stay in the parts: "Hunt■Slay ten
    /// wolves■100 gold■A long story" gives "Hunt", "■Slay ten wolves", "■100 gold" and "■A long
    /// story".
    /// </summary>
    public string GetQuestTextPart(eDetailTextPart part) => QuestTextParts.Of(m_questDetailText) switch
    {
        var parts when part == eDetailTextPart.TITLE => parts.Title,
        var parts when part == eDetailTextPart.CLEAR_CONDITION => parts.ClearCondition,
        var parts when part == eDetailTextPart.REWARD => parts.Reward,
        var parts when part == eDetailTextPart.QUEST_DETAIL => parts.Detail,
        _ => "",
    };

    /// <summary>
    /// Back does nothing while a dialog is open or m_dialogWait is live. The |= keeps a flag that
    /// is already up, so a later refused click cannot take it back.
    /// </summary>
    public void OnClickedBackButton() => m_closeFlag |= !isOpenDialog && !m_dialogWait.Live();

    /// <summary>
    /// Unlike Back, this asks about no dialog, and it also sets isCloseQuestList, by which the
    /// owner can tell the two ways of closing apart.
    /// </summary>
    public void OnClickedCloseButton() => m_closeFlag = isCloseQuestList = true;

    /// <summary>
    /// Runs when the module is loaded, so the template is known under Path before a window is asked
    /// for. The constructor is private, so windows are made through this factory.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new QuestDetailWindowController(root)));

    protected override void Started()
    {
        // Raw line breaks go before the conversion, so those left in the text come from the
        // conversion alone.
        m_questDetailText = FormatTextCodeToUICode.ConvertToUICode(detailText.Replace("\n", ""));
        foreach ((Label label, eDetailTextPart part) in (ReadOnlySpan<(Label, eDetailTextPart)>)[(_title, eDetailTextPart.TITLE),
            (_clearCondition, eDetailTextPart.CLEAR_CONDITION), (_reward, eDetailTextPart.REWARD), (_detail, eDetailTextPart.QUEST_DETAIL)])
        {
            label.Text = GetQuestTextPart(part);
            label.SetShown(label.Text.Length > 0);
        }
        ShowTrackButtons(Game);
        _cancelQuest.SetShown(enableCancelButton);
        ShowWarpButton();
        // Must come after the buttons are shown or hidden, because it takes the first active one
        // in this order. With none active the first focus is null.
        Window.Focus.First = Array.Find([_warp, _trackOn, _trackOff], static button => button.Node.Active)?.Node; // not the one that gives it up
    }

    protected override void Destroyed() => _answer.End();

    private void ShowTrackButtons(GameDataSet game)
    {
        // Only a one-time quest can be over; a repeatable one keeps its track buttons even when it
        // is in the finished list. A list that is null counts as not finished.
        bool isOver = QuestCommonState.isQCSFlagOnce(questState)
            && game.m_QuestWindow.m_finishedQuestList?.Any(quest => quest.m_questId == questId) == true;
        // A quest with the NoCondition flag counts as tracked whatever the player's tracking id
        // is, so it never offers TrackOn. If it also has the NoCancelTracking flag, neither button
        // shows.
        bool isTracked = IsTracked(game) || QuestCommonState.isQCSFlagNoCondition(questState);
        _trackOff.SetShown(!isOver && isTracked && !QuestCommonState.isQCSFlagNoCancelTracking(questState));
        _trackOn.SetShown(!isOver && !isTracked);
    }

    private bool IsTracked(GameDataSet game) => game.m_myStatus.IsTrackingQuest() && game.m_myStatus.GetTrackingQuestId() == questId;

    private void ShowWarpButton()
    {
        if (warpButtonType is WarpType.Complete or WarpType.Receive or WarpType.Invalid)
        {
            _warp.SetShown(true);
            // Invalid shares its label with Receive; WarpButtonLook then makes it flat, so the
            // player sees a button that is out of use rather than none.
            _warp.SetText(warpButtonType == WarpType.Complete ? Texts.MES_INDEX_SP_00028 : Texts.MES_INDEX_SP_00027);
            WarpButtonLook.Show(_warp, warpButtonType);
        }
    }
}
