/*
 * Checks what appears over a character's head, driving the balloon manager and the emotion pop-ups
 * through their public calls. The constructor registers the options and the balloon manager with
 * the instance manager, adds the emotions as an observer of the object manager, and only then
 * shows an image with one character, id 5 in group 1. Tests feed that character in two ways:
 * directly, through Say or a notice, or by changing its record and sending the image again. Time
 * moves only where a test calls proceed or passes the clock.
 */
using gameMainParts;
using Wire;
using Xunit;
using yxMobile;
using zq3d;
using static gameMainParts.CDrawPopEmotion;

namespace ClientTests;

/// <summary>Speech balloons and emotion pop-ups.</summary>
public sealed class OverheadTests : IDisposable
{
    private const int Other = 5;

    private readonly ObjectsBench _bench = new();
    private readonly HandImage _image = new();
    private readonly HandImage.Block _record;
    private readonly CDrawPopEmotion _emotions = new();
    private readonly CBalloonManager _balloons;

    public OverheadTests()
    {
        InstanceManager.getInstance().setInstance(new GameOptionDataSet(), INSTANCEID.GAMEOPTIONDATASET);
        InstanceManager.getInstance().setInstance(_balloons = new(), INSTANCEID.GAMEMODE_GAMEMAIN_BALLOONMANAGER);
        _bench.Game.setEnableChatBalloonUI(true);
        _bench.Objects.addObserver(_emotions);
        _record = _image.Add(1, Other, x: 0, z: 0);
        _bench.Show(_image);
    }

    /// <summary>
    /// Whole seconds, since chat times in a record and the ages given to Say are counted in
    /// seconds.
    /// </summary>
    private static long Now => wrap.JavaSystem.currentTimeMillisStatic() / 1000;

    public void Dispose() => _bench.Dispose();

    /// <summary>
    /// Age counts back from now, so a smaller age is a newer line. In the third row the higher log
    /// id 2 does not help, because age 6 is older than the 5 of the first line; with the time check
    /// off the same line wins.
    /// </summary>
    [Theory]
    [InlineData(2, 0, true, "second")]
    [InlineData(1, 5, true, "first")] // the same line again
    [InlineData(2, 6, true, "first")] // an older one
    [InlineData(2, 6, false, "second")]
    public void ALineReplacesTheLastOneUnlessItIsNoNewer(int logId, int age, bool checkTime, string shown)
    {
        Say("first", logId: 1, age: 5);
        Assert.Equal(shown == "second", Say("second", logId, age, checkTime));
        Assert.Equal(shown, _balloons.findBalloon(1, Other)!.m_msg);
    }

    [Fact]
    public void ABalloonShowsWithinItsRangeAndItsTime()
    {
        // Lines last 10 seconds, so one that is already 11 seconds old is refused at once.
        Assert.False(Say("too old", logId: 1, age: 11));
        Say("hello", logId: 2, age: 0);
        BalloonData balloon = _balloons.findBalloon(1, Other)!;
        // The balloon stands at the origin with a range of 300. The limit itself still shows, and
        // the player's height of 900 does not count towards the distance.
        foreach ((float x, bool shows) in ((float, bool)[])[(301, false), (300, true)])
        {
            _bench.Game.m_myPos.set(x, 900, 0);
            _balloons.setShow(1, Other, show: true);
            Assert.Equal(shows, balloon.m_show);
        }

        _balloons.draw(null!, 0, 0);
        // 9.9 seconds leave the balloon alive; another 0.2 make 10.1 and pass its 10 seconds.
        _balloons.proceed(9.9f);
        Assert.NotNull(_balloons.findBalloon(1, Other));
        _balloons.proceed(0.2f);
        Assert.Null(_balloons.findBalloon(1, Other));
    }

    [Fact]
    public void TheLineInARecordShowsOnlyOnce()
    {
        // The colour's low byte is red in the record, so 0x0000FF becomes 0xFFFF0000, with full
        // alpha added.
        _record.Put(1866, 4, 3).Put(1870, 2, CMessageWindow.MESSAGETYPE_NEAR).Put(1878, 4, 1).Put(1890, 4, (int)Now).Text(1894, "late").Put(2152, 4, 0x0000FF);
        _image.SendTo(_bench.Objects);
        Assert.Equal(("late", unchecked((int)0xFFFF0000)), (_balloons.findBalloon(1, Other)!.m_msg, _balloons.findBalloon(1, Other)!.m_color));

        // The record still holds log id 3 when it is sent again, so a balloon here would mean the
        // line was taken twice.
        _balloons.deleteBalloon(1, Other);
        _image.SendTo(_bench.Objects);
        Assert.Null(_balloons.findBalloon(1, Other));
    }

    /// <summary>
    /// A pop-up of equal or higher rank replaces the one shown and a weaker one is dropped. Level
    /// down leaves nothing behind, and 37 leaves the heart as it was.
    /// </summary>
    [Theory]
    [InlineData(EMOTION_HEART, EMOTION_GOOD, EMOTION_GOOD)]
    [InlineData(EMOTION_HEART, EMOTION_LEVELUP, EMOTION_LEVELUP)]
    [InlineData(EMOTION_LEVELUP, EMOTION_HEART, EMOTION_LEVELUP)]
    [InlineData(EMOTION_HEART, EMOTION_SLEEP, EMOTION_HEART)]
    [InlineData(EMOTION_HEART, EMOTION_LEVELDOWN, -1)]
    [InlineData(EMOTION_HEART, 37, EMOTION_HEART)]
    public void TheStrongerPopUpWins(int first, int second, int shown)
    {
        foreach (int emotion in (int[])[first, second])
        {
            byte[] notice = new ByteWriter().I32(1).I32(Other).I32(emotion).Written.ToArray();
            _emotions.recvMessage(152161, new(notice, 0, notice.Length));
        }
        Assert.Equal(shown, _emotions.getEmotionOne(1, Other));
    }

    [Fact]
    public void TheMarkOfAConditionComesBackAfterALevelUpAndGoesWithTheCondition()
    {
        _record.Condition(DrawObjectManagerObject.PARAM_CONDITION_POISON | DrawObjectManagerObject.PARAM_CONDITION_STUN);
        _image.SendTo(_bench.Objects);
        _emotions.startEmotionOne(1, Other, EMOTION_LEVELUP);
        // The level-up holds for 5 seconds in all, 4.9 and then 0.1. After that the mark returns,
        // stun being preferred to poison, and does not run out even after 60 more.
        foreach ((double seconds, int shown) in ((double, int)[])[(4.9, EMOTION_LEVELUP), (0.1, EMOTION_STUN), (60, EMOTION_STUN)])
        {
            _bench.Clock.Pass(seconds);
            _emotions.proceed((float)seconds);
            Assert.Equal(shown, _emotions.getEmotionOne(1, Other));
        }

        _record.Condition(0);
        _image.SendTo(_bench.Objects);
        Assert.Equal(-1, _emotions.getEmotionOne(1, Other));
    }

    private bool Say(string text, int logId, int age, bool checkTime = true)
    {
        var line = new ChatLine(CMessageWindow.MESSAGETYPE_NEAR, 0, 0, text, 255, 255, 255)
        {
            TalksCharacterId = Other,
            LogId = logId,
            BalloonType = CBalloonManager.BALLOONTYPE_NORMAL,
            ChatTime = Utilzq3d.FromUnixTime(Now - age),
        };
        return _balloons.addBalloon(line, checkTime, characterGroupId: 1, subColor: 0, showSec: 10, pos: new(), range: 300);
    }
}
