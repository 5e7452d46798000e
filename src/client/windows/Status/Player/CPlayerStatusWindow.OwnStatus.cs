/*
 * Receives the status messages of the server and keeps the own character in step with them.
 * registerRecvMessage subscribes, and recvMessage sends own values to TakeOwnStatus and the rest
 * to TakeOtherStatus. TakeOwnStatus decodes into m_myStatus with the help of the kept image; only
 * then do FollowClass and FollowLooks compare the new values with those the game holds and react
 * to differences. The shown status is touched only while the window displays the own character.
 */
using static Wire.ProtocolIds;

namespace yxMobile;

/// <summary>Takes the own character's values and passes on what has changed, whether the window is open or not.</summary>
public sealed partial class CPlayerStatusWindow : IRecvMessageObserver
{
    /// <summary>The last one, which the next is a change of.</summary>
    private readonly TbxTransBuf _statusImage = new();

    public void registerRecvMessage(RecvMessage rm)
    {
        // An id added here also needs its place in recvMessage, which takes whatever is not an own
        // status for another player's.
        int[] ids =
        [
            SV_MY_PLSTATUS_NOTIFY10, SV_MY_PLSTATUS_NOTIFY11, SV_MY_PLSTATUS_NOTIFY12,
            SV_GET_PCSTATUS_RESULT10, SV_GET_PCSTATUS_RESULT11, SV_GET_PCSTATUS_RESULT12,
        ];
        foreach (int id in ids)
        {
            rm.addRecvProcMap(id, this, GameDataSet.GAMEMODE.MAIN, nameof(CPlayerStatusWindow));
        }
    }

    public void recvMessage(int protocolType, BinaryAdapter binAdp)
    {
        if (protocolType is SV_MY_PLSTATUS_NOTIFY10 or SV_MY_PLSTATUS_NOTIFY11 or SV_MY_PLSTATUS_NOTIFY12)
        {
            // The id is read again from the start of these bytes, so nothing may be read from
            // binAdp before this call, or leftSize would fall short.
            TakeOwnStatus(protocolType, binAdp.getBuff(), binAdp.leftSize());
        }
        else
        {
            TakeOtherStatus(protocolType, binAdp);
        }
    }

    private void TakeOwnStatus(int protocolType, byte[] bytes, int length)
    {
        // The length is tested first, so that fewer than four bytes never reach the read. A
        // separate adapter reads the id, and the decoder still gets the bytes from the start.
        if (length < sizeof(int) || new BinaryAdapter(bytes, 0, length).readInt32() != Game.m_myCharacterId)
        {
            return;
        }
        PlayerDataSet status = Game.m_myStatus;
        TbxTransBuf image = _statusImage;
        image.set_data_id(TRANS_BUF_DATA_ID.TRANS_BUF_DATA_ID_PLSTATUS_NOTIFY);
        // The formats share one image, so it must be kept between messages and not be replaced for
        // each.
        int result = protocolType switch
        {
            SV_MY_PLSTATUS_NOTIFY10 => status.SetStatusTransBuf10(bytes, length, image, bOtherPlayer: false),
            SV_MY_PLSTATUS_NOTIFY11 => status.SetStatusTransBuf11(bytes, length, image, bOtherPlayer: false),
            _ => status.SetStatusTransBuf12(bytes, length, image, bOtherPlayer: false),
        };
        if (result == 0)
        {
            return; // before the first good image the record is empty, and would give the character an empty look
        }
        Game.UpdateDispEquipLimitClassBitMask();
        FollowClass(Game, status);
        FollowLooks(Game, status);
        status.SetAppPlatformType(BootOption.getAppPlatformType());
        // While another player is displayed, m_StatusShow holds that player's values, and copying
        // here would overwrite them.
        if (_isOwn)
        {
            ShowOwnStatus(Game);
        }
        Emotions.updateNotify(GameDataSet.OBJECT_GROUP_PC, Game.m_myCharacterId, status.GetCondition());
        Game.renewMyCharacter(force: false);
    }

    private static void ShowOwnStatus(GameDataSet game)
    {
        game.m_StatusShow.SetStatus(game.m_myStatus);
        // Follows the copy, so that the own id stands whatever SetStatus has brought along.
        game.m_StatusShow.SetCharacterID(game.m_myCharacterId);
    }

    private static void FollowClass(GameDataSet game, PlayerDataSet status)
    {
        // Messages that leave the class alone stop here, so the windows are not told to reload
        // with every status.
        if (game.m_myClass == status.GetClassID())
        {
            return;
        }
        game.m_myClass = status.GetClassID();
        game.m_adventureNoteWindow.setReload(true);
        game.m_jobChangeWindow.setReload(true);
        game.m_MainUI.m_shortcutManager2.m_showInfoDispByRecvShortcutData = true;
    }

    private static void FollowLooks(GameDataSet game, PlayerDataSet status)
    {
        (int, int, int, int) looks = (status.GetSexIndex(), status.GetFace(), status.GetHairType(), status.GetHairColor());
        // The four indexes must match exactly, while the colours may differ by a small tolerance;
        // any one difference rebuilds the character.
        if (looks == (game.m_mySex, game.m_myFace, game.m_myHairType, game.m_myHairColor)
            && IsSame(game.m_mySkinBaseColor, status.GetSkinBaseColor()) && IsSame(game.m_mySkinShadowColor, status.GetSkinShadowColor()))
        {
            return;
        }
        // Looks and skin are handed over before createMyCharacter, so that the new character is
        // built after both are in place.
        game.setMyLooks(status.GetSexIndex(), status.GetFace(), status.GetHairType(), status.GetHairColor());
        game.setMySkin(status.GetSkinBaseColor(), status.GetSkinShadowColor());
        game.createMyCharacter();
    }

    /// <summary>
    /// The limit applies to the squared distance: colours that differ by 0.1 in one component are
    /// 0.01 apart here.
    /// </summary>
    private static bool IsSame(Colour a, Colour b) => Vector4.DistanceSquared(a.ToVector(), b.ToVector()) < MdlBase.SameColour;
}
