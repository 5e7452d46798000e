/*
 * Travels through the meadow, the town and the hollow and stops at chosen places in each. Look
 * finds its place by name in the zone where the player is, and names such as player_0 occur in
 * more than one, so each TravelTo must come before the looks that belong to it.
 */
using Scenes.Play;

namespace Scenes.World;

/// <summary>The real client at the sights of each zone.</summary>
public sealed class ZonesDemo : PlayDemo
{
    protected override void Steps()
    {
        Look("the meadow", "player_0", 0, 0);
        Look("the pond", "player_0", 13, -8, 45);
        Look("ledge and farm", "player_0", -6, -5, -90);
        Look("the gate to the town", "pointer_town", 0, -7);
        Act("the town", () => Play.TravelTo("town"));
        Look("its street", "from_meadow", 0, 0);
        Look("its square", "player_0", 4, 5, -50);
        Look("its quay", "player_0", 0, 41);
        Act("the hollow", () => Play.TravelTo("hollow"));
        Look("its pool", "player_0", 9, 8, 50);
        Look("the pass", "player_0", 0, 27);
        Look("the ring", "player_0", 0, 46);
    }

    private void Look(string name, string place, float east, float north, float turn = 0) => Act(name, () =>
    {
        Play.StandAt(place, east, north, turn);
        // Models must have loaded before the last second runs, or the picture could lack them.
        Play.Until(() => Play.Objects.m_needLoadModelNum == 0);
        Play.Run(1);
    });
}
