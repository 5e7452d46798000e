/*
 * Handles the messages that take the player out of one zone and into the next. TakeZone picks the
 * handler by id: a change request halts the zone and begins a journey, and the later zone-in
 * notice loads the new zone's data, ends the journey and switches the game mode to ZONEINITIALIZE.
 * Fields are read strictly in wire order, and later ones may be absent, which leftSize tells.
 */
namespace yxMobile;

/// <summary>From zone to zone.</summary>
public sealed partial class RecvMessageAll
{
    private bool TakeZone(GameDataSet game, int id, BinaryAdapter body)
    {
        switch (id)
        {
            case SV_ZONE_CHANGE_REQUEST:
                // Arguments are evaluated from left to right, so this reads warp id, server id,
                // then the flag. Without the last byte no ad is shown.
                TakeZoneChange(game, body.readInt32(), body.readInt32(), body.leftSize() >= 1 && body.readInt8() == 1);
                break;
            case SV_ZONE_IN_NOTIFY:
                TakeZoneIn(game, body);
                break;
            case SV_ZONE_IN_NOTIFY2:
                game.recvZoneInNotify2(body);
                break;
            default:
                // Nothing has been read from the body here, so recv1 can offer it untouched to
                // TakeNotice.
                return false;
        }
        return true;
    }

    private void TakeZoneChange(GameDataSet game, int areaWarpId, int gsId, bool showAd)
    {
        game.m_gsId = gsId;
        Requests.zoneChangeRequestResultOk();
        Connection.setWriteOkMode(false);
        game.StartZoneHalt();
        game.setErrLogZoneChange(areaWarpId, gsId);
        game.setAreaWarpInfo(0, null, null, false);
        game.BeginJourney(areaWarpId);
        game.setShowNextOnMapAd(showAd);
        if (showAd)
        {
            game.loadMapAd();
        }
    }

    private static void TakeZoneIn(GameDataSet game, BinaryAdapter body)
    {
        game.clearZoneInNotifyDataSet();
        int zone = body.readInt32();
        ResourceIdDataSet[]? files = analyzeResourceIdList(body);
        int areaWarp = body.readInt32();
        string name = body.readStringS();
        // The flags are read as the last argument, after the name, as they lie on the wire.
        game.EnterZone(zone, files, areaWarp, name, mapTypeFlags: body.readInt32());
        // The tail is positional: greeting, effect id, image id. A body that ends after the
        // greeting sets no effect and gives image id 0.
        if (body.leftSize() >= 1)
        {
            game.setGreeting(ReadGreeting(body));
        }
        if (body.leftSize() >= 1)
        {
            game.setZoneEffectId(body.readInt32());
        }
        game.EndJourney(imageId: body.leftSize() >= 1 ? body.readInt32() : 0);
        game.setCreateCharaChangeZone(false);
        game.setTutorialCoreTimeFlag(false);
        game.setGameMode(GameDataSet.GAMEMODE.ZONEINITIALIZE, "RecvMessage.SV_ZONE_IN_NOTIFY");
    }

    /// <summary>Who greets the player while the zone loads.</summary>
    private static Greeting ReadGreeting(BinaryAdapter body)
    {
        int characterId = body.readInt32();
        body.skipString8(); // name
        body.skipString8(); // and the part that tells namesakes apart
        string nickname = body.readString8S();
        string comment = body.readString16S();
        body.skipInt8(); // would like to be friends
        body.skipString8(); // key of the picture
        (int level, string className) = (1, "");
        // leftSize counts the rest of the whole message, not of the greeting. When an effect id
        // follows, both optional parts below must therefore be present, or its bytes would be read
        // as a level.
        if (body.leftSize() >= 1)
        {
            level = body.readInt16();
            body.skipInt8(); // class
            className = body.readString8S();
        }
        if (body.leftSize() >= 1)
        {
            body.readString16S(); // further information
        }
        return new(characterId, nickname, comment, className, level);
    }
}
