using static yxMobile.DressUpGachaControl.TutorialMode;

namespace yxMobile;

/// <summary>A new player's first play is guided: a message, then a balloon that points at the button.</summary>
public sealed partial class DressUpGachaTopControl
{
    private const int FirstText = 2641, PlayText = 2642, BalloonDepth = 70, AbovePage = 1, BalloonX = -110, BalloonY = 44, Bounce = 10;
    private const float BounceTime = 0.3f;

    private Tip? _balloon;

    /// <summary>The first message was closed.</summary>
    public void OnTutorialMessage1(Node dialog)
    {
        tutorialMode = MESSAGE1;
        RunTutorial();
        GachaGuide.FocusPlayButton(this);
    }

    private void RunTutorial()
    {
        if (tutorialMode == START)
        {
            GachaGuide.Say(this, FirstText, nameof(OnTutorialMessage1));
        }
        else if (tutorialMode == MESSAGE1)
        {
            GachaGuide.HoldTouches(this);
            EndBalloon();
            Node layer = DepthStep.Layer(Node, "Guide", AbovePage);
            _balloon = layer.Tip("Balloon", "", Util.getGameMessage(PlayText), BalloonDepth);
            Vector3 button = Vector3.Transform(m_playButton!.Position, layer.WorldToLocal);
            _balloon.PointAt(button.X + BalloonX, button.Y + BalloonY);
            MoveTween bounce = MoveTween.Begin(_balloon.Node, BounceTime, _balloon.Node.LocalPosition + new Vector3(0, Bounce, 0));
            (bounce.Delay, bounce.Loop) = (BounceTime, Loop.ThereAndBack);
            tutorialMode = MESSAGE2;
        }
    }

    private void EndBalloon()
    {
        if (_balloon.Live())
        {
            Scene.Destroy(_balloon.Node.Parent);
        }
        _balloon = null;
    }
}
