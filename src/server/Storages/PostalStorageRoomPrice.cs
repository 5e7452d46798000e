using static Wire.ProtocolIds;

namespace Server;

/// <summary>At the post office.</summary>
public sealed class PostalStorageRoomPrice()
    : StorageRoomPrice<PostalStorage>(CL_BUY_POSTAL_STORAGE_SLOT_DATA_REQUEST, SV_BUY_POSTAL_STORAGE_SLOT_DATA_RESULT);
