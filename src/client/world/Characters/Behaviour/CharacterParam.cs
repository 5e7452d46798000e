namespace yxMobile;

/// <summary>Whose model it is, and how it is tinted.</summary>
public sealed class CharacterParam : SceneObjectParam
{
    public int characterID;
    public int groupID;
    public ModelBehaviour.AmbientMode ambientMode;
    public Colour fixedColor = Colour.White;
}
