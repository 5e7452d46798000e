/*
 * Starts six kinds of tween on six stars at once, then a spring and a run of pictures, and checks
 * them on the way and at rest. The waits given to the steps are part of the test: they are chosen
 * against the durations, so changing one means looking at the other.
 */
namespace Scenes.Widgets;

/// <summary>Everything that moves by itself: tweens of all kinds, a spring, pictures in turn.</summary>
public sealed class MovingDemo : Demo
{
    public override void Build()
    {
        Node page = SampleLook.Open();
        // Six stars 190 apart, from -475 to 475.
        Node[] stars = [.. Enumerable.Range(0, 6).Select(i => Star(page, i * 190 - 475, 180))];
        Node spring = Star(page, -475, -40), goal = page.Add("goal", 475, -150), flip = page.Add("numbers", 0, -220);
        goal.LocalScale = new(0.5f);
        int ended = 0;
        Step("there and back", () =>
        {
            MoveTween.Begin(stars[0], 0.5f, new(-475, 100, 0));
            ScaleTween.Begin(stars[1], 0.5f, new(1.6f));
            TurnTween.Begin(stars[2], 0.5f, new(0, 0, 120));
            FadeTween.Begin(stars[3], 0.5f, 0.3f);
            ColourTween.Begin(stars[4], 0.5f, SampleLook.Gold);
            // This tween goes between two nodes, not to a value: star 5 starts from star 4 and
            // must end at the goal.
            PoseTween pose = Tween.Begin<PoseTween>(stars[5], 0.5f);
            (pose.From, pose.To) = (stars[4], goal);
            foreach (Node star in stars)
            {
                // Done after the tweens have begun, because Get needs one to find. Each star has a
                // single tween, so six ends are expected.
                star.Get<Tween>()!.OnFinished.Add(() => ended++);
            }
        }, 0.25);
        Check("on their way", () => stars[1].LocalScale.X is > 1 and < 1.6f && ended == 0);
        // 0.25 and 0.4 make 0.65, past the 0.5 each tween takes.
        Step("the rest of it", static () => { }, 0.4);
        Check("all have ended where they should",
            () => ended == 6 && stars[0].LocalPosition.Y == 100 && Vector3.Distance(stars[5].Position, goal.Position) < 0.01f);
        Step("a spring", () => SpringMove.Begin(spring, new(300, -40, 0), 8), 0.1);
        // Begun again on the same node while the first is under way: the new goal must replace the
        // old one, and be reached exactly.
        Step("its goal moves", () => SpringMove.Begin(spring, new(0, -40, 0), 8), 2);
        Check("it is there", () => spring.LocalPosition.X == 0);
        Step("ten pictures in turn", () =>
        {
            flip.Sprite("FONT_NUM_YELLOW_0").SetSize(48, 64);
            // Ten pictures at 10 a second need about one second of the three; without a loop it
            // must have stopped by then.
            flip.Add(new Flipbook { Prefix = "FONT_NUM_YELLOW_", Rate = 10, Loop = false });
        }, 3);
        Check("it stops at the last", () => !flip.Get<Flipbook>()!.IsPlaying);
    }

    private static Node Star(Node page, float x, float y)
    {
        Node star = page.Add("star", x, y);
        star.Sprite("emblem").SetSize(90, 90);
        return star;
    }
}
