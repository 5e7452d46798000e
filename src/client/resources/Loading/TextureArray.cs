namespace yxMobile;

/// <summary>Gives every texture of the models a number.</summary>
public sealed partial class TextureArray
{
    private static TextureArray? s_common;

    public static TextureArray getCommon() => s_common ??= new();

    public void proceed(float oneFrameSpeed) => NotBuilt.Yet();
}
