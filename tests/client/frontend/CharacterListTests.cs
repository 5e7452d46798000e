/*
 * Checks how the list of characters is read from bytes, how it is kept on the device, and two
 * small helpers of CAutoGreeting. The bench supplies the game whose player id decides whether a
 * stored list may be used, and OwnDataFolder goes with it for the files. Both are released after
 * each test.
 */
using Wire;
using Xunit;
using yxMobile;
using static yxMobile.CharacterListManager;

namespace ClientTests;

/// <summary>The list of characters as it comes over the line and as it stands on the device.</summary>
public sealed class CharacterListTests : IDisposable
{
    private readonly GameBench _bench = new();
    private readonly OwnDataFolder _data = new();

    public void Dispose()
    {
        _data.Dispose();
        _bench.Dispose();
        // The slot count is static, and one test raises it to 4.
        GameDataSet.CHARACTER_SLOTMAX = 1;
    }

    [Fact]
    public void Entries_may_have_more_fields_than_this_client_knows_and_a_cut_message_reads_as_zeros()
    {
        var to = new ByteWriter();
        to.I32(0).Sz("").I32(0).U8(0).I32(4).I32(2);
        foreach (int id in (int[])[7, 8])
        {
            int opened = to.Open();
            // The 12345 at the end is a field the reader does not know. It must be skipped by the
            // block's length, or character 8 would be read from the wrong place. 0xFF0000FF is
            // opaque red, with red in the highest byte and alpha in the lowest.
            to.I32(id).Sz("A").I32(3).I32(0).I32(1).I32(2).I32(0).I32(0).I32(0).I32(0).I32(10).Sz("Meadow").I32(1).I32(0).Sz("").I32(0)
                .I32(60).U8(0).U8(0).Sz("").U8(id == 8 ? 2 : 0)
                .I32(10).I32(0).I32(-1).I32(unchecked((int)0xFF0000FF)).I32(12345).Close(opened);
        }
        to.I32(8).Sz("hash").I32(0).I32(0);
        byte[] body = to.Written.ToArray();
        CharaSelData list = makeCharaSelList3(new(body, 0, body.Length));
        Assert.Equal((4, 8, "hash", GameDataSet.AdUrlType.OneTimeToken), (list.m_slotMax, list.m_lastPlayerCharacterId, list.m_hash, list.m_adUrlType));
        Assert.Equal([7, 8], list.m_charaSelList!.Select(static c => c.m_characterId));
        CharaSelOne second = list.m_charaSelList![1];
        Assert.Equal((2, false, "A"), (second.m_needChangeName, second.m_isNeedChangeName, second.m_oldName));
        Assert.Equal(new(1, 0, 0, 1), second.m_skinShadowColor);
        // The message is cut at each possible length. Neither reader may throw, whatever field the
        // cut falls into.
        for (int length = 0; length < body.Length; length++)
        {
            makeCharaSelList3(new(body, 0, length));
            makeCharaSelList(body, length);
        }
    }

    [Fact]
    public void The_stored_list_is_of_use_only_for_its_player()
    {
        var list = new CharacterListManager();
        Assert.Equal(CHARA_LOAD_RESULT.DATA_EMPTY, list.loadCharacter());
        _bench.Game.setGameUid("guest1", false);
        var stored = new CharaSelData { m_gameUid = "guest1", m_slotMax = 2, m_charaSelList = [new() { m_characterId = 5, m_skinBaseColor = new(1, 1, 1), m_equip = [new() { m_modelId = 2000 }] }] };
        Assert.True(saveStorageCharaSelData(stored));
        // The stored list says 2 slots, but loading must give the game's present number, 4.
        GameDataSet.CHARACTER_SLOTMAX = 4;
        Assert.Equal(CHARA_LOAD_RESULT.OK, list.loadCharacter());
        CharaSelData loaded = list.getLoadedCharaSelData()!;
        Assert.Equal((4, 2000, new(1, 1, 1)), (loaded.m_slotMax, loaded.m_charaSelList![0].m_equip![0].m_modelId, loaded.m_charaSelList[0].m_skinBaseColor));
        // The file is unchanged; it is the player's id that no longer matches the stored one.
        _bench.Game.setGameUid("guest2", false);
        Assert.Equal(CHARA_LOAD_RESULT.DIFFERENT_ACCOUNT, list.loadCharacter());
        deleteStorageCharaSelData();
        Assert.Equal(CHARA_LOAD_RESULT.DATA_EMPTY, list.loadCharacter());
    }

    /// <summary>
    /// The rows sit on the edges of the ranges: 39999 shares picture 10000 and 40000 keeps its own,
    /// while 21050 is an exception among neighbours like 21000.
    /// </summary>
    [Theory]
    [InlineData(70011, 7000)]
    [InlineData(70013, 7006)]
    [InlineData(80000, 80000)]
    [InlineData(9999, 9999)]
    [InlineData(10000, 10000)]
    [InlineData(21000, 10000)]
    [InlineData(21050, 21050)]
    [InlineData(39999, 10000)]
    [InlineData(40000, 40000)]
    [InlineData(8001, 2001)]
    public void Zones_share_the_pictures_of_the_way_there(int zone, int picture) => Assert.Equal(picture, CAutoGreeting.convertZoneId(zone));

    /// <summary>
    /// Twenty characters fit, and the 21st brings the cut and the dots. The line break is a
    /// backslash and an n as two characters; what follows it is dropped, which also earns the dots.
    /// </summary>
    [Theory]
    [InlineData("12345678901234567890", "12345678901234567890")]
    [InlineData("123456789012345678901", "12345678901234567890...")]
    [InlineData("Hi\\n123456789012345678901234567890", "Hi...")]
    public void Greetings_are_one_short_line(string comment, string shown) => Assert.Equal(shown, CAutoGreeting.trimComment(comment));
}
