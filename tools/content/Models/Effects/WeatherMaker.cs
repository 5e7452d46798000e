using ContentBuilder.Models.Files;
using ContentBuilder.Vectors;

namespace ContentBuilder.Models.Effects;

/// <summary>The parts of the weather that are no particles: the streak of wind, and the flares of the sun.</summary>
public sealed class WeatherMaker : IContentMaker
{
    private const string Folder = "effect/Particle";
    private const int StreakLength = 128, StreakWidth = 16;

    public void Make(ContentOutput output)
    {
        output.BuiltIn($"{Folder}/wind.png", Streak(), new { wrap = "clamp" });
        output.BuiltIn($"{Folder}/wind.mat", Materials.Text("ORV/Particles/Alpha Blended", new { _MainTex = "wind.png" }));
        output.BuiltIn($"{Folder}/windObj.prefab", new Template("windObj").With("LineStrip", new { Shared = (string[])["wind.mat"], Shadow = "Off" }).ToText());
        output.BuiltIn($"{Folder}/LensFlare_0.prefab", new Template("LensFlare_0").With("LensFlare").ToText());
        output.BuiltIn($"{Folder}/SunriseLensFlare.prefab", new Template("SunriseLensFlare")
        {
            Children = [new Template("flare") { Position = new(0, 70, 0) }.With("LensFlare", new { Colour = "FFD19AFF" })], // above the hills
        }.ToText());
    }

    /// <summary>A thin white stroke with clear edges, which slides along its line.</summary>
    private static byte[] Streak()
    {
        var canvas = new Canvas(StreakLength, StreakWidth);
        for (int i = 0; i < canvas.Pixels.Length; i++)
        {
            double along = Math.Abs((i % StreakLength + 0.5) / StreakLength - 0.5), across = Math.Abs((i / StreakLength + 0.5) / StreakWidth - 0.5);
            canvas.Pixels[i] = new Vector4((float)(0.6 * Noise.Step(0.3, 0, along) * Noise.Step(0.16, 0, across)));
        }
        return canvas.ToPng();
    }
}
