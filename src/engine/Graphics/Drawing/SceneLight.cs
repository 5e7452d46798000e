/*
 * Fills the light part of a SceneBlock and returns the fog of the draw. Fill starts from a
 * LightMood, either its own or the scene's, and for the scene's lets the sun light and the
 * settings of SceneLook change it. AddLamps then puts the nearest lamps into the same block. With
 * a mood of its own, a camera gets no scene sun, lamps or fog.
 */
namespace Engine;

/// <summary>Brings <see cref="SceneLook"/> and the lights of the scene into the form that the programs read.</summary>
internal static class SceneLight
{
    /// <summary>The way to the sun.</summary>
    public static Vector3 SunFrom => Vector3.Normalize(Sun is { } sun ? -sun.Node.Forward : SceneLook.Mood.SunFrom);

    /// <summary>The middle of what shadows are drawn for; null for none.</summary>
    public static Vector3? ShadowFocus =>
        SceneLook.ShadowFocus.Live() ? SceneLook.ShadowFocus.Position
        : Sun is { ShadowStrength: > 0 } && Camera.Main is { } main ? main.Node.Position + main.Node.Forward * (SceneLook.ShadowRange * 0.6f) : null;

    /// <summary>
    /// The first directional light in the list is the sun; further ones give no light here, since
    /// AddLamps passes over them too.
    /// </summary>
    private static LightSource? Sun
    {
        get
        {
            foreach (LightSource light in LightSource.AllOn)
            {
                if (light.Kind == LightKind.Directional)
                {
                    return light;
                }
            }
            return null;
        }
    }

    /// <param name="own">Shines instead of everything that the scene has.</param>
    public static DrawLight Fill(ref SceneBlock block, Camera camera, LightMood? own)
    {
        LightMood mood = own ?? SceneLook.Mood;
        LightSource? sun = own is null ? Sun : null;
        Vector3 eye = camera.Node.Position, sunColour = mood.Sun, sky = mood.AmbientFromSky, ground = mood.AmbientFromGround;
        // A darker shadow colour means a stronger shadow: (0.2, 0.4, 0.6) averages 0.4 and gives
        // 0.6. It goes before the strength of the sun, which goes before the mood's.
        float shadow = own is null && SceneLook.ShadowColour is { } dark
            ? 1 - Math.Clamp((dark.R + dark.G + dark.B) / 3, 0, 1)
            : sun?.ShadowStrength ?? mood.ShadowStrength;
        if (sun is not null)
        {
            sunColour *= new Vector3(sun.Colour.R, sun.Colour.G, sun.Colour.B) * sun.Strength;
        }
        if (own is null && SceneLook.Ambient is { } ambient)
        {
            // Measured against the plain ambient, so a grey equal to it leaves the mood as it is
            // and twice as much doubles it.
            Vector3 factor = new Vector3(ambient.R, ambient.G, ambient.B) / SceneLook.PlainAmbient.R;
            (sky, ground) = (sky * factor, ground * factor);
        }
        // The fourth value is the number of lamps. Slots past it aren't cleared, so readers must
        // go by the count.
        block.Eye = new(eye, own is null ? AddLamps(ref block, eye) : 0);
        block.Right = new(camera.Node.Right, 0);
        block.Up = new(camera.Node.Up, 0);
        block.SunFrom = new(own is null ? SunFrom : Vector3.Normalize(mood.SunFrom), mood.RampStart);
        block.Sun = new(sunColour, mood.RampEnd);
        block.SkyLight = new(sky, shadow);
        block.GroundLight = new(ground, 0);
        block.Rim = mood.Rim.ToVector();
        block.CloudSky = new(mood.CloudFromSky, 0);
        block.CloudGround = new(mood.CloudFromGround, 0);

        // SceneLook gives distances, the mood shares of the far distance: 0.2 with a Far of 1000
        // starts at 200.
        float start = SceneLook.FogStart ?? mood.FogStart * camera.Far, end = SceneLook.FogEnd ?? mood.FogEnd * camera.Far;
        // Alpha 0 stands for no fog.
        Colour fog = (SceneLook.FogColour ?? mood.Fog).WithAlpha(SceneLook.Fog && own is null ? mood.Fog.A : 0);
        // The second number of the range spares a division: from 50 to 250 it is 1 / 200 = 0.005.
        // The lower limit prevents division by zero when the end isn't beyond the start.
        return new()
        {
            Fog = fog.ToVector(),
            FogRange = new(start, 1 / Math.Max(end - start, 1e-3f), (int)SceneLook.FogMode, SceneLook.FogDensity),
        };
    }

    /// <summary>The four nearest; each touches every surface, so there are no more.</summary>
    /// <returns>How many. The programs count them: new ones at the first lamp would stop the picture for a second.</returns>
    private static int AddLamps(ref SceneBlock block, Vector3 eye)
    {
        Span<float> distances = stackalloc float[4];
        int count = 0;
        foreach (LightSource light in LightSource.AllOn)
        {
            if (light.Kind == LightKind.Directional || light.Range <= 0 || light.Strength <= 0)
            {
                continue;
            }
            Vector3 place = light.Node.Position;
            // Measured to the edge of its reach, negative inside it: a lamp 30 away with range 25
            // counts as 5 and goes before one 10 away with range 2, which counts as 8.
            float distance = Vector3.Distance(place, eye) - light.Range;
            if (count == 4 && distance >= distances[3])
            {
                continue;
            }
            // Sorts while inserting. With 2, 5, 9 present, a 4 moves 9 and 5 up one slot and lands
            // in slot 1. When all four are taken, the farthest in slot 3 is overwritten.
            int at = count < 4 ? count++ : 3;
            for (; at > 0 && distances[at - 1] > distance; at--)
            {
                distances[at] = distances[at - 1];
                block.LampPlaces[at] = block.LampPlaces[at - 1];
                block.LampColours[at] = block.LampColours[at - 1];
            }
            distances[at] = distance;
            // Range is above 0 here because of the test at the top of the loop.
            block.LampPlaces[at] = new(place, 1 / light.Range);
            block.LampColours[at] = light.Colour.ToVector() * light.Strength;
        }
        return count;
    }
}
