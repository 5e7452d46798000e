using System.Collections;

namespace drawLib;

/// <summary>The hand with which guidance points at one icon. While it does, nothing else in the menu can be used.</summary>
public sealed partial class MainMenuController
{
    private const int MaskDepth = 20, HandSize = 56;
    private const float HandBob = 6, HandPace = 6;

    private readonly Widget m_naviMask, m_naviWidget;
    private MainMenuIcon? _naviTarget;
    private Routine? _naviSearch;

    /// <summary>For <see cref="DebugRegisterMenuNavi"/>.</summary>
    public DebugTutorialMode m_debugTutorialMode;

    public enum DebugTutorialMode
    {
        None, Book, Skill, StatAllocation
    }

    /// <summary>The icon that the hand was sent to is not there, or does nothing. The menu stays free to use.</summary>
    public bool IsNaviTargetMissing { get; private set; }

    private bool m_checkTutorial => _naviTarget is not null;

    public void SetNaviCursor(int menuId)
    {
        if (!m_checkTutorial)
        {
            Stop(_naviSearch);
            IsNaviTargetMissing = false;
            m_naviMask.Node.Active = true;
            _naviSearch = Run(PointAt(menuId));
        }
    }

    /// <summary>Shows one of the menu's guidances again. Only for those who make the game.</summary>
    public void DebugRegisterMenuNavi()
    {
        const int statAllocation = 1, skill = 2, book = 3;
        int guidance = m_debugTutorialMode switch
        {
            DebugTutorialMode.Book => book,
            DebugTutorialMode.Skill => skill,
            DebugTutorialMode.StatAllocation => statAllocation,
            _ => 0,
        };
        OnMenuOff();
        if (guidance != 0)
        {
            Attacks.notifyTutorialReproduction(guidance);
        }
    }

    public void DisableNaviCursor()
    {
        Stop(_naviSearch);
        m_naviMask.Node.Active = m_naviWidget.Node.Active = false;
        if (_naviTarget.Live())
        {
            _naviTarget.SetNaviFocus(enable: false, MaskDepth);
        }
        _naviTarget = null;
    }

    private static (Widget Mask, Widget Hand) BuildGuidance(Node root)
    {
        Widget mask = root.Add("NaviMask").Add(new Box { Depth = MaskDepth, Colour = Tones.Dimmer }).Fill().Touch();
        const int x = -280, y = 309; // right after the title, as the money grows towards it
        mask.Node.Text("Way", Texts.GUIDE_PRESS_LIT, TextStyle.Small, Tones.OnInk.Main, x, y, Pivot.Left, MaskDepth + 1).Outlined(); // Escape is off
        Widget hand = root.Add("NaviHand").Sprite("guide_hand", Sizes.FocusDepth + 2).At(0, 0, HandSize, HandSize);
        mask.Node.Active = hand.Node.Active = false;
        return (mask, hand);
    }

    private IEnumerator PointAt(int menuId)
    {
        while (m_isUpdatingMainMenuList)
        {
            yield return null;
        }
        if (m_activeMainIconList.Find(icon => icon.MenuID == menuId) is not { Node.Active: true } target || GetMenuData(target.m_setting) is null)
        {
            IsNaviTargetMissing = true;
            m_naviMask.Node.Active = false;
            yield break;
        }
        _naviTarget = target;
        target.OpensAt = -1;
        target.UpdateState(enabled: true, MainMenuIcon.eBadgeType.NOTIFY);
        target.SetNaviFocus(enable: true, MaskDepth);
        m_naviWidget.Node.Active = true;
    }

    private void MoveNaviCursor()
    {
        m_naviWidget.Node.Active = _naviTarget.Live();
        if (!_naviTarget.Live())
        {
            return;
        }
        EventCamera.NavTarget = _naviTarget.Node; // keys cannot stray below the mask
        m_naviWidget.Node.Position = _naviTarget.NaviPosition;
        m_naviWidget.Node.LocalPosition += new Vector3(HandSize, HandBob * MathF.Sin((float)FrameTime.RealNow * HandPace), 0); // beside the picture, above the name
    }
}
