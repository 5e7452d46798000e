/*
 * Leads a new player to the play button by moving tutorialMode forward. At START, RunTutorial
 * opens a message; closing it sets MESSAGE1 and runs RunTutorial again, which puts up the balloon
 * and sets MESSAGE2, the mode that the result page waits for.
 */
using static yxMobile.DressUpGachaControl.TutorialMode;

namespace yxMobile;

/// <summary>A new player's first play is guided: a message, then a balloon that points at the button.</summary>
public sealed partial class DressUpGachaTopControl
{
    private const int BalloonDepth = 70, BalloonInset = 40, Bounce = 10;
    private const float BounceTime = 0.3f;

    private Tip? _balloon;

    /// <summary>The first message was closed.</summary>
    public void OnTutorialMessage1(Node dialog)
    {
        tutorialMode = MESSAGE1;
        RunTutorial();
    }

    private void RunTutorial()
    {
        if (tutorialMode == START)
        {
            GachaGuide.Say(this, Texts.GACHA_LESSON_START, GachaGuide.BelowViews, OnTutorialMessage1);
        }
        else if (tutorialMode == MESSAGE1)
        {
            GachaGuide.Hold(this);
            EndBalloon();
            Node layer = DepthStep.Layer(Node, "Balloon", BalloonDepth);
            _balloon = layer.Tip("Tip", "", Texts.GACHA_LESSON_PLAY);
            // Without a play button the balloon stays where it was made, and the guide still moves
            // on.
            if (GachaGuide.FindPlayButton(this)?.Node is { } button)
            {
                Vector3 place = Vector3.Transform(button.Position, layer.WorldToLocal);
                Widget face = button.Get<Widget>()!;
                // Points 40 in from the left edge: a button 200 wide at X 300 gives 300 - 100 + 40
                // = 240.
                _balloon.PointAt(place.X - face.Width / 2f + BalloonInset, place.Y + face.Height / 2f);
            }

            // Starts from the balloon's present position, so it has to follow PointAt.
            MoveTween bounce = MoveTween.Begin(_balloon.Node, BounceTime, _balloon.Node.LocalPosition + new Vector3(0, Bounce, 0));
            (bounce.Delay, bounce.Loop) = (BounceTime, Loop.ThereAndBack);
            tutorialMode = MESSAGE2;
        }
    }

    private void EndBalloon()
    {
        if (_balloon.Live())
        {
            // The parent is the layer made just for the balloon, so both go together.
            Scene.Destroy(_balloon.Node.Parent);
        }
        _balloon = null;
    }
}
