using ContentBuilder.Models.Files;

namespace ContentBuilder.Models.People;

/// <summary>A package for each thing that people hold or wear on the head.</summary>
public sealed class ItemMaker : IContentMaker
{
    /// <summary>The models' numbers.</summary>
    public const int Sword = 2000, Staff = 2001, Shield = 2002, Bow = 2003, Lantern = 2004, FirstHat = 2100;

    private const string HatMaterial = "pc01_hat_cv00"; // the end tells the slot of its picture

    public void Make(ContentOutput output)
    {
        // Blades lean a little forward, and further in a fight; shields cover the outside of the left arm.
        Held(Sword, HandItems.Sword().TurnedX(-0.35));
        Held(Staff, HandItems.Staff());
        Held(Shield, HandItems.Shield().TurnedY(-Math.PI / 2).Moved(0.05, -0.06, 0));
        Held(Bow, HandItems.Bow());
        Held(Lantern, HandItems.Lantern());
        foreach (Hat hat in Enum.GetValues<Hat>())
        {
            Worn(FirstHat + (int)hat, HeadGear.Make(hat));
        }

        void Held(int model, Shape shape)
        {
            string name = $"m{model}";
            ContentPackage package = ModelPackage.Open(output, model, name, new($"{name}_prefab") { From = $"{name}.glb#{name}" });
            package.Add($"{name}.glb", GlbFile.Write([new(name) { Shape = Skeleton.Rig.Stand(shape) }]));
            Materials.Add(package, shape, Materials.Figure);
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
}
