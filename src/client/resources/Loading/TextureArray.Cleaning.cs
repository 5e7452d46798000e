/*
 * Passes a request to destroy all textures to NotBuilt.Yet.
 */
namespace yxMobile;

public sealed partial class TextureArray
{
    public void destroyAll() => NotBuilt.Yet();
}
