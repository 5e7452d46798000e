/*
 * Sends the list of collections when a character enters, and hands out pieces after its deeds.
 * What was found or rewarded is kept in the character's CollectionLog, which the collection
 * requests use too.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>Gives players the pictures that they have earned.</summary>
public sealed class Collections : IFeature
{
    /// <summary>
    /// The last flag is true until the reward is taken, even while pieces are missing; completeness
    /// is checked only when the reward is claimed.
    /// </summary>
    public static void SendList(Character me) => me.Player!.Send(SV_COLLECTION_DATA_LIST_NOTIFY, to => to
        .List("collections", Collection.All, (entry, one) => entry
            .Number("collection", one.Id)
            .Text("name", one.Name)
            .Byte("rewards", one.Reward.Items.Length)
            .Each("reward", one.Reward.Items, static (part, item) => part.Text8("name", item.Kind.Name).Byte("count", item.Count))
            .Flag("can be rewarded", !me.State<CollectionLog>().Rewarded.Contains(one))));

    public void Entered(Character character) => SendList(character);

    public void Did(Character character)
    {
        HashSet<Piece> found = character.State<CollectionLog>().Found;
        // Add comes last and is false for a piece already found, so a piece is announced only when
        // it is new.
        foreach (Piece piece in Piece.All.Where(piece => Array.TrueForAll(piece.Deeds, deed => deed.IsDoneBy(character)) && found.Add(piece)))
        {
            character.Player!.Send(SV_VIEW_COLLECTION_ITEM_NOTIFY, to => to
                .Number("piece", piece.Id)
                .Text("title", piece.Title)
                .Text("message", piece.Message)
                .Text("link", ""));
        }
    }
}
