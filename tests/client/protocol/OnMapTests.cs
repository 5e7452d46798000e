/*
 * Feeds hand-written bodies of the SV_ONMAP_YOURCHARACTER_NOTIFY answer to the receiver and checks
 * what they change in the game's data. Answer writes the fields up to the point where a short body
 * ends, and the tests of longer bodies go on writing after it. The first test sends whole messages
 * through Take, so the game mode decides whether they wait; the others use Apply, which calls the
 * handler directly. The handlers have to be registered before Take can reach them.
 */
using System.Buffers.Binary;
using Wire;
using Xunit;
using yxMobile;
using static Wire.ProtocolIds;
using static yxMobile.GameDataSet.GAMEMODE;

namespace ClientTests;

/// <summary>The answer that puts the player's character on the map.</summary>
public sealed class OnMapTests : ProtocolBench
{
    public OnMapTests()
    {
        Receiver.registerRecvMessage();
        Game.setGameMode(ZONEINITIALIZE, "test");
    }

    [Fact]
    public void An_early_answer_waits_for_the_zone()
    {
        // The mode is still ZONEINITIALIZE, so the body is kept instead of applied. The second
        // answer replaces the first, which is why the kept bytes give character 2 further down.
        Take(SV_ONMAP_YOURCHARACTER_NOTIFY, to => Answer(to, character: 1));
        Take(SV_ONMAP_YOURCHARACTER_NOTIFY, to => Answer(to, character: 2));
        Assert.Equal(ZONEINITIALIZE, Game.getGameMode());
        byte[] kept = Receiver.getOnMapYourCharacterNotifyData()!;
        Receiver.doOnMapYourCharacterNotify(new(kept, 0, kept.Length), "test");
        Assert.Equal((MAIN, 2), (Game.getGameMode(), Game.m_myCharacterId));
        Receiver.clearOnMapYourCharacterNotifyData();
        // The mode is MAIN by now, so this answer is not kept and the cleared data stays null.
        Take(SV_ONMAP_YOURCHARACTER_NOTIFY, to => Answer(to, character: 3));
        Assert.Null(Receiver.getOnMapYourCharacterNotifyData());
    }

    [Fact]
    public void A_short_answer_leaves_the_rest_as_it_was()
    {
        Game.setMySkin(Engine.Colour.Black, default);
        Game.setOnMapAdInfo(GameDataSet.RewardAdType.ONMAP, "unit", "t", 0, 0, "", "");
        // With 5 left out of 3 the counts contradict each other, and both end as -1 instead of 5
        // and 3.
        Apply(to => Answer(to, feature: 1 << 2 | 1 << 9 | 1 << 16, left: 5, all: 3));
        Assert.Equal((2000f, 5f, 2100f), (Game.m_myPos.getX(), Game.m_myPos.getY(), Game.m_myPos.getZ()));
        Assert.Equal((true, false, true, 32), (Game.isEnableChatBalloonUI(), Game.isFuseFree(), Game.enableBoxGacha, Game.PARAM_ACCOUNT_BUFF_LIMIT_SIZE));
        Assert.Equal((-1, -1, 30), (Game.m_myMapLeftCollectMonsterNum, Game.m_myMapCollectMonsterNum, Game.m_continueSec));
        // The colour is written as 0xFF332211 and held as 0xFF112233: the lowest and the third
        // byte change places.
        Assert.Equal((unchecked((int)0xFF112233), "BD", true), (Game.m_chatColours.Public, Game.myPermission, Game.isEnableGMMenu));
        // The body ends before the skin colour and the ad. The colour set above therefore stays
        // black, while the ad set above is no longer shown.
        Assert.Equal((Engine.Colour.Black, false, 1), (Game.m_mySkinBaseColor, Game.isShowOnMapAd, Game.m_onMapReqCount));
        Assert.Contains(Line.Sent, static sent => BinaryPrimitives.ReadInt32BigEndian(sent) == CL_BOXGACHA_BANNER_REQUEST);
    }

    [Fact]
    public void A_long_answer_tells_of_another_shape_of_limits_and_of_the_next_ad()
    {
        Apply(to =>
        {
            // The lowest byte is red, so 0xFF0000FF becomes Colour(1, 0, 0).
            Answer(to).U32(0xFF0000FF).U32(0xFF00FF00).U8(1);
            int block = to.Open();
            int shape = to.Open();
            to.U8(1).U8(200).I32(1000).I32(90).I32(1).I32(2).I32(3).I32(-1).I32(-1).U8(1);
            int part = to.Open();
            to.I32(0).I32(5).I32(6).U8(1).I32(7).I32(8).Sz("own").I32(99).Close(part);
            for (int i = 1; i <= 13; i++)
            {
                to.U16(i);
            }
            // The 99 here and the one at the end of the inner part are surplus fields. The reader
            // has to leave each part by its length, or the 12 and 45 that follow would be read
            // from the wrong place.
            to.Close(shape).I32(99).Close(block);
            to.I32(12).I32(45).Text32("pool").U8(1).Text32("unit").Text32("t").I64(0).I32(60).I32(6).Text32("film").Text32("{}").U8(0).U8(1);
        });
        Assert.Equal((new Engine.Colour(1, 0, 0), true, 200, 1000, 13),
            (Game.m_mySkinBaseColor, Game.m_myTransformModelFlag, Game.m_myTransformModelCounter, Game.m_myModelId, Game.m_myHitEffectHeight));
        Assert.Equal((5, 6, "own", 7f),
            (Game.m_myModelAttach[0].m_attachId, Game.m_myModelAttach[0].m_modelId, Game.m_myModelAttach[0].m_ugcResourceName,
            Game.m_myModelSize.getX()));
        // The 12 that was sent leaves the level limit at 30, while the 45 becomes the limit of
        // skill ranks.
        Assert.Equal((30, 45, "pool"), (GameDataSet.CharacterLevelDefineMax, GameDataSet.SkillRankDefineMax, Game.itemPoolInfoGroupId_KorbOre));
        // The ad system and the rank limit are static and outlive this test's game, so the last
        // statement puts them back for other tests.
        Assert.Equal((true, true, GameDataSet.RewardAdType.ONMAP_MIREL, "film", GameDataSet.RewardAdSystemType.MobileAds),
            (Game.isMainMenuShopBadge, Game.isShowOnMapAd, Game.onMapAdRewardAdType, Game.onMapAdVideoId, GameDataSet.ms_rewardAdSystemType));
        (GameDataSet.ms_rewardAdSystemType, GameDataSet.SkillRankDefineMax) = (GameDataSet.RewardAdSystemType.Mediation, 30);
    }

    [Fact]
    public void Who_changed_back_on_the_way_does_not_arrive_in_the_old_shape()
    {
        Apply(to =>
        {
            Answer(to).I32(-1).I32(-1).U8(1);
            int block = to.Open();
            int shape = to.Open();
            // The first byte says that the shape is off, the second is the counter; the counter is
            // taken over even so.
            to.U8(0).U8(6).Close(shape).Close(block);
        });
        Assert.Equal((false, 6), (Game.m_myChangedModel, Game.m_myTransformModelCounter));
    }

    private static ByteWriter Answer(ByteWriter to, int character = 1, int feature = 0, int left = 0, int all = 0) => to
        .I32(character).I32(1).I32(1).I32(2).I32(3).I32(4).Text32("BD").U8(0).U8(0).U8(1).U8(0).U8(0).U8(0)
        .U16(left).U16(all).U16(0).U16(0).U16(30).I32(2000).I32(5).I32(2100).I32(90).U8(0).U8(1).U8(1).U8(1).U8(1).I32(feature)
        .U16(0).U32(0xFF332211).I32(-1).I32(-1).I32(-1).I32(-1).U16(1).U16(2).U16(3).I32(60).I32(5);

    /// <summary>
    /// The body has no message id in front, because the handler gets only what follows the id.
    /// </summary>
    private void Apply(Action<ByteWriter> write)
    {
        var to = new ByteWriter();
        write(to);
        Receiver.doOnMapYourCharacterNotify(new(to.Written.ToArray(), 0, to.Length), "test");
    }
}
