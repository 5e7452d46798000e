/*
 * Answers with one entry for each piece of the requested collection. An unknown collection number
 * throws before anything is sent.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player opens a collection.</summary>
public sealed class CollectionPiecesRequest : IGameRequest
{
    public int Id => CL_COLLECTION_ITEM_DATA_LIST_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        HashSet<Piece> found = player.Here.State<CollectionLog>().Found;
        Collection collection = Collection.Find(fields.Number("collection"));
        player.Send(SV_COLLECTION_ITEM_DATA_LIST_NOTIFY, to => to.List("pieces", collection.Pieces, (entry, piece) =>
        {
            entry.Flag("found", found.Contains(piece));
            // An unfound piece is sent as its flag alone, so a reader has to look at the flag
            // before it expects the other fields.
            if (found.Contains(piece))
            {
                entry.Number("piece", piece.Id).Text("title", piece.Title).Text("message", piece.Message).Text("link", "");
            }
        }));
    }
}
