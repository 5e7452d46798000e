using static Wire.ProtocolIds;

namespace Server;

/// <summary>At the storekeeper's.</summary>
public sealed class SharedStorageRoomPrice()
    : StorageRoomPrice<SharedStorage>(CL_BUY_SHARED_STORAGE_SLOT_DATA_REQUEST, SV_BUY_SHARED_STORAGE_SLOT_DATA_RESULT);
