using System.Diagnostics.CodeAnalysis;

namespace yxMobile;

/// <summary>A picture on a web page. It takes no room until it has come, and none if it is no picture or the page has too many.</summary>
[SuppressMessage("Design", "CA1001", Justification = "The request ends with the component.")]
internal sealed class PagePicture(Picture picture, int mostWidth, PagePicture.Room room) : Behaviour
{
    private WebRequest? _download;

    public static void AddTo(Flow flow, string address, int mostWidth, Room room)
    {
        Picture picture = flow.Picture("Picture", null, 0, 0);
        var shown = new PagePicture(picture, mostWidth, room) { _download = WebRequest.ForPicture(address) };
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
            if (!room.Take(texture))
            {
                Scene.Destroy(texture);
                return;
            }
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

    /// <summary>What all pictures of one page may take together.</summary>
    public sealed class Room
    {
        /// <summary>64 MB.</summary>
        private int _pixels = 16 << 20;

        /// <returns>False when there is no room for it.</returns>
        public bool Take(Texture texture)
        {
            int size = texture.Width * texture.Height;
            if (size > _pixels)
            {
                Log.Warning("A page has more pictures than there is room for.");
                return false;
            }
            _pixels -= size;
            return true;
        }
    }
}
