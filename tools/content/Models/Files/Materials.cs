using System.Text.Json;

namespace ContentBuilder.Models.Files;

/// <summary>The texts of ".mat" files.</summary>
public static class Materials
{
    /// <summary>In a material's name, it keeps the client from giving it the slower shader that cuts holes.</summary>
    public const string Solid = "_no_cutoff";

    /// <summary>Parts of a zone's things that fade before the camera, which they must not push into the character's head. A trunk stops whoever walks.</summary>
    public const string Trunk = "trunk", Crown = "crown";

    /// <summary>The material's name for each finish.</summary>
    public static string NameOf(Finish finish) => finish.ToString().ToLowerInvariant();

    /// <summary>For things of the world that are not people or beasts.</summary>
    public static string World(Finish finish) => finish switch
    {
        Finish.Plain => Text("MapNormalRim"),
        Finish.Ground => Text("MapNormal"),
        Finish.Blade => Text("PORV/porv_plant_cutout", floats: new { _Soft = 0.4, _Cutoff = 0 }),
        Finish.Skin => Text("MapNormal", floats: new { _Soft = 0.72 }),
        Finish.Cloud => Text("BackGround/2"),
        Finish.Water => Text("BackGround/3"),
        _ => Text("BackGround"),
    };

    /// <summary>For people, beasts and what they carry.</summary>
    public static string Figure(Finish finish) => finish switch
    {
        Finish.Glow => Text("CommonDiffuse"),
        Finish.Skin => Text("CharacterAlpha_NoCutoff", floats: new { _Soft = 0.72 }),
        _ => Text("CharacterAlpha_NoCutoff"),
    };

    /// <summary>Adds the materials that a shape needs.</summary>
    public static void Add(ContentPackage package, Shape shape, Func<Finish, string> text)
    {
        foreach (Finish finish in shape.Where(static f => f.Material is null).Select(static f => f.Finish).Distinct())
        {
            package.Add($"{NameOf(finish)}.mat", text(finish));
        }
    }

    /// <summary>Adds the materials that a beast or a held thing needs.</summary>
    /// <returns>The shape, made of them.</returns>
    public static Shape AddForFigure(ContentPackage package, Shape shape)
    {
        foreach (Finish finish in shape.Select(static f => f.Finish).Distinct())
        {
            package.Add($"{NameOf(finish)}{Solid}.mat", Figure(finish));
        }
        return shape.Each(static f => f with { Material = NameOf(f.Finish) + Solid });
    }

    /// <param name="textures">Objects whose properties bear the names of the shader's.</param>
    public static string Text(string shader, object? textures = null, object? colours = null, object? floats = null, object? vectors = null, int? queue = null)
    {
        var all = new Dictionary<string, object> { ["shader"] = shader };
        foreach ((string key, object? value) in ((string, object?)[])[("queue", queue), ("textures", textures), ("colours", colours),
            ("floats", floats), ("vectors", vectors)])
        {
            if (value is not null)
            {
                all[key] = value;
            }
        }
        return JsonSerializer.Serialize(all) + "\n";
    }
}
