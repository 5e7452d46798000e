/*
 * Sends the requests of the character screen: list, create, delete, select, buy a slot and rename.
 * Each is a single message whose result is not returned here. Selecting is the exception in that
 * it also closes the connection for writing.
 */
namespace yxMobile;

/// <summary>The player's characters.</summary>
public sealed partial class SendMessage
{
    public void clientCharacterListRequest2(bool isChallengeMap) => Begin(CL_CHARACTER_LIST_REQUEST3).Byte(isChallengeMap).Send();

    public void clientCharacterCreateRequest(string name, int nSex, int nClass, int nFace, int nHairType, int nHairColor, int nStartDressupSetId) =>
        Begin(CL_CHARACTER_CREATE_REQUEST).Text(name).Int32(nSex).Int32(nClass).Int32(nFace).Int32(nHairType).Int32(nHairColor)
            .Int32(nStartDressupSetId).Send();

    public void clientCharacterDeleteRequest(int characterId) => Begin(CL_CHARACTER_DELETE_REQUEST).Int32(characterId).Send();

    /// <summary>The last message before the zone login: the connection takes no other until then.</summary>
    public void clientCharacterSelectRequest(int characterId, bool isChallengeMap, bool ver2, bool retryZoneIn)
    {
        // While writing is closed this does nothing, so a second selection before the zone login
        // is dropped.
        if (Connection.isWriteOk())
        {
            Begin(CL_CHARACTER_SELECT_REQUEST).Int32(characterId).Byte(isChallengeMap).Byte(ver2).Byte(retryZoneIn).Send();
            // Comes after Send, so that the selection itself is written while the connection still
            // takes messages.
            Connection.setWriteOkMode(false);
        }
    }

    public void clientCharacterSlotPurchaseRequest(int requestSlotNo) => Begin(CL_CHARACTER_SLOT_MAX_REQUEST).Int32(requestSlotNo).Send();

    public void clientCharacterChangeNameRequest(int characterId, string name) => Begin(CL_CHARACTER_CHANGE_NAME_REQUEST).Int32(characterId).Text(name).Send();
}
