using ContentBuilder.Models.Files;

namespace ContentBuilder.Models.Scenes;

/// <summary>The materials of a wide view at one time of day. They have their own fog, so that no scene must set any.</summary>
/// <param name="FogFrom">Metres from the eye; it is full at <paramref name="FogTo"/>.</param>
/// <param name="FarFog">The haze before the mountains; those in front have <paramref name="NearFog"/>.</param>
/// <param name="Halo">Radius of the light around the tower's flame.</param>
public sealed record HourLook(string Name, DayLight Light, string Fog, double FogFrom, double FogTo, string FarFog, string NearFog,
    string CloudFog, string Glint,
    string Shadow, double ShadowStrength, float Halo)
{
    public static readonly HourLook Day = new("day", DayLight.Day, "CFE3F2", 40, 620, "D3DCF6", "B4C6F0", "D9ECF6", "EBFCFA", "3A4A9A", 0.40, 15.5f);
    public static readonly HourLook Dusk = new("dusk", DayLight.Dusk, "E9A48F", 25, 480, "F0AC98", "C98FB2", "F7B79C", "FFD6AA", "45306E", 0.44, 26.5f);

    public string Folder => $"title/{Name}";

    /// <summary>All but the ground, which has a picture of its own in every scene.</summary>
    public void Write(ContentOutput output)
    {
        Add("plain", Fogged("MapNormalRim"));
        Add("blade", Fogged("PORV/porv_plant_cutout", soft: 0.4));
        Add("glow", Fogged("BackGround"));
        Add("water", Fogged("BackGround/3"));
        Add("skin", Fogged("MapNormalRim", soft: 0.72));
        Add("far", Hazy("BackGround/1", FarFog, 0.6));
        Add("near", Hazy("BackGround/1", NearFog, 0.46));
        Add("cloud", Hazy("BackGround/2", CloudFog, 0.16));
        Add("glint", Hazy("BackGround", Glint, 1));
        Add("halo", Materials.Text("CommonAlphaTexture2D", new { _MainTex = "title/halo.png" }, floats: new { _FogNear = 1e8, _FogFar = 2e8 }));

        void Add(string name, string text) => output.BuiltIn($"{Folder}/{name}.mat", text);
    }

    /// <param name="shadow">The picture that <see cref="GroundShadow"/> made.</param>
    public string Ground(string shadow) => Fogged("MapNormal", new { _MainTex = shadow }, bright: GroundShadow.Range);

    public byte[] CastShadow(GroundGrid grid, Landscape land, Func<Vector3, Vector3, Vector3> paint, Shape casting, int width, int height) => GroundShadow.ToPng(
        GroundShadow.Cast(width, height, grid.Place, land, paint, casting, Light, Shadow,
            z => ShadowStrength * (1 - Math.Clamp((z - 20) / 420, 0, 1) * 0.7)), width);

    private string Fogged(string shader, object? textures = null, double soft = 0, float bright = 1) =>
        Materials.Text(shader, textures, new { _FogColor = Fog + "E6" },
        new { _FogNear = FogFrom * Units.PerMetre, _FogFar = FogTo * Units.PerMetre, _Soft = soft, _Cutoff = 0 },
            new { _Color = (float[])[bright, bright, bright, 1] });

    /// <summary>The same haze at any distance.</summary>
    private static string Hazy(string shader, string colour, double share) =>
        Materials.Text(shader, colours: new { _FogColor = $"{colour}{(int)(share * 255):X2}" }, floats: new { _FogNear = -2, _FogFar = -1 });
}
