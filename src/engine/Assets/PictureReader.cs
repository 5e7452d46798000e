/*
 * Decodes a picture, handing file.Claim to the decoder, and then applies the file's options for
 * filter and wrap, with the texture's own values as fallback; a failed decode gives null.
 */
namespace Engine;

internal static class PictureReader
{
    public static Texture? Read(AssetFile file)
    {
        if (Texture.Decode(file.Glance, file.Flag("readable"), file.Claim) is not { } texture)
        {
            return null;
        }
        texture.Name = file.Name;
        texture.Filter = file.Choice("filter", texture.Filter);
        texture.Wrap = file.Choice("wrap", texture.Wrap);
        return texture;
    }
}
