/*
 * Makes two chests for the world, a full one that opens and an emptied one that stays open, and
 * then a prefab of the things that can jump out. Make writes the chests through CreatureMaker,
 * then the material and, through MakeThings, the models and the prefab that uses them. Chest and
 * Emptied share Lid and the places of the bands, so the two look alike from outside. The chest's
 * parts are hung on "bone" and "lid", and the motions only turn the lid.
 */
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;
using ContentBuilder.Models.People;
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Creatures;

/// <summary>The treasure chest that waits in the world, and what jumps out of one.</summary>
public sealed class TreasureMaker : IContentMaker
{
    private const string Folder = "TreasureBoxEffect", Wood = "B9743F", Dark = "8A4F2B", Gold = "FFC95E";
    private const int InterfaceInWorld = 17;

    /// <summary>Where the metal bands go round, from the middle.</summary>
    private static readonly double[] s_bands = [-0.24, 0.24];

    /// <summary>
    /// Shapes are hung with this rig even when s_waiting stands them up. That works because Hang
    /// takes only the prefix and the bone name from a rig, and Sized gives both rigs the same ones.
    /// </summary>
    internal static readonly Rig Bones = Sized(1.1);

    /// <summary>The camera that watches it open looks at the height of a face.</summary>
    private static readonly Rig s_waiting = Sized(1.8);

    /// <summary>
    /// The lid first presses down by 6, flies open to -118, springs back to -96 and rests at -104.
    /// The last motion must hold that same angle, or the lid would jump when "open" gives way to
    /// "opened". The emptied chest takes the last entry of this list, so "opened" has to stay at
    /// the end.
    /// </summary>
    private static readonly MotionSketch[] s_motions = [
        new("stand", 1, static (p, _) => p.Turn("lid", 0), Loops: true),
        new("open", 1, static (p, t) => p.Turn("lid", Keys(t, (0, 0), (0.15, 6), (0.55, -118), (0.75, -96), (1, -104)))),
        new("opened", 1, static (p, _) => p.Turn("lid", -104), Loops: true)];

    public void Make(ContentOutput output)
    {
        CreatureMaker.Write(output, new("chest", 1007, 0.7, 0.9, s_waiting, s_waiting.Stand(Chest(Wood, Dark, Gold)), s_motions),
            PersonActions.Spread([("stand", [0]), ("open", [28]), ("opened", [29])]));
        // The emptied chest has one motion, the open lid under the name "stand". The three numbers
        // that the full chest spreads over its motions all lead to it, so the lid is open for each
        // of them.
        CreatureMaker.Write(output, new("emptied chest", 1008, 0.7, 0.9, s_waiting, s_waiting.Stand(Emptied()), [s_motions[^1] with { Name = "stand" }]),
            PersonActions.Spread([("stand", [0, 28, 29])]));

        output.BuiltIn($"{Folder}/shine.mat", Materials.Text("CommonDiffuse"));
        MakeThings(output);
    }

    internal static Shape Chest(string wood, string dark, string gold)
    {
        Shape body = Solids.Box(0.66, 0.32, 0.44, wood) + Solids.Box(0.7, 0.06, 0.48, dark);
        foreach (double x in s_bands)
        {
            // A band is 0.47 deep and 0.325 high on a box of 0.44 and 0.32, so it stands out by
            // 0.015 at front and back and its faces do not fall into those of the wood.
            body += Solids.Box(0.07, 0.325, 0.47, gold).Moved(x, 0, 0);
        }
        // The plain finish is set before the treasure is added, because Treasure brings its own
        // glow and would lose it. It hangs on "bone" and so stays in place while the lid turns.
        return (body.As(Finish.Plain) + Treasure()).Hang(Bones, "bone") + Lid(wood, gold);
    }

    /// <summary>The chest of the world when its treasure is gone: hollow, and it stays open.</summary>
    private static Shape Emptied()
    {
        Shape body = Solids.Box(0.7, 0.06, 0.48, Dark);
        foreach (int side in (int[])[-1, 1])
        {
            // Four walls of 0.04 in place of the solid box, with the same outline: 0.2 plus half a
            // wall is 0.22, half of 0.44, and 0.31 plus half a wall is 0.33, half of 0.66.
            body += Solids.Box(0.66, 0.32, 0.04, Wood).Moved(0, 0, side * 0.2) + Solids.Box(0.04, 0.32, 0.44, Wood).Moved(side * 0.31, 0, 0);
            foreach (double x in s_bands)
            {
                // Reaches from 0.18 to 0.235: level with the wall inside, and as far out as the
                // bands of the full chest.
                body += Solids.Box(0.07, 0.325, 0.055, Gold).Moved(x, 0, side * 0.2075);
            }
        }
        return body.As(Finish.Plain).Hang(Bones, "bone") + Lid(Wood, Gold);
    }

    private static Shape Lid(string wood, string gold)
    {
        // Shaped closed, resting on the box at 0.32. The small gold piece is the clasp on the
        // front, at -z, across from the hinge.
        Shape lid = Solids.Box(0.68, 0.15, 0.46, wood, top: 0.82).Moved(0, 0.32, 0) + Solids.Box(0.09, 0.12, 0.04, gold).Moved(0, 0.27, -0.24);
        foreach (double x in s_bands)
        {
            lid += Solids.Box(0.07, 0.16, 0.48, gold, top: 0.84).Moved(x, 0.325, 0); // above the underside, which shows
        }
        return lid.As(Finish.Plain).Hang(Bones, "lid");
    }

    /// <summary>
    /// The lid's joint is the hinge: the upper back edge of the box, 0.32 high and half of its
    /// depth of 0.44 behind the middle.
    /// </summary>
    private static Rig Sized(double size) => new("t:", size, ("bone", "", Vector3.Zero), ("lid", "bone", new(0, 0.32f, 0.22f)));

    /// <summary>What an open chest shows: a heap of coins with gems and a flask on it. The closed lid hides it.</summary>
    private static Shape Treasure()
    {
        Shape heap = Solids.Blob(0.29, 0.1, 0.18, "FFC95E", fine: 0, rough: 0.2).Moved(0, 0.29, 0);
        for (int i = 0; i < 9; i++)
        {
            // A step of 2.4 radians, about 137 degrees, strews the nine coins round an oval of
            // 0.19 by 0.1 without stacking any two. The tilt comes before the turn, so each leans
            // according to its own direction. Heights change between 0.345 and 0.355, and coins 0,
            // 3 and 6 are paler.
            heap += Solids.Lathe([(0.045, 0), (0.045, 0.014)], 7, i % 3 == 0 ? "FFF0B8" : "FFC95E").TurnedX(-0.5).TurnedY(i * 2.4)
                .Moved(Math.Sin(i * 2.4) * 0.19, 0.345 + i % 2 * 0.01, Math.Cos(i * 2.4) * 0.1);
        }
        return (heap + Solids.Blob(0.045, 0.045, 0.045, "7EE4D2", fine: 0).Moved(-0.13, 0.375, -0.04)
            + Solids.Lathe([(0.04, 0), (0.06, 0.03), (0.055, 0.07), (0.02, 0.09), (0.02, 0.12)], 7, "FF8F8A", even: true).TurnedZ(-1.2).Moved(0.06, 0.37, -0.06)).As(Finish.Glow);
    }

    /// <summary>One for each kind of thing, and for each place where equipment is worn.</summary>
    private static void MakeThings(ContentOutput output)
    {
        (string Field, Shape Shape)[] equipment = [
            ("R_Hand", Solids.Box(0.05, 0.34, 0.02, "C9D8F5", top: 0.4).Moved(0, -0.06, 0) + Solids.Box(0.16, 0.03, 0.04, Gold).Moved(0, -0.08, 0)
                + Solids.Stick(new(0, -0.18f, 0), new(0, -0.07f, 0), 0.018, 0.018, 5, Dark)),
            ("L_Hand", HandItems.Shield().Scaled(1.2)),
            ("Head", Solids.Lathe([(0.2, 0), (0.2, 0.02), (0.1, 0.03), (0, 0.26)], 8, "6F7FD0", even: true).Moved(0, -0.1, 0)),
            ("Chest", Solids.Box(0.2, 0.24, 0.1, "3FB39C", top: 1.2).Moved(0, -0.12, 0) + Solids.Box(0.36, 0.08, 0.09, "3FB39C").Moved(0, 0.04, 0)),
            ("Legs", Solids.Box(0.09, 0.26, 0.09, "5B6BB5").Moved(-0.055, -0.14, 0) + Solids.Box(0.09, 0.26, 0.09, "5B6BB5").Moved(0.055, -0.14, 0)),
            ("Back", Solids.Box(0.28, 0.3, 0.03, "C0504F", top: 0.6).Moved(0, -0.15, 0)),
            ("Shoulder", Solids.Blob(0.13, 0.09, 0.11, "C9D8F5", fine: 0) + Solids.Box(0.2, 0.03, 0.18, Gold).Moved(0, -0.08, 0)),
            ("Ring", Solids.Lathe([(0.09, 0), (0.11, 0.02), (0.11, 0.05), (0.09, 0.07)], 10, Gold, even: true, cap: false).TwoSided().TurnedX(Math.PI / 2)
                + Solids.Blob(0.04, 0.04, 0.04, "7EE4D2", fine: 0).Moved(0, 0.12, 0))];
        Shape halo = Solids.Lathe([(0.26, 0), (0.26, 0.005)], 14, "FFFFFF").TurnedX(Math.PI / 2).Moved(0, 0, 0.12);
        Shape scroll = Solids.Stick(new(-0.13f, 0, 0), new(0.13f, 0, 0), 0.06, 0.06, 8, "FFE6B8") + Solids.Stick(new(-0.03f, 0, 0), new(0.03f, 0, 0), 0.065, 0.065, 8, "E9708A");
        Shape coin = Solids.Lathe([(0.13, 0), (0.13, 0.04)], 12, Gold).TurnedX(Math.PI / 2) + Solids.Lathe([(0.08, 0), (0.08, 0.06)], 12, "FFE6A8").TurnedX(Math.PI / 2).Moved(0, 0, -0.01);
        Shape potion = Solids.Lathe([(0.06, 0), (0.12, 0.05), (0.12, 0.12), (0.04, 0.2), (0.04, 0.26)], 8, "FF8F8A", even: true).Moved(0, -0.13, 0)
            + Solids.Lathe([(0.045, 0), (0.04, 0.05)], 6, Dark).Moved(0, 0.12, 0);

        // The order counts: the first three stand alone, and the halo and the equipment after them
        // become children of "equip" through Take(3) and Skip(3). A new single thing must go
        // before the halo, and both numbers must grow with it.
        ModelNode[] nodes = [Made("quest", scroll), Made("money", coin), Made("use", potion), Made("halo", halo), .. equipment.Select(static one => Made(one.Field, one.Shape))];
        output.BuiltIn($"{Folder}/things.glb", GlbFile.Write(nodes));
        Template equip = new("equip") { Children = [.. nodes.Skip(3).Select(Shown)] };
        Dictionary<string, object> fields = new()
        {
            ["m_itemQuest"] = "node:quest",
            ["m_itemEquip"] = "node:equip",
            ["m_itemMoney"] = "node:money",
            ["m_itemUse"] = "node:use",
            ["m_itemEquipHalo"] = "node:equip/halo",
        };
        // The one name serves as node, as child and as the end of the field: "Ring" fills
        // m_itemEquipRing with "node:equip/Ring". A name changed in the table therefore changes
        // the field too.
        foreach ((string field, _) in equipment)
        {
            fields[$"m_itemEquip{field}"] = $"node:equip/{field}";
        }
        // The paths in the fields are read against this tree, so "equip" must be a direct child
        // here and hold the halo and the worn things.
        output.BuiltIn($"{Folder}/TreasureItemEffect.prefab", new Template("TreasureItemEffect")
        {
            Layer = InterfaceInWorld,
            Children = [.. nodes.Take(3).Select(Shown), equip],
        }.With("TreasureItemControl", fields).ToText());

        // Puts one material on each face, under the name of the shine.mat that Make writes to the
        // same folder.
        static ModelNode Made(string name, Shape shape) => new(name) { Shape = shape.Each(static face => face with { Material = "shine" }) };
        static Template Shown(ModelNode node) => new Template(node.Name).Showing($"{Folder}/things.glb", node, Folder, casts: false);
    }
}
