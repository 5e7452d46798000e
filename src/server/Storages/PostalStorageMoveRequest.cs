using static Wire.ProtocolIds;

namespace Server;

/// <summary>At the post office.</summary>
public sealed class PostalStorageMoveRequest()
    : StorageMoveRequest<PostalStorage>(CL_POSTAL_STORAGE_ITEM_COMMAND_REQUEST, SV_POSTAL_STORAGE_ITEM_COMMAND_RESULT);
