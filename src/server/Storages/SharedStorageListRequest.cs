using static Wire.ProtocolIds;

namespace Server;

/// <summary>The storekeeper's.</summary>
public sealed class SharedStorageListRequest()
    : StorageListRequest<SharedStorage>(CL_SHARED_STORAGE_ITEMLIST_REQUEST, SV_SHARED_STORAGE_ITEM_COMMAND_RESULT);
