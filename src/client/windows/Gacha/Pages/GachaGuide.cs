namespace yxMobile;

/// <summary>What the guided first play does on each of its pages.</summary>
internal static class GachaGuide
{
    private const int AbovePages = 100;

    /// <summary>Seconds.</summary>
    private const float HoldTime = 1;

    /// <summary>A message with one button.</summary>
    /// <param name="answer">The page's operation that is called when it closes.</param>
    public static ZQDialogResult? Say(DressUpGachaBaseControl page, int message, string answer)
    {
        Node? dialog = ZQUITools.OpenDialog(page.m_duCtrl?.m_popupRoot, Template.Find(ZQDialogResult.Path), AbovePages, page, answer);
        ZQUITools.SetDimmerColor(dialog);
        ZQUITools.AddOpenDialogScaleTween(dialog);
        ZQDialogResult? result = dialog?.Get<ZQDialogResult>();
        result?.SetMessage(Util.getGameMessage(message));
        result?.SetButtonLabel(0, "OK", defaultSelect: true);
        return result;
    }

    /// <summary>Darkens the page for a moment, so that a hasty touch does not skip a step.</summary>
    public static void HoldTouches(DressUpGachaBaseControl page)
    {
        Node layer = DepthStep.Layer(page.Node, "Hold", AbovePages);
        layer.Dimmer();
        layer.Add<Hold>();
    }

    /// <summary>Keys go to the first button that can play, or else to the first that is there.</summary>
    public static void FocusPlayButton(DressUpGachaBaseControl page)
    {
        Node?[] buttons = [page.m_playButton, page.m_playGachaPointButton, page.m_playOneButton];
        Node? first = Array.Find(buttons, button => page.CheckEnablePlayButton(button, checkPlayMode: true))
            ?? Array.Find(buttons, button => page.CheckEnablePlayButton(button, checkPlayMode: false));
        ZQUIKeyNavigation.SetFocus(first);
    }

    private sealed class Hold : Behaviour
    {
        private float _left = HoldTime;

        protected override void Frame()
        {
            if ((_left -= FrameTime.RealDelta) <= 0)
            {
                Scene.Destroy(Node);
            }
        }
    }
}
