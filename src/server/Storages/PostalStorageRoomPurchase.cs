using static Wire.ProtocolIds;

namespace Server;

/// <summary>At the post office.</summary>
public sealed class PostalStorageRoomPurchase()
    : StorageRoomPurchase<PostalStorage>(CL_BUY_POSTAL_STORAGE_SLOT_COMMAND_REQUEST, SV_BUY_POSTAL_STORAGE_SLOT_COMMAND_RESULT);
