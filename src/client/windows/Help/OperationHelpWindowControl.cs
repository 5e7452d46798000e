/*
 * Lists the lessons from MenuNavi.Lessons, one clickable row each. A click runs ShowNavi, which
 * opens the hint overlay, hides this window, hands the hint to the listeners of NaviShown, then
 * starts it and logs the choice.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The controls that can be practised with the device in hand.</summary>
public sealed class OperationHelpWindowControl : WindowView
{
    public const string Path = "prefabs/orvLUMO/Help/OperationNaviWindow";

    private OperationHelpWindowControl(Node root) : base(root.Window(Texts.GUIDE_PRACTICE, WindowSize.Small, "sign_help"))
    {
        Window.Body.Paragraph("About", Texts.GUIDE_PRACTICE_TEXT, tone: Tone.Second);
        foreach (EasyMoveNaviControl.Type type in MenuNavi.Lessons)
        {
            SwitchMoveNaviControl.Type lesson = EasyMoveNaviControl.LessonOf(type);
            Flow row = Window.Body.Row($"{lesson}").On(Ground.Row).High(Sizes.Button);
            row.Text("Name", SwitchMoveNaviControl.TitleOf(lesson)).Grow();
            row.Glyph("Go", "glyph_chevron-right", Tone.Second);
            row.Clickable().OnClick.Add(() => ShowNavi(type));
        }
    }

    public event Action<EasyMoveNaviControl>? NaviShown;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new OperationHelpWindowControl(root)));

    private void ShowNavi(EasyMoveNaviControl.Type type)
    {
        // If the overlay can't be opened or holds no hint, the window stays up and nothing is
        // logged.
        if (GuideOverlays.Open(EasyMoveNaviControl.Path)?.Get<EasyMoveNaviControl>() is not { } hint)
        {
            return;
        }
        // Hidden, not destroyed. The listeners get the hint before init runs, so whoever keeps it
        // already holds it when the lesson starts.
        Node.Active = false;
        NaviShown?.Invoke(hint);
        hint.init(type, "", helpmode: true);
        Game.m_userActionLog
            .addUserActionLog(UserActionLog.ActionType.OPERATION_NAVI, (int)type, 0, 0, "OperationNaviShow");
    }
}
