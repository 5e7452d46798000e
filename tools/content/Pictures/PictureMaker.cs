using StbImageSharp;

namespace ContentBuilder.Pictures;

/// <summary>Photographs lie in the sources as JPEG, which is small. The client asks for PNG.</summary>
public sealed class PictureMaker : IContentMaker
{
    public void Make(ContentOutput output)
    {
        foreach (string picture in output.Sources("pictures", "*.jpg"))
        {
            ImageResult image = ImageResult.FromMemory(output.ReadBytes(picture), ColorComponents.RedGreenBlueAlpha);
            output.BuiltIn(Path.ChangeExtension(picture["pictures/".Length..], ".png"), PngFile.ToBytes(image.Width, image.Height, image.Data));
        }
    }
}
