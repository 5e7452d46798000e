namespace yxMobile;

/// <summary>The radii that a model's package gives it.</summary>
[Spare]
public sealed class ModelSizeParam : Component
{
    public DrawObjectInfo? m_doi;

    public bool edit { get; set; }

    public float modelRadiusXZ { get; set; } = 20;

    public float modelEffectRadiusXZ { get; set; } = 25;
}
