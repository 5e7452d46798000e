using System.Diagnostics.CodeAnalysis;

namespace yxMobile;

/// <summary>A picture on a web page. It takes no room until it has come, and none if it is no picture.</summary>
[SuppressMessage("Design", "CA1001", Justification = "The request ends with the component.")]
internal sealed class PagePicture(Picture picture, int mostWidth) : Behaviour
{
    private WebRequest? _download;

    public static void AddTo(Flow flow, string address, int mostWidth)
    {
        Picture picture = flow.Picture("Picture", null, 0, 0);
        var shown = new PagePicture(picture, mostWidth) { _download = WebRequest.ForPicture(address) };
        flow.Node.Add(shown)._download!.Send();
    }

    protected override void Frame()
    {
        if (_download is not { IsDone: true } download)
        {
            return;
        }
        _download = null;
        if (download.Error is null && Texture.DecodeLater(download.Bytes) is { } texture)
        {
            int width = Math.Min(mostWidth, texture.Width);
            picture.Texture = texture;
            picture.Wide(width).High(Math.Max(1, texture.Height * width / texture.Width));
        }
    }

    protected override void Destroyed()
    {
        _download?.Dispose();
        Scene.Destroy(picture.Texture);
    }
}
