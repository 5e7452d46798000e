/*
 * Turns the server's answer to a map request into a running world. recvG takes it only while the
 * zone initializes: if the zone is ready it goes to doOnMapYourCharacterNotify at once, otherwise
 * its bytes are kept in a field until they are fetched and cleared. The Take methods read the body
 * one after another, each from where the last one stopped. Then the state of the former zone is
 * reset, the mode becomes MAIN, and Arrive places the character and the camera.
 */
namespace yxMobile;

/// <summary>The answer to the request to enter a map. Taking it begins the world.</summary>
public sealed partial class RecvMessageAll
{
    /// <summary>Milliseconds.</summary>
    private const long ArrivalVibration = 300;

    /// <summary>Came before the zone was ready.</summary>
    private byte[]? m_onMapYoueCharacterNotifyData;

    /// <summary>
    /// Null when no answer is waiting. The array is the kept one itself, not a copy.
    /// </summary>
    public byte[]? getOnMapYourCharacterNotifyData() => m_onMapYoueCharacterNotifyData;

    public void clearOnMapYourCharacterNotifyData() => m_onMapYoueCharacterNotifyData = null;

    /// <param name="from">Who calls.</param>
    public void doOnMapYourCharacterNotify(BinaryAdapter binAdp, string from)
    {
        Options.setEnablePlayed(true);
        Options.save(false);
        // The order of these steps is the order of the fields. A step that reads too much or too
        // little shifts all fields after it.
        TakeIdentity(Game, binAdp);
        (Vector3D place, int angle) = TakePlace(Game, binAdp);
        TakeSwitches(Game, binAdp);
        TakeShowing(Game, binAdp);
        TakeTransformation(Game, binAdp);
        TakeLimits(Game, binAdp);
        TakeMapAd(Game, binAdp);
        // Comes after the reading, because it needs the class that TakeIdentity stored, and before
        // the mode changes to MAIN.
        ResetForArrival(Game);
        Game.setGameMode(GameDataSet.GAMEMODE.MAIN, "RecvMessage.SV_ONMAP_YOURCHARACTER_NOTIFY");
        Arrive(Game, place, angle);
    }

    /// <summary>The server's colours have red in the lowest byte.</summary>
    private static int convertServerColorToClient(int color) => Graphics.getColorOfColorABGR(color);

    private void recvG(int protocolType, BinaryAdapter body)
    {
        // Once the mode has moved on from ZONEINITIALIZE, a repeated answer is ignored and cannot
        // place the character again.
        if (protocolType != SV_ONMAP_YOURCHARACTER_NOTIFY || Game.m_nowGameMode != GameDataSet.GAMEMODE.ZONEINITIALIZE)
        {
            return;
        }
        // Comparing with true also covers a mode object that is not found: null counts as not
        // ready, and the answer is kept.
        if (Services.Find<ModeZoneInitialize>(INSTANCEID.GAMEMODE_ZONEINITIALIZE)?.isZoneInitializeCompleted() == true)
        {
            // Drops an answer kept earlier, as this newer one takes its place.
            clearOnMapYourCharacterNotifyData();
            doOnMapYourCharacterNotify(body, nameof(recvG));
        }
        else
        {
            // A copy, so the kept answer does not depend on the body's buffer after this call. A
            // second early answer replaces the first.
            m_onMapYoueCharacterNotifyData = body.getBuff().AsSpan(0, body.leftSize()).ToArray();
        }
    }

    private static void TakeIdentity(GameDataSet game, BinaryAdapter body)
    {
        game.m_myCharacterId = body.readInt32();
        game.m_myClass = body.readInt32();
        int sex = body.readInt32();
        int face = body.readInt32();
        int hairType = body.readInt32();
        // The hair colour is read inside the call, as the fourth value after sex, face and hair
        // type.
        game.setMyLooks(sex, face, hairType, hairColor: body.readInt32());
        game.setMyPermission(body.readStringS());
        game.setDeliveryItem(body.readInt8() != 0);
        game.clearExistPopupCheckDeliveryItem();
        game.setPartyOperation(body.readInt8() != 0);
        game.setMinimap(body.readInt8() != 0);
        game.setJobChange(body.readInt8() != 0);
        game.setChallengeMapZoneType(body.readInt8());
        game.setDeliveryItemDUKitFlags(body.readInt8());
        // The number left comes before the number of all. TellMonsters uses both on arrival.
        game.setMyMapCollectMonsterNum(left: body.readInt16(), all: body.readInt16());
        body.skipInt16(); // the same for the book's monsters
        body.skipInt16();
        game.setContinueSec(body.readInt16());
    }

    private static (Vector3D Place, int Angle) TakePlace(GameDataSet game, BinaryAdapter body)
    {
        float x = body.readInt32(), y = body.readInt32(), z = body.readInt32();
        int angle = body.readInt32();
        game.setJumpCounter(body.readInt8());
        // A height of 0 makes the client look for the ground at x and z. If nothing is hit, or the
        // result is not finite, y stays 0.
        if (y == 0 && DrawObjectManager.testHitGround(x, y, z, out float ground, true, false) && float.IsFinite(ground))
        {
            // Cuts toward zero: 12.7 becomes 12 and -3.4 becomes -3, a whole number like the
            // coordinates that the server sends.
            y = MathF.Truncate(ground);
        }
        var place = new Vector3D(x, y, z);
        Put(game, place, angle);
        return (place, angle);
    }

    /// <summary>
    /// Gives the same place and angle to the game's character and to Walker, which holds its own
    /// copy. Setting just one would let them differ.
    /// </summary>
    private static void Put(GameDataSet game, Vector3D place, int angle)
    {
        game.putMyCharacter(place, angle);
        Walker.copyToInnerParam(angle);
        Walker.setPlayerPos(place);
    }

    private void TakeSwitches(GameDataSet game, BinaryAdapter body)
    {
        body.skipInt8(); // enableTrade
        body.skipInt8(); // enableTradeUI
        // Only 1 turns these two on, while the switches in TakeIdentity take any value other than
        // 0.
        game.setEnableItemIconDetail(body.readInt8() == 1);
        game.setEnablePartyInviteTrackingQuest(body.readInt8() == 1);
        // One switch per bit. With features 5, which is binary 101, Has(0) and Has(2) are true, so
        // the Zozavur view and the chat balloons go on and the other switches go off.
        int features = body.readInt32();
        game.setEnableZozavurView(Has(0));
        game.setEnableChatBalloonUI(Has(2));
        game.setEnableFuseFree(Has(3));
        game.setEnableItemGachaDressUp(Has(4));
        game.setEnableItemGachaSpecial(Has(5));
        game.setEnableItemGachaLottery(Has(6));
        game.setEnableItemGachaRareLottery(Has(7));
        game.setEnableDeadChat(Has(8));
        game.setParamAccountBuffLimitSizeType(Has(9));
        game.setEnablePartyRecruit(Has(11));
        game.setEnableFirstAutoAttak(Has(12));
        game.setEnableSkillTree(Has(13));
        game.setEnableStatAllocation(Has(14));
        game.setTutorialCoreTimeFlag(Has(15));
        game.setEnableBoxGacha(Has(16));
        // Sent on each arrival, whatever bit 16 says.
        Requests.clientBoxGachaBannerRequest();
        Cutscenes.OnMapMapInCutscene(Has(10));

        bool Has(int bit) => (features >> bit & 1) != 0;
    }

    /// <summary>Colours and distances.</summary>
    private static void TakeShowing(GameDataSet game, BinaryAdapter body)
    {
        body.skipInt16();
        // The initializer reads the colours in the order written here. Moving a line would give
        // one chat channel the colour of another.
        game.setChatColours(new()
        {
            Public = convertServerColorToClient(body.readInt32()),
            Near = convertServerColorToClient(body.readInt32()),
            Party = convertServerColorToClient(body.readInt32()),
            Tell = convertServerColorToClient(body.readInt32()),
            Guild = convertServerColorToClient(body.readInt32()),
        });
        // Read before the test for a GuiManager, so that the later fields are found even when
        // there is none.
        int reward = body.readInt16();
        int hide = body.readInt16();
        int hideReset = body.readInt16();
        if (GuiManager.guiManagerInstance() is { } gui)
        {
            gui.m_partyRewardDistance = reward;
            gui.m_trackingQuestArrowHideDistance = hide;
            gui.m_trackingQuestArrowHideResetDistance = hideReset;
        }
        game.setGachaImageExpireMinutes(body.readInt32());
        game.setThumbnailImageExpireMinutes(body.readInt32());
        // From here on the fields may be missing at the end of the message, and a missing one
        // leaves its setting as it was. Each test covers a whole group: when a skin colour is
        // there, its shadow colour must follow.
        if (body.leftSize() >= 1)
        {
            Colour skin = Graphics.getFloatColorOfColorABGR(body.readInt32());
            game.setMySkin(skin, shadowColor: Graphics.getFloatColorOfColorABGR(body.readInt32()));
        }
        if (body.leftSize() >= 1)
        {
            game.setRepairCostNew(body.readInt8());
        }
    }

    private static void TakeLimits(GameDataSet game, BinaryAdapter body)
    {
        if (body.leftSize() >= 1)
        {
            // Neither limit falls below 30: a sent 20 gives 30, a sent 120 stays 120. If the
            // message has no limits, the present ones stay.
            GameDataSet.CharacterLevelDefineMax = Math.Max(30, body.readInt32());
            GameDataSet.SkillRankDefineMax = Math.Max(30, body.readInt32());
        }
        if (body.leftSize() >= 1)
        {
            game.itemPoolInfoGroupId_KorbOre = body.readStringS();
        }
    }

    /// <summary>Shows the ad that was loaded for this zone, and keeps what is told of the next.</summary>
    private static void TakeMapAd(GameDataSet game, BinaryAdapter body)
    {
        (bool badge, string unitId, string transactionId) = body.leftSize() >= 1
            ? (body.readInt8() == 1, body.readStringS(), body.readStringS()) : (false, "", "");
        (long lastShowTime, int invalidSec) = body.leftSize() >= 1 ? (body.readInt64(), body.readInt32()) : (0, 60);
        (int type, string videoId, string json) = body.leftSize() >= 1
            ? (body.readInt32(), body.readStringS(), body.readStringS())
            : ((int)GameDataSet.RewardAdType.ONMAP, "", "");
        // A missing byte counts as yes; one that is there must be 1.
        bool showNow = body.leftSize() < 1 || body.readInt8() == 1;
        // 0, sent or assumed, keeps the ad system in use.
        int system = body.leftSize() >= 1 ? body.readInt8() : 0;
        if (system != 0)
        {
            game.changeRewardAdSystem((GameDataSet.RewardAdSystemType)system);
        }
        // Must stay ahead of setOnMapAdInfo, which stores the ids of the next ad over those held
        // now.
        if (showNow && game.isShowOnMapAd)
        {
            game.delayedShowMapAd();
        }
        game.setOnMapAdInfo((GameDataSet.RewardAdType)type, unitId, transactionId, lastShowTime, invalidSec, videoId, json);
        game.setMainMenuShopBadge(badge);
    }

    private static void ResetForArrival(GameDataSet game)
    {
        game.setAutoRunMode(0);
        Walker.resetAutoRun();
        // Auto attack is stopped only in battle mode, while auto run is ended in any case.
        if (game.isBattleMode())
        {
            Attacks.stopAutoAttack();
        }
        game.setMyGMStatusFlags(0);
        game.m_myStatus.SetClassID(game.m_myClass);
        game.setLastCheckDeliveryItemNewInfoDate("");
        // Without a state getter or a name for the channel, the server name shown before is kept.
        if (game.getServerStateGetter()?.getServerNameFromChannelId(game.m_channelId) is { Length: > 0 } server)
        {
            GameDataSet.m_GameServerName = server;
        }
    }

    private static void Arrive(GameDataSet game, Vector3D place, int angle)
    {
        // TakePlace has put the character here already; it is done again now that the mode has
        // been set to MAIN.
        Put(game, place, angle);
        Walker.forceUpdateGroundPosY();
        // Repeated after the ground update, so Walker ends with exactly this angle and place,
        // whatever that update set.
        Walker.copyToInnerParam(angle);
        Walker.setPlayerPos(place);
        game.cancelEventCamera(-1);
        game.m_myCamera.reset();
        PlayerCamera.firstCameraReset();
        TellMonsters(game);
        // Objects of the map that could not be created do not stop the arrival; the player just
        // gets a red message.
        if (StageMap.getCreateErrorCount() > 0)
        {
            game.addSystemMessage(Texts.WORLD_BROKEN_OBJECTS, 255, 0, 0, 255);
        }
        game.CountMapEntry();
        game.setRenewResetFlag(true);
        Vibration.startVibration(ArrivalVibration);
        game.m_AdventureNotifier.adjustNotifyPeriod();
        game.ForgetZoneChange();
        game.clearClientErrorLogAtMapInSucceed();
        if (GameMain.HasInstance)
        {
            GameMain.getInstance().resetFrameTime();
        }
        CMessageWindow.LoadLOGCACHE();
        // Ends the reconnect state that TakeSession turns on when a reconnect login succeeds.
        game.setReconnectZoneInMode(false);
    }

    /// <summary>How many kinds of monsters can be collected here.</summary>
    private static void TellMonsters(GameDataSet game)
    {
        // Both lines appear or neither: once no monster is left to meet, the total is not told
        // either. Challenge maps of a type other than 0 and the tutorial zone stay silent.
        if (game.getChallengeMapZoneType() == 0 && !game.isTutorialZone() && game.m_myMapCollectMonsterNum > 0 && game.m_myMapLeftCollectMonsterNum > 0)
        {
            Tell(Texts.MONSTERS_TO_COLLECT, game.m_myMapCollectMonsterNum);
            Tell(Texts.MONSTERS_TO_MEET, game.m_myMapLeftCollectMonsterNum);
        }

        // Puts the number in place of the mark in the text, with the same digits in every locale;
        // 12 gives "12".
        void Tell(string message, int value) =>
            game.addSystemMessage(message.Replace("<VALUE>", value.ToString(System.Globalization.CultureInfo.InvariantCulture)));
    }
}
