/*
 * Routes character lists and the results of character actions to the objects that keep or show
 * them. Lists go to OwnCharacters in any mode, while results go to the selection screen, if it is
 * there. TakeCharacters answers true for an id it knows, even when nobody takes the result, and
 * false for the rest.
 */
namespace yxMobile;

/// <summary>The player's characters, outside the world.</summary>
public sealed partial class RecvMessageAll
{
    private static bool TakeCharacters(GameDataSet game, int id, BinaryAdapter body)
    {
        // Null outside CHARASEL2, so a result that comes in another mode is dropped.
        ModeCharaSel2? selection = game.m_nowGameMode == GameDataSet.GAMEMODE.CHARASEL2 ? CharacterSelect : null;
        byte[] bytes = body.getBuff();
        int length = body.leftSize();
        switch (id)
        {
            case SV_CHARACTER_LIST_NOTIFY2:
                OwnCharacters.renewCharaSelList(bytes, length);
                break;
            case SV_CHARACTER_LIST_NOTIFY3:
                OwnCharacters.renewCharaSelList3(bytes, length);
                break;
            case SV_CHARACTER_CREATE_RESULT:
                selection?.recvCharacterCreateResult(bytes, length);
                break;
            case SV_CHARACTER_DELETE_RESULT:
                selection?.recvCharacterDeleteResult(bytes, length);
                break;
            case SV_CHARACTER_SELECT_RESULT:
                selection?.recvCharacterSelectResult(bytes, length);
                break;
            case SV_CHARACTER_CHANGE_NAME_RESULT:
                selection?.recvCharacterChangeNameResult(bytes, length);
                break;
            case SV_CHARACTER_SLOT_MAX_RESULT:
                // The result is read first but handed over last, once the account points behind
                // the skipped fields are stored. The points are taken even without a selection
                // screen.
                int result = body.readInt32();
                body.skipInt32(); // slotMax
                body.skipInt32(); // addSlotNum
                game.recvAccountPointFromByte(body);
                selection?.recvCharacterSlotMaxResult(result);
                break;
            default:
                return false;
        }
        return true;
    }
}
