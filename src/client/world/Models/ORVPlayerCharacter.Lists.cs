namespace orv3DEngine;

/// <summary>What the server's lists tell of models and textures.</summary>
public sealed partial class ORVPlayerCharacter
{
    /// <param name="headFlag">The model hides the head.</param>
    public static bool addItemModelHash(int modelId, string modelName, bool headFlag) => NotBuilt.Yet<bool>();

    /// <summary>A texture that does not go with skirts.</summary>
    /// <returns>False for a state of 0 or less, which is not noted.</returns>
    public static bool addInvalidSkirtList(int texId, int state) => NotBuilt.Yet<bool>();
}
