/*
 * Finds which action numbers lead to different clips and shows them page by page, five people to
 * an action. Gather places the people once, FindMotions fills _distinct from the first of them,
 * and each Show gives the same people new actions. The order matters: the people must be loaded
 * before FindMotions, and the pages read its list.
 */
using yxMobile;
using zq3d;

namespace Scenes.World;

/// <summary>All actions of a person, started through the game's own character model. Each motion is a strip of moments.</summary>
public sealed class ActionsDemo : Demo
{
    private const int Actions = 170, Columns = 2, Rows = 6, Pages = 7;
    private static readonly float[] s_moments = [0.15f, 0.3f, 0.43f, 0.56f, 0.8f];

    private readonly List<int> _distinct = [];
    private Troupe _troupe = null!;

    public override void Build()
    {
        Camera camera = Studio.Open(Colour.Hex("9AD466"));
        (camera.Ortho, camera.OrthoSize, camera.Node.Position) = (true, 185, new(0, -108, 300));
        _troupe = Troupe.Open();
        Until("people load", Gather, () => _troupe.IsReady);
        Check("every action has a motion", FindMotions);
        for (int page = 0; page < Pages; page++)
        {
            int first = page * Columns * Rows;
            // The step captures first, which is new in each round; page is one variable for the
            // whole loop.
            Step($"motions from {first}", () => Show(first), 0.1);
        }
        // Seven pages of twelve hold 84 motions; with more, the last would not be seen.
        Check("all motions were shown", () => _distinct.Count <= Pages * Columns * Rows);
    }

    public override void Leave() => ModelShelf.Clear();

    private void Gather()
    {
        for (int i = 0; i < Columns * Rows * s_moments.Length; i++)
        {
            (int row, int place) = Math.DivRem(i, Columns * s_moments.Length);
            // The whole-number division opens a gap of 34 between the two groups of five: place 4
            // is at x 52, place 5 at -44.
            _troupe.Person(4, new(300 - place * 62 - place / s_moments.Length * 34, -row * 60, 0), -50);
        }
    }

    private bool FindMotions()
    {
        AnimationNumberMapper names = _troupe.Members[0].getEngineObject()!.Get<AnimationNumberMapper>()!;
        string ClipOf(int action) => names.GetNameFromNumber($"{action}");
        // Keeps the lowest action number for each clip name.
        _distinct.AddRange(Enumerable.Range(0, Actions).DistinctBy(ClipOf));
        return !_distinct.Exists(action => ClipOf(action) == "");
    }

    private void Show(int first)
    {
        for (int i = 0; i < _troupe.Members.Count; i++)
        {
            _troupe.Members[i].setMotionSpeed(0);
            // Person 7 on the page from 12 gets _distinct[13] and, below, moment 0.43. Past the
            // end of the list the action is 0.
            _troupe.Members[i].changeAction(_distinct.ElementAtOrDefault(first + i / s_moments.Length), repeat: false, force: true);
        }

        // Past the fade from the action before; then each is wound to its moment.
        for (int frame = 0; frame < 12; frame++)
        {
            RunFrame(1 / 30.0);
        }
        for (int i = 0; i < _troupe.Members.Count; i++)
        {
            LinkModel link = _troupe.Members[i].findLinkModel()!;
            ClipState state = link.engineObject!.Get<ClipPlayer>()![link.animationNumberMapper!.GetNameFromNumber(link.animationNameStr)]!;
            state.Time = state.Length * s_moments[i % s_moments.Length];
        }
    }
}
