/*
 * Builds one message for a character who enters a zone, listing the rows of VideoBoard.All that
 * carry the key of that zone. Each entry joins the address of the character's world with the paths
 * from FilmFile and the row's link, so that the client gets whole addresses.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>Tells whoever comes into a zone what its video boards show.</summary>
public sealed class VideoBoards : IFeature
{
    private const int PlainLink = 0;

    public void Entered(Character character)
    {
        // Gathered into an array once, so that the count and the entries written below agree. A
        // zone without boards still gets a message, with a count of 0.
        VideoBoard[] here = [.. VideoBoard.All.Where(board => board.Zone == character.Zone.Key)];
        string world = $"http://{character.Zone.World.Address}";
        // A character without a player is passed over.
        character.Player?.Send(SV_SIGNAGE_VIDEO_DATA_NOTIFY, to => to
            .Short("boards", here.Length)
            .Each("boards", here, (entry, board) => entry.Block("board", block => block
                .Number("board", board.Id)
                .Number("range", board.Range)
                .Byte("volume", board.Volume)
                .Number("full until", board.FullUntil)
                .Byte("music", board.Music)
                .TextZ("picture", $"{world}{FilmFile.PictureOf(board.Film)}")
                .TextZ("film", $"{world}{FilmFile.PathOf(board.Film)}")
                .TextZ("film for phones", "")
                .Number("silent from", board.SilentFrom)
                .TextZ("kind of ad", board.Kind)
                .Byte("kind of link", PlainLink)
                .TextZ("link", $"{world}{board.Link}")
                .TextZ("button", board.Button))));
    }
}
