/*
 * Visits the meadow from several camera places and fills it with people and beasts on the way.
 * Look and Stand both start from named nodes of the land, so they follow when those nodes are
 * moved. The company is never removed and is still there in the later views.
 */
namespace Scenes.World;

/// <summary>The first zone as players see it when they arrive, and from above.</summary>
public sealed class MeadowDemo : Demo
{
    private Land _land = null!;

    public override void Build()
    {
        _land = new(default, 0);
        // A metre is 25 units here, so the eye is 4.7 metres up and 8.6 back.
        Step("arrival", () => Look("player_0", new(0, 4.7f * 25, -8.6f * 25), 14.6f, 0));
        Step("company", static () =>
        {
            Stand("player_0", static (at, turn) => Cast.Person(37, "stand", at, turn - 7));
            Stand("player_0", static (at, turn) => Cast.Person(2, "cast", at + new Vector3(-87, 0, 80), turn + 45));
            Stand("player_0", static (at, turn) => Cast.Person(25, "ready", at + new Vector3(122, 0, 125), turn - 110));
            Stand("npc_trader", static (at, turn) => Cast.Person(15, "talk", at, turn));
            Stand("monster_boar_0", static (at, turn) => Cast.Beast(1001, "stand", at, turn));
            Stand("monster_puff_0", static (at, turn) => Cast.Beast(1000, "stand", at, turn));
        });
        Step("town", () => Look("npc_guard", new(-110, 130, -230), 12, 28));
        Step("back", () => Look("player_0", new(0, 110, 200), 12, 180));
        Step("from above", () => Look("player_0", new(-600, 1300, -1500), 32, 20));
        Step("at dusk", () =>
        {
            SceneLook.Mood = LightMood.Dusk;
            Look("player_0", new(0, 4.7f * 25, -8.6f * 25), 14.6f, 0);
        });
    }

    /// <summary>
    /// Only reads position and turn from the place; the figure doesn't become its child.
    /// </summary>
    private static void Stand(string place, Func<Vector3, float, Node> make)
    {
        Node node = Scene.Find(place)!;
        make(node.Position, node.Euler.Y);
    }

    /// <summary>
    /// The offset goes along the world's axes, whichever way the place is turned.
    /// </summary>
    private void Look(string place, Vector3 from, float down, float right)
    {
        _land.Camera.Node.Position = Scene.Find(place)!.Position + from;
        _land.Camera.Node.Euler = new(down, right, 0);
    }
}
