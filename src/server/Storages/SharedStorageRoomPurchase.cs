using static Wire.ProtocolIds;

namespace Server;

/// <summary>At the storekeeper's.</summary>
public sealed class SharedStorageRoomPurchase()
    : StorageRoomPurchase<SharedStorage>(CL_BUY_SHARED_STORAGE_SLOT_COMMAND_REQUEST, SV_BUY_SHARED_STORAGE_SLOT_COMMAND_RESULT);
