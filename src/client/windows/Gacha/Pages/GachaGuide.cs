namespace yxMobile;

/// <summary>What the guided first play does on each of its pages.</summary>
internal static class GachaGuide
{
    /// <summary>Where a message leaves the middle of the window free.</summary>
    public static readonly Vector2 BelowViews = new(0, -160), BelowPlays = new(392, -195);

    /// <summary>Seconds.</summary>
    private const float HoldTime = 1;

    /// <summary>A message with one button.</summary>
    /// <param name="answer">Runs when it closes.</param>
    public static ZQDialogResult? Say(DressUpGachaBaseControl page, string message, Vector2 place, Action<Node> answer)
    {
        Node? dialog = ZQUITools.OpenDialog(page.m_duCtrl.m_popupRoot, Template.Find(ZQDialogResult.Path), Sizes.WindowDepth, page, answer);
        if (place != BelowPlays) // there it stands beside a prize, which stays lit
        {
            ZQUITools.SetDimmerColor(dialog);
        }
        ZQUITools.AddOpenDialogScaleTween(dialog);
        ZQDialogResult? result = dialog?.Get<ZQDialogResult>();
        result?.SetMessage(message);
        result?.SetButtonLabel(0, "OK", defaultSelect: true);
        result?.Window!.Node.Get<WindowMotion>()!.Home = new(place, 0);
        return result;
    }

    /// <summary>Darkens the page for a moment, so that a hasty touch or key does not skip a step. Then keys go to the button that plays.</summary>
    public static void Hold(DressUpGachaBaseControl page)
    {
        Node layer = DepthStep.Layer(page.Node, "Hold", Sizes.WindowDepth);
        layer.Dimmer();
        layer.Add<FocusScope>();
        layer.Add(new Pause { Page = page });
    }

    /// <returns>The first that can play, or else the first that is there.</returns>
    public static GachaPlayButton? FindPlayButton(DressUpGachaBaseControl page)
    {
        GachaPlayButton[] buttons = [page.Parts!.m_playButton, page.Parts.m_playGachaPointButton, page.Parts.m_playOneButton];
        return Array.Find(buttons, button => page.CheckEnablePlayButton(button, checkPlayMode: true))
            ?? Array.Find(buttons, button => page.CheckEnablePlayButton(button, checkPlayMode: false));
    }

    private sealed class Pause : Behaviour
    {
        public required DressUpGachaBaseControl Page { get; init; }

        private float _left = HoldTime;

        protected override void Frame()
        {
            EventCamera.Hovered = EventCamera.NavTarget = null; // whatever closed before this has given the focus back
            if ((_left -= FrameTime.RealDelta) <= 0)
            {
                Scene.DestroyNow(Node);
                ZQUIKeyNavigation.SetFocus(FindPlayButton(Page));
            }
        }
    }
}
