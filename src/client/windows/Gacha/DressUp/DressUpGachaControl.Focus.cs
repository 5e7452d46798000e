namespace yxMobile;

/// <summary>Closing, and where the keys are: the first way back leads from a page to the menu at the side, the second out of the window.</summary>
public sealed partial class DressUpGachaControl
{
    private Node? m_lastFocusObj;

    /// <summary>The frame in which the keys went to the side menu: the same press must not close the window as well.</summary>
    private long m_gachaElementCanceledFrameCount = -1;

    /// <summary>Null on a page that no other one leads to.</summary>
    private ZQSimpleReturn? WayBack => getCurrentView()?.Get<ZQSimpleReturn>() is { m_returnEnableObj: not null } way ? way : null;

    public void OnClick_CloseButton() => Leave(m_simpleDestroy.OnSimpleDestroy);

    /// <summary>To the page before, or back to where the window was opened.</summary>
    public void OnClick_BackButton()
    {
        if (WayBack is { } way)
        {
            way.OnSimpleReturn();
        }
        else
        {
            Leave(m_simpleDestroy.OnSimpleDestroyReturn);
        }
    }

    [Spare]
    public void OnGachaElementCanceled() => SelectCurrentCatgoryButton();

    /// <summary>Shows the button that leaves the window after the guided play.</summary>
    public void OnMenuNaviCloseBtn(bool enable) => m_menuNaviCloseBtnH.SetShown(enable);

    public bool isFocusSideMenu() => m_gachaElementCanceledFrameCount != FrameTime.Count
        && (IsInFrame(EventCamera.Hovered) || IsInFrame(EventCamera.Selected) || IsInFrame(EventCamera.NavTarget));

    private void Leave(Action leave)
    {
        if (isFocusSideMenu() || m_tutorialMode != TutorialMode.NONE)
        {
            leave();
        }
        else
        {
            SelectCurrentCatgoryButton();
        }
    }

    private void SelectCurrentCatgoryButton()
    {
        GachaMenuButton[] shown = Array.FindAll(_menu, static entry => entry.Node.ActiveInScene);
        if ((Array.Find(shown, entry => entry.category == m_category) ?? shown.FirstOrDefault())?.Node is not { } node)
        {
            return;
        }
        (EventCamera.Hovered, EventCamera.Selected) = (node, node);
        if (EventCamera.NavTarget != node)
        {
            ZQUIKeyNavigation.SetFocus(node);
        }
        m_gachaElementCanceledFrameCount = FrameTime.Count;
    }

    private void RecordLastFocusObj() => m_lastFocusObj = EventCamera.Hovered;

    private void SetFocusFromLastObj() => FocusOn(m_lastFocusObj);

    private static void FocusOn(Node? node)
    {
        if (node.Live())
        {
            ZQUIKeyNavigation.SetFocus(node);
        }
    }

    /// <summary>The frame has the menu and the buttons that leave the window; the pages stand in it, but are no part of it.</summary>
    private bool IsInFrame(Node? node) => node.Live() && node.IsBelow(_frame) && !node.IsBelow(_pages.Node);

    private static ZQSimpleReturn ReturnOf(Component page) => page.Node.Get<ZQSimpleReturn>()!;
}
