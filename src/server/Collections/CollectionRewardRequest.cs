/*
 * Grants a collection's reward and reports whether that worked. On success the refreshed list goes
 * out before the result.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player takes the reward for a whole collection.</summary>
public sealed class CollectionRewardRequest : IGameRequest
{
    public int Id => CL_COLLECTION_COMPLETE_REWARD_RECEIVE;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        CollectionLog log = me.State<CollectionLog>();
        Collection collection = Collection.Find(fields.Number("collection"));
        // The order matters: the goods are granted only for a complete collection not yet
        // rewarded, and it is marked only once the grant has succeeded.
        bool works = collection.Pieces.All(log.Found.Contains) && !log.Rewarded.Contains(collection) && me.Belongings.Grant(collection.Reward)
            && log.Rewarded.Add(collection);
        if (works)
        {
            Collections.SendList(me);
        }
        player.Send(SV_COLLECTION_COMPLETE_REWARD_RESULT, to => to.Flag("works", works));
    }
}
