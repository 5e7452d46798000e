namespace yxMobile;

/// <summary>Whose model it is, and how it is tinted.</summary>
public sealed class CharacterParam : SceneObjectParam
{
    private const float ShadowDegreesPerUnit = 45f / 7;

    public int characterID;
    public int groupID;
    public Vector3 bodySize;
    public ModelBehaviour.AmbientMode ambientMode;
    public Colour fixedColor = Colour.White;

    public float shadowFov => MathF.Max(bodySize.X, bodySize.Z) * ShadowDegreesPerUnit;

    public float shadowAspect => bodySize.X / bodySize.Z;
}
