using ContentBuilder.Models.Files;

namespace ContentBuilder.Models.People;

/// <summary>A package for each thing that people hold or wear, but for clothes.</summary>
public sealed class ItemMaker : IContentMaker
{
    public const int FirstHat = 2100;

    /// <summary>Radians by which a hand at rest tips its thing forward. What should hang or stand straight is tipped back.</summary>
    private const double Lean = 0.46;
    private const string HatMaterial = $"pc01_hat{Materials.Solid}_cv00"; // the end tells the slot of its picture

    /// <summary>For the list of models, which tells the client.</summary>
    public static bool HidesHair(int model) => HeadGear.HidesHair((Hat)(model - FirstHat));

    public void Make(ContentOutput output)
    {
        foreach ((int model, Shape shape) in Things())
        {
            Plain(model, shape);
        }
        foreach (Hat hat in Enum.GetValues<Hat>())
        {
            Worn(FirstHat + (int)hat, HeadGear.Make(hat));
        }

        void Plain(int model, Shape shape)
        {
            string name = $"m{model}";
            ContentPackage package = ModelPackage.Open(output, model, name, new($"{name}_prefab") { From = $"{name}.glb#{name}" });
            ModelNode thing = new(name) { Shape = Skeleton.Rig.Stand(Materials.AddForFigure(package, shape)) };
            package.Add($"{name}.glb", GlbFile.Write(shape.Any(static f => f.Bones is not null) ? [Skeleton.Rig.Nodes(), thing] : [thing]));
        }

        void Worn(int model, Shape shape)
        {
            string name = $"m{model}";
            ContentPackage package = ModelPackage.Open(output, model, name, new($"{name}_prefab") { From = $"{name}.glb#{name}" }, [$"{name}_000"]);
            package.Add($"{name}.glb", GlbFile.Write([Skeleton.Rig.Nodes(), new(name) { Shape = Skeleton.Rig.Stand(shape.Made(HatMaterial)) }]));
            package.Add($"{HatMaterial}.mat", Materials.Text("PORV/PORV_Char_LTN_NoCutoff", new { _MainTex = $"{name}_000.png" }));
            for (int i = 0; i < Wardrobe.Clothes.Length; i++)
            {
                package.Add($"{name}_{i:000}.png", FigurePictures.Colours(Wardrobe.Clothes[i].Dyes), options: FigurePictures.Options);
            }
        }
    }

    /// <summary>By model number. From 2011 to 2026 it is 2010 plus the weapon's type.</summary>
    private static (int Model, Shape Shape)[] Things() => [
        (2000, Weapons.Sword()),
        (2001, HandItems.Staff().TurnedX(Lean / 2)),
        (2002, HandItems.Shield().TurnedY(-Math.PI / 2).TurnedZ(0.25).Moved(0.06, -0.05, 0)), // covers the outside of the left forearm
        (2003, HandItems.Bow()),
        (2004, HandItems.LanternOnRod().TurnedX(Lean)),
        (2005, HandItems.Bracer().TurnedZ(-0.25)),
        (2011, Weapons.Dagger()),
        (2012, Weapons.Mace()),
        (2014, Weapons.Halberd()),
        (2015, Weapons.Claw()),
        (2016, Weapons.Wand()),
        (2017, Weapons.Bible()),
        (2018, Weapons.Rapier()),
        (2019, Weapons.Glove()),
        (2020, Weapons.Gun()),
        (2021, Weapons.Lance()),
        (2022, Weapons.Sickle()),
        (2023, Weapons.Kunai()),
        (2024, Weapons.Katana()),
        (2026, Weapons.Arrow()),
        (2200, Ornaments.Wings()),
        (2201, Ornaments.Quiver()),
        (2300, Ornaments.Pauldrons()),
        (2301, Ornaments.Mantle())];
}
