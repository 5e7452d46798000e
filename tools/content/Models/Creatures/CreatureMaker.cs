using ContentBuilder.Models.Files;

namespace ContentBuilder.Models.Creatures;

/// <summary>A package for each beast.</summary>
public sealed class CreatureMaker : IContentMaker
{
    /// <summary>The motions of the game's action numbers.</summary>
    private static readonly (int, string)[] s_actions = [(0, "stand"), (1, "walk"), (2, "lie"), (3, "fall"), (4, "slash"), (5, "slash"), (6, "slash"), (7, "stand"), (8, "stand"), (9, "stand"),
        (12, "get_up"), (13, "hit"), (14, "cast"), (15, "slash"), (16, "slash"), (18, "slash"), (19, "slash"), (25, "hit"), (26, "lie"), (27, "fall"), (44, "run"), (103, "stand")];

    public void Make(ContentOutput output)
    {
        foreach (Creature creature in Creature.All())
        {
            string name = $"m{creature.Number}";
            float radius = (float)creature.Radius * Units.PerMetre, height = (float)creature.Height * Units.PerMetre;
            Template template = new Template($"{name}_prefab")
            {
                From = $"{name}.glb",
                Children = [
                    new Template("null_c_body") { Position = new(0, (float)creature.Height / 2, 0) }.With("Collider", new { Kind = "Ball", Radius = radius }),
                    new Template("null_c_touch") { Layer = 11, Position = new(0, (float)creature.Height / 2, 0) }
                        .With("Collider", new { Kind = "Box", Size = (float[])[radius * 2, height, radius * 2] })],
            }.With("ModelBehaviour", new { typeFlag = 3 }).With("ClipPlayer", new { Default = $"{name}.glb#stand" });

            Shape shape = ShadeBaker.Touch(creature.Shape, Shape.Empty, 0.5f);
            ContentPackage package = ModelPackage.Open(output, creature.Number, name, template, motions: s_actions, bones: ["head", "root"]);
            package.Add($"{name}.glb", GlbFile.Write([creature.Rig.Nodes(), new("ch1:body") { Shape = shape, Far = shape.Plainer(creature.Height * 0.12) }], creature.Motions.Select(m => m.Make(creature.Rig))),
                options: ModelPackage.Options(creature.Motions));
            Materials.Add(package, shape, Materials.Figure);
        }
    }
}
