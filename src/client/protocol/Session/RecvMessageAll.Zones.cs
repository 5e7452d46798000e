namespace yxMobile;

/// <summary>From zone to zone.</summary>
public sealed partial class RecvMessageAll
{
    private bool TakeZone(GameDataSet game, int id, BinaryAdapter body)
    {
        switch (id)
        {
            case SV_ZONE_CHANGE_REQUEST:
                TakeZoneChange(game, body.readInt32(), body.readInt32(), body.leftSize() >= 1 && body.readInt8() == 1);
                break;
            case SV_ZONE_IN_NOTIFY:
                TakeZoneIn(game, body);
                break;
            case SV_ZONE_IN_NOTIFY2:
                game.recvZoneInNotify2(body);
                break;
            default:
                return false;
        }
        return true;
    }

    private void TakeZoneChange(GameDataSet game, int areaWarpId, int gsId, bool showAd)
    {
        (game.m_areaWarpId, game.m_gsId, game.m_zoneHalt) = (areaWarpId, gsId, true);
        Requests.zoneChangeRequestResultOk();
        Connection.setWriteOkMode(false);
        game.m_zone_SpecialErrModeTime = Now;
        (game.m_errLogAreaWarpId, game.m_errLogGsId) = (areaWarpId, gsId);
        game.setAreaWarpInfo(0, null, null, false);
        if (game.m_toMapName.Length > 0)
        {
            game.m_zoneChangeName = game.m_toMapName;
        }
        game.setShowNextOnMapAd(showAd);
        if (showAd)
        {
            game.loadMapAd();
        }
    }

    private static void TakeZoneIn(GameDataSet game, BinaryAdapter body)
    {
        game.clearZoneInNotifyDataSet();
        game.m_zoneId = body.readInt32();
        game.m_resourceIdDataSet = analyzeResourceIdList(body);
        game.m_areaWarpId = body.readInt32();
        game.setMapName(body.readStringS());
        game.m_oldMapTypeFlags = game.m_mapTypeFlags;
        game.m_mapTypeFlags = body.readInt32();
        if (body.leftSize() >= 1)
        {
            TakeGreeting(game, body);
        }
        if (body.leftSize() >= 1)
        {
            game.setZoneEffectId(body.readInt32());
        }
        game.m_zoneImageId = body.leftSize() >= 1 ? body.readInt32() : 0;
        game.setCreateCharaChangeZone(false);
        game.setTutorialCoreTimeFlag(false);
        game.setGameMode(GameDataSet.GAMEMODE.ZONEINITIALIZE, "RecvMessage.SV_ZONE_IN_NOTIFY");
    }

    /// <summary>Who greets the player while the zone loads.</summary>
    private static void TakeGreeting(GameDataSet game, BinaryAdapter body)
    {
        game.m_greetingCharaId = body.readInt32();
        game.m_greetingCharaName = body.readString8S();
        game.m_greetingCharaNameId = body.readString8S();
        game.m_greetingNickname = body.readString8S();
        game.m_greetingComment = body.readString16S();
        game.m_greetingFriendInvite = body.readInt8() == 1;
        game.m_greetingKey = body.readString8S();
        (game.m_greetingCharaLevel, game.m_greetingCharaClassId, game.m_greetingCharaClassName) =
            body.leftSize() >= 1 ? (body.readInt16(), body.readInt8(), body.readString8S()) : (1, 0, "");
        game.m_greetingInfo = body.leftSize() >= 1 ? body.readString16S() : "";
    }
}
