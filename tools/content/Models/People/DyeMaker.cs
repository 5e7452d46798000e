namespace ContentBuilder.Models.People;

/// <summary>Further colours of the hats. Each is a package of its own, which the game fetches when somebody wears it.</summary>
public sealed class DyeMaker : IContentMaker
{
    /// <summary>Lower numbers lie in the hat's own package.</summary>
    private const int FirstTexture = 100;

    /// <summary>A package's number is the model's, then two digits for the dye.</summary>
    private const int PackagesPerModel = 100;

    private static readonly Dyes[] s_dyes =
    [
        new() { Top = "E2453C", Trim = "FFFFFF", Cape = "E2453C", Metal = "FFD27A" },
        new() { Top = "2E2A3A", Trim = "F08A3C", Cape = "2E2A3A", Metal = "8C93B8" },
    ];

    public void Make(ContentOutput output)
    {
        foreach (int model in Enum.GetValues<Hat>().Select(static hat => ItemMaker.FirstHat + (int)hat))
        {
            for (int dye = 0; dye < s_dyes.Length; dye++)
            {
                output.Package($"TX{model * PackagesPerModel + dye:000000}")
                    .Add($"m{model}_{FirstTexture + dye:000}.png", FigurePictures.Colours(s_dyes[dye]), options: FigurePictures.Options);
            }
        }
    }
}
