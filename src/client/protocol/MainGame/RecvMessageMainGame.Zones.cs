/*
 * Handles the end of arrival, maps, music, signage, limited events and pings. Map data goes to
 * Stage and CharacterPlaces, and a ping is answered at once or turned into a ping time. Music
 * comes in two ways: changeBgm requests a sound by its resource name with m_soundChanger, while
 * TakeMusic uses a slot number to set the normal or the battle track.
 */
namespace yxMobile;

/// <summary>Keeps the zone up to date: maps, music, pictures, and how quickly the server answers.</summary>
public sealed partial class RecvMessageMainGame
{
    private const int NormalMusic = 0, BattleMusic = 6;

    private void ListenToZone(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_ONMAP_BLOCK_END, TakeEndOfArrival);
        Pass(rm, SV_MINIMAP_MASK_INFO, static (_, bytes, length) => Stage.initMiniMapMask(bytes, length));
        Pass(rm, SV_AREA_WARP_MENU_DATA_NOTIFY2, static (_, bytes, length) => Stage.recvWorldMapData(bytes, length));
        Pass(rm, SV_CHARAPOSLIST_NOTIFY,
            static (_, bytes, length) =>
            CharacterPlaces.renewCharaPosList(bytes, length));
        addProtocolFuncMap(rm, SV_CHANGE_BGM_NOTIFY, static (game, body) => changeBgm(game, body.readString8S(), body.readInt8() == 1));
        addProtocolFuncMap(rm, SV_CHANGE_BGM_RESOURCE_ID_NOTIFY, TakeMusic);
        addProtocolFuncMap(rm, SV_SERVER_PING_REQUEST, (_, body) => Requests.sendSvPingResponse(body.readInt32()));
        // Clock now minus the first int of the body, in 32 bits. Because the subtraction wraps, it
        // holds across the overflow: -2147483646 minus 2147483640 gives 10.
        addProtocolFuncMap(rm, SV_CLIENT_PING_RESPONSE, static (game, body) =>
            game.updatePingTime(unchecked((int)JavaSystem.currentTimeMillisStatic() - body.readInt32()), body.readInt32(), body.readInt32()));
        addProtocolFuncMap(rm, SV_SIGNAGE_VIDEO_DATA_NOTIFY, static (game, body) => game.recvSignageVideoDataNotify(body));
        addProtocolFuncMap(rm, SV_SIGNAGE_VIDEO_DATA_UPDATE_NOTIFY, static (game, body) => game.recvSignageVideoDataUpdateNotify(body));
        // The arguments are read from left to right, so their order is that of the body.
        addProtocolFuncMap(rm, SV_LIMITED_EVENT_INFORMATION_NOTIFY, static (game, body) =>
            game.m_eventDataSet.SetData(body.readStringS(), Utilzq3d.FromUnixTime(body.readInt32()), body.readInt32(), body.readInt8() == 1,
                body.readInt8() == 1));
    }

    /// <summary>All that the server sends to one who arrives is there.</summary>
    private static void TakeEndOfArrival(GameDataSet game, BinaryAdapter body)
    {
        // Tells the adventure note window only when the count is exactly 1; with 0 or 2 nothing
        // happens.
        if (game.m_onMapReqCount == 1)
        {
            game.m_adventureNoteWindow.onMapBlockEnd();
        }
    }

    /// <summary>Changes the music of the zone.</summary>
    /// <param name="isPlayBattleBGM">Fights may have their own.</param>
    private static void changeBgm(GameDataSet game, string bgm, bool isPlayBattleBGM)
    {
        // Set even when the track stays the same, since the flag may change alone.
        game.setPlayBattleBGM(isPlayBattleBGM);
        // Nothing is requested when the track plays already or the download list does not know it.
        if (Music.getPlayingResID(0) != bgm &&
            DownloadLists.getDownloadSoundInfo(bgm) is { } sound)
        {
            Resources.autoDLGetBytesFromResourceIds([new(bgm, sound.getHash(), 0)], 0,
                "", 0, false, game.m_soundChanger);
        }
    }

    /// <summary>
    /// Slots other than 0 and 6 are ignored.
    /// </summary>
    private static void TakeMusic(GameDataSet game, BinaryAdapter body)
    {
        string id = body.readString8S();
        int slot = body.readInt32();
        if (slot == BattleMusic)
        {
            Music.changeExBattleBGM(id, null);
        }
        else if (slot == NormalMusic)
        {
            Music.changeNormalBGM(id, () =>
            {
                // Asked when the callback runs, not when the message comes, so a fight going on by
                // then keeps its music.
                if (!game.isBattleMode())
                {
                    Music.play(0, 0, -1, -1, 0);
                }
            });
        }
    }
}
