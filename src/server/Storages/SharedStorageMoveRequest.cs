using static Wire.ProtocolIds;

namespace Server;

/// <summary>At the storekeeper's.</summary>
public sealed class SharedStorageMoveRequest()
    : StorageMoveRequest<SharedStorage>(CL_SHARED_STORAGE_ITEM_COMMAND_REQUEST, SV_SHARED_STORAGE_ITEM_COMMAND_RESULT);
