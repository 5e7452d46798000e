using static Wire.ProtocolIds;

namespace Server;

/// <summary>The post's, with what it allows.</summary>
public sealed class PostalStorageListRequest()
    : StorageListRequest<PostalStorage>(CL_POSTAL_STORAGE_ITEMLIST_REQUEST, SV_POSTAL_STORAGE_ITEM_COMMAND_RESULT)
{
    private const int Rank = 1, RankWithoutCheck = 3;

    protected override void WriteRules(MessageWriter to, PostalStorage storage) => to
        .Number("rules", (int)storage.Allows)
        .Number("rank", Rank)
        .Number("rank that needs no check", RankWithoutCheck);
}
