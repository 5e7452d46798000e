using static Wire.ProtocolIds;

namespace Server;

/// <summary>Which lists of resources there are, and which film opens the game.</summary>
public sealed class LoginResources : Login
{
    private const string Opening = "MV000001";
    private const int OpeningKind = 1, OpeningSeconds = 14;

    private static readonly string[] s_lists = [ModelList.Id, "FL000003", "FL000004", "FL000005"];

    public override int Id => CL_LOGIN_RESOURCE_LIST_REQUEST;

    protected override void Answer(Player player)
    {
        string[] films = player.World.HasOpening ? [Opening] : [];
        player.Send(SV_MOVIE_SEETING_NOTIFY, to => to
            .Number("unused", 0)
            .List("films", films, static (entry, film) => entry.Short("kind", OpeningKind).Text8("id", film).Number("seconds", OpeningSeconds)));
        player.Send(SV_LOGIN_RESOURCE_LIST_REQUEST_RESULT, to => to
            .Number("player", PlayerId)
            .Text("zone name", "")
            .Number("zone picture", 0)
            .Number("character", player.Roster.Last)
            .Number("zone", player.World.Meadow.Id)
            .List("files", ServedFile.Of([.. s_lists, .. films]), static (entry, file) => entry
                .Text("id", file.Id)
                .Bytes("hash", file.Hash)
                .Number("size", file.Size)));
    }
}
