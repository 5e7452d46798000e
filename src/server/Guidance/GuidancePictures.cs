using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client asks for a guidance in pictures. There is one, about dressing up.</summary>
public sealed class GuidancePictures : IGameRequest
{
    /// <summary>Stands before a page's number in the id of its file.</summary>
    public const string Folder = "singleImageNavi/";

    private const int DressUp = 1000;

    private static readonly int[] s_pages = [DressUp, DressUp + 1];

    public int Id => CL_SINGLE_IMAGE_NAVI_DISPLAY_REQUEST;

    public static void Show(Player player) =>
        player.Send(SV_SINGLE_IMAGE_NAVI_DISPLAY_NOTIFY, static to => to.List("pages", s_pages, static (entry, page) => entry.Number("page", page)));

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("guidance", DressUp, DressUp);
        Show(player);
    }
}
