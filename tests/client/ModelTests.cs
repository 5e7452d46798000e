/*
 * Opens packages from the content folder and checks that their contents fit together: worn parts
 * find their bones on a person from another package, other body meshes leave the bones whole, and
 * rays cast down onto the first zone hit ground. Copies land in the shared scene, where Scene.Find
 * and Casts.Ray look for them, so Dispose empties it after a test.
 */
using Engine;
using Xunit;

namespace ClientTests;

/// <summary>The models and the first zone as the builder makes them.</summary>
public sealed class ModelTests : IDisposable
{
    public void Dispose() => Scene.Clear();

    [Theory]
    [InlineData("MI500000", "pc01_m")]
    [InlineData("MI500010", "pc01_f")]
    public void People_look_forward_and_wear_what_comes_in_other_packages(string id, string name)
    {
        AssetPackage body = Package(id);
        Node person = body.Load<Node>($"{name}_prefab")!.Copy();
        Node head = person.FindBelow("ch1:head")!, right = person.FindBelow("ch1:item_Hand_0_R")!;
        Assert.True(person.FindBelow("ch1:toe_R")!.Position.Z > person.FindBelow("ch1:foot_R")!.Position.Z && right.Position.X > 5);
        Assert.InRange(person.Child("ch1:body")!.Get<SkinRenderer>()!.Mesh!.Bounds.Max.Y, 25, 45); // the shoulders

        foreach (string worn in (string[])["MI008020", "MI021000"])
        {
            // The part is copied beneath the head of a person from another package, so a null bone
            // would mean that part and body do not match.
            SkinRenderer renderer = Package(worn)
                .Load<Node>(Package(worn).AssetNames.First(static n => n.EndsWith("_prefab.prefab", StringComparison.Ordinal)))!.Copy(head)
                .GetBelow<SkinRenderer>(true)!;
            Assert.DoesNotContain(null, renderer.Bones);
        }
        Assert.All(body.AssetNames.Where(static n => n.EndsWith("_mesh.prefab", StringComparison.Ordinal)), n =>
        {
            SkinRenderer renderer = person.Child("ch1:body")!.Get<SkinRenderer>()!;
            renderer.Mesh = body.Load<Node>(n)!.GetBelow<SkinRenderer>(true)!.Mesh;
            Assert.DoesNotContain(null, renderer.Bones);
        });
    }

    [Fact]
    public void Wherever_the_grid_lets_people_walk_there_is_ground_of_a_known_kind()
    {
        Package("MP000010").Load<Node>("MP000010_prefab")!.Copy();
        byte[] walls = File.ReadAllBytes(Path.Combine(App.ContentFolder, "packages", "MW000010"));
        int walkable = 0;
        // The first two bytes are columns and rows, and the cells start at byte 3, row by row.
        // With 40 columns, cell 41 is column 1 of row 1, so its middle is at x -300 and z 300.
        for (int i = 0; i < walls[0] * walls[1]; i++)
        {
            if (walls[3 + i] != 0)
            {
                walkable++;
                var above = new Vector3(-(i % walls[0] + 0.5f) * 200, 10000, (i / walls[0] + 0.5f) * 200);
                // The reach of 20000 from a height of 10000 goes far below zero, so the height
                // must be checked as well as the hit.
                Assert.True(Casts.Ray(above, -Vector3.UnitY, out Hit hit, 20000, 1 << 10) && hit.Point.Y > 0 && hit.Uv.X is > 0 and < 1
                    && hit.Uv.Y is > 0 and < 1, $"{above}");
            }
        }
        Assert.InRange(walkable, 200, 400);
        foreach (string place in (string[])["player_0", "npc_trader", "monster_boar_0"])
        {
            // The ray starts 50 above the place, so only a distance between 38 and 62 passes: the
            // place is less than 12 off the ground.
            Assert.True(Casts.Ray(Scene.Find(place)!.Position + Vector3.UnitY * 50, -Vector3.UnitY, out Hit hit, 100, 1 << 10)
                && Math.Abs(hit.Distance - 50) < 12, place);
        }
    }

    private static AssetPackage Package(string id) => AssetPackage.OpenNow(File.ReadAllBytes(Path.Combine(App.ContentFolder, "packages", id)))!;
}
