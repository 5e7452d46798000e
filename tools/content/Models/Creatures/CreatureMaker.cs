/*
 * Writes a package for each creature: a prefab with colliders, the materials and a GLB file with
 * rig, shape and motions. Make goes through Creature.All and hands each to Write, which takes the
 * action table as a parameter and so also serves callers with another one. The names in that
 * table, and "stand" as the default clip, must be among the creature's motions.
 */
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;

namespace ContentBuilder.Models.Creatures;

/// <summary>A package for each beast.</summary>
public sealed class CreatureMaker : IContentMaker
{
    /// <summary>The motions of the game's action numbers.</summary>
    private static readonly (int, string)[] s_actions = PersonActions.Spread([
        ("stand", [0, 7, 8, 9, 22, 49, 103]), ("walk", [1]), ("run", [44]),
        ("lie", [2, 26]), ("fall", [3, 27]), ("get_up", [12]), ("hit", [13, 17, 25]), ("cast", [14, 40, 41, 57]),
        ("slash", [4, 5, 6, 15, 16, 18, 19, 23, 24, 42, 43, 47, 58, 59])]);

    public void Make(ContentOutput output)
    {
        foreach (Creature creature in Creature.All())
        {
            Write(output, creature, s_actions);
        }
    }

    /// <param name="actions">The motion for each of the game's action numbers.</param>
    internal static void Write(ContentOutput output, Creature creature, (int Number, string Motion)[] actions)
    {
        // The number names the prefab, the GLB file and the clip in it: 1002 gives "m1002_prefab"
        // and "m1002.glb#stand".
        string name = $"m{creature.Number}";
        // Collider sizes are multiplied by Units.PerMetre, while the positions of the child nodes
        // below stay in metres. A new child must keep the two apart. The "span" ball is added only
        // when the creature has a Span.
        float radius = (float)creature.Radius * Units.PerMetre, height = (float)creature.Height * Units.PerMetre;
        Template template = new Template($"{name}_prefab")
        {
            From = $"{name}.glb",
            Tag = "character",
            Children = [
                new Template("null_c_body") { Position = new(0, (float)creature.Height / 2, 0) }.With("Collider", new { Kind = "Ball", Radius = radius }),
                new Template("null_c_touch") { Layer = 11, Position = new(0, (float)creature.Height / 2, 0) }
                    .With("Collider", new { Kind = "Box", Size = (float[])[radius * 2, height, radius * 2] }),
                .. creature.Span is { } span
                    ? [new Template("span") { Position = new(0, (float)creature.Height / 2, 0) }.With("Collider", new { Kind = "Ball", Radius = span * Units.PerMetre })]
                    : (Template[])[]],
        }.With("ModelBehaviour", new { typeFlag = 3 }).With("ClipPlayer", new { Default = $"{name}.glb#stand" });

        ContentPackage package = ModelPackage.Open(output, creature.Number, name, template, motions: actions, bones: ["head", "root"]);
        // The GLB file must take the shape that comes back from here, not creature.Shape, since
        // this one has the baked shade and has been through the package's materials. The plainer
        // shape for far away is made from it too, with a measure that grows with the creature: a
        // height of 1.3 gives 0.156.
        Shape shape = Materials.AddForFigure(package, ShadeBaker.Touch(creature.Shape, Shape.Empty, 0.5f));
        package.Add($"{name}.glb",
            GlbFile.Write([creature.Rig.Nodes(), new("ch1:body") { Shape = shape, Far = shape.Plainer(creature.Height * 0.12) }],
            MotionSketch.MakeAll(creature.Rig, creature.Motions)),
            options: ModelPackage.Options(creature.Motions));
    }
}
