namespace yxMobile;

/// <summary>Slides the texture of a figure without giving it a material of its own.</summary>
[Spare]
public sealed class UVAnimation : Behaviour
{
    private static readonly Overrides s_values = new();

    public string PropertyNameTexture = "_MainTex_ST";
    public float SpeedU, SpeedV = 1;

    private float u, v;

    protected override void Frame()
    {
        u = Repeat(u + FrameTime.Delta * SpeedU);
        v = Repeat(v + FrameTime.Delta * SpeedV);
        s_values.Clear();
        s_values.Set(PropertyNameTexture, new Vector4(1, 1, u, v));
        Node.Get<SkinRenderer>()?.Override(s_values);
    }

    private static float Repeat(float t) => Math.Clamp(t - MathF.Floor(t), 0, 1);
}
