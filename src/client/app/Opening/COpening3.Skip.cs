/*
 * Makes the skip button hidden, reveals it on a touch or key, and hides it again after a few
 * seconds. Begin creates it, proceed calls FollowSkipButton in each frame of the film, and
 * doEndProc destroys it. Whether it is shown is read from the Enabled flag of its touch area,
 * which ShowSkipButton switches together with the fade.
 */
namespace yxMobile;

/// <summary>The button that ends the movie. It hides until the player touches anything.</summary>
public sealed partial class COpening3
{
    private const string SkipTemplate = "prefabs/orvLUMO/MovieSkipButton";
    private const float Fade = 0.5f, Shown = 5; // seconds

    private Node? m_skipButton;
    private float m_skipbuttonShowTime;

    /// <summary>
    /// Looked up anew on each use; null once the button is gone, and ShowSkipButton then does
    /// nothing.
    /// </summary>
    private TouchArea? SkipArea => m_skipButton.Live() ? m_skipButton.GetBelow<TouchArea>(true) : null;

    [Spare]
    public void skipOpening(bool stepSkip)
    {
        if (isUserSkipEnable())
        {
            doEndProc();
            m_skipOpening = true;
        }
    }

    /// <summary>
    /// The flag lets isSkipOpening tell a skip from a film that ran to its end; cleanup clears it.
    /// </summary>
    public void onClickSkipButton()
    {
        Sounds.PlaySEJoyCon(CSEManager.JoyConSE.Select);
        doEndProc();
        m_skipOpening = true;
    }

    private void MakeSkipButton()
    {
        if (m_skipButton.Live() || ZQUITools.FindUIRoot(true) is not { } root)
        {
            return;
        }
        m_skipButton = ZQUITools.OpenPrefab(root, ZQResources.Load<Template>(SkipTemplate), relayDepth: false);
        if (m_skipButton?.GetBelow<Widget>(true) is { } ground)
        {
            ground.Left = new(root, 1, -221);
            ground.Right = new(root, 1, -189);
            ground.Bottom = new(root, 1, -36);
            ground.Top = new(root, 1, -8);
            ground.Alpha = 0;
            ground.Node.Get<Button>()?.OnClick.Set(onClickSkipButton);
        }
        if (SkipArea is { } area)
        {
            // Matches the alpha of 0, so that the first ShowSkipButton(true) sees a change and
            // starts the fade.
            area.Enabled = false;
        }
    }

    private void FollowSkipButton()
    {
        if (m_skipbuttonShowTime > 0)
        {
            m_skipbuttonShowTime -= FrameTime.Delta;
            if (m_skipbuttonShowTime <= 0)
            {
                m_skipbuttonShowTime = 0;
                ShowSkipButton(false);
            }
        }
        // The order matters: a new touch only reveals the button, the skip keys end the movie at
        // once, and other keys reveal it. Tested after the any-key case, the skip keys would only
        // reveal it.
        if (InputPoller.CountPoint > 0 && InputPoller.Points[0].isBegan)
        {
            ShowSkipButton(true);
        }
        else if (m_multiKeyInput.oneCheckKey(DisplayKeyCode.KEY_MOVIE_SKIP) || m_multiKeyInput.oneCheckKey(DisplayKeyCode.KEY_ESCAPE))
        {
            onClickSkipButton();
        }
        else if (InputPoller.Toolkit_GetAnyKeyDown())
        {
            ShowSkipButton(true);
        }
    }

    private void ShowSkipButton(bool on)
    {
        // Acts only on a change, so a touch while the button is shown does not prolong it: touched
        // at 0 and 4 seconds, it still hides at 5.
        if (SkipArea is { } area && area.Enabled != on)
        {
            FadeTween.Begin(area.Node, Fade, on ? 1 : 0);
            area.Enabled = on;
            m_skipbuttonShowTime = on ? Shown : 0;
        }
    }
}
