namespace ContentBuilder.Models.Geometry;

/// <summary>The light that the shaders will use, as far as baked shade must know it.</summary>
public sealed record DayLight(Vector3 ToSun, Vector3 Sun, Vector3 Sky, Vector3 Ground, float RampStart, float RampEnd)
{
    public static readonly DayLight Day = new(Vector3.Normalize(new(-0.50f, 0.66f, -0.56f)),
        new(1.07f, 1.01f, 0.91f), new(0.67f, 0.73f, 0.94f), new(0.69f, 0.61f, 0.77f), -0.3f, 0.8f);

    public static readonly DayLight Dusk = new(Vector3.Normalize(new(-0.70f, 0.30f, -0.52f)),
        new(1.05f, 0.77f, 0.59f), new(0.44f, 0.42f, 0.73f), new(0.38f, 0.31f, 0.55f), -0.1f, 0.8f);

    /// <param name="sun">How much of the sun reaches the facet.</param>
    public Vector3 On(Vector3 normal, float sun) => Vector3.Lerp(Ambient(normal), Sun, Ramp(normal) * sun);

    /// <summary>The factor by which things close by darken a facet: the light from all around suffers more than the sun.</summary>
    public Vector3 Nearness(Vector3 normal, float sun, float near) =>
        Vector3.Lerp(Ambient(normal) * (1 - near), Sun * (1 - near * 0.55f), Ramp(normal) * sun) / On(normal, sun);

    private Vector3 Ambient(Vector3 normal) => Vector3.Lerp(Ground, Sky, 0.5f + 0.5f * normal.Y);
    private float Ramp(Vector3 normal) => (float)Noise.Step(RampStart, RampEnd, Vector3.Dot(normal, ToSun));
}
