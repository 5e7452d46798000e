/*
 * Exercises ShortcutManager2 and the choice of a healing potion against a bare game with three
 * skills. The constructor fills in the character and the skills before it calls create. The
 * palette tests change slots directly, through a server list in bytes, or through stored records,
 * and compare Filled, which lists the occupied slots as text. The potion test leaves the palettes
 * alone and asks m_autoSkill, which works from the item list and the running cooldowns.
 */
using Engine;
using util;
using Xunit;
using yxMobile;
using static yxMobile.ShortcutManager2;

namespace ClientTests;

/// <summary>The palettes and the choice of a potion, without a screen. The character is of class 1 and knows the skills 11 to 13.</summary>
public sealed class PaletteTests : IDisposable
{
    private const int Me = 77;

    /// <summary>
    /// Fields are initialised from top to bottom, so the data folder is in place before the game
    /// and the palettes exist; Dispose goes the other way round.
    /// </summary>
    private readonly OwnDataFolder _folder = new();
    private readonly GameBench _bench = new();
    private readonly ShortcutManager2 _palettes = new();

    public PaletteTests()
    {
        Game.m_myCharacterId = Me;
        Game.m_myClass = Game.m_myStatus.m_nClass = 1;
        Game.m_skillListView = [new() { m_id = 11 }, new() { m_id = 12, m_isElementalCharge = true }, new() { m_id = 13, m_iconId = 9999 }];
        // Both collections hold the same skill objects, so a change to one is seen through the
        // other.
        Array.ForEach(Game.m_skillListView, skill => Game.m_skillListAll[skill.m_id] = skill);
        _palettes.create();
    }

    private GameDataSet Game => _bench.Game;

    /// <summary>"palette.slot=id" for each slot that is filled.</summary>
    private string Filled => string.Join(' ', from pallet in Enumerable.Range(0, PALLET_MAX)
                                              from no in Enumerable.Range(0, SHORTCUT_MAX)
                                              let id = _palettes.getShortcutPalleteDate(pallet, no)!.m_id
                                              where id != 0
                                              select $"{pallet}.{no}={id}");

    public void Dispose()
    {
        _bench.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void AShortcutSitsInOneSlotAndTheSwitchSkipsEmptyPalettes()
    {
        SkillDataSet skill = Game.m_skillListAll[11];
        Assert.True(_palettes.setShortcutSkill(0, 1, skill));
        // Refused in turn are a palette beyond the last, an item that is not owned and an unknown
        // emote; one true among them would fail the check.
        Assert.False(_palettes.setShortcutSkill(4, 0, skill) || _palettes.setShortcutItem(0, 0, 500) || _palettes.setShortcutEmote(0, 0, 5));
        _palettes.setPalletNo(1);
        Assert.Equal(0, _palettes.getNextPalletNo());

        _palettes.setShortcutSkill(3, 7, skill);
        // The skill has moved rather than been copied. The switch now goes from 1 to 2, although 2
        // is empty, because palette 3 beyond it is filled; before, nothing followed 1 and it
        // returned to 0.
        Assert.Equal(("3.7=11", 2), (Filled, _palettes.getNextPalletNo()));
        // Putting a skill where it already lies takes it out again.
        _palettes.setShortcutSkill(3, 7, skill);
        Assert.Equal("", Filled);

        _palettes.setDefaultShortcut();
        _palettes.setAutoShortcutSkill(12);
        Assert.Equal("0.0=12 0.1=11 0.2=13 0.6=1 0.7=2", Filled);
        // Slot 2 holds skill 13, whose icon number 9999 is replaced by the first skill icon.
        Assert.Equal((int)GuiImageIndex.IMAGE_NO.SKILL_ICON_START, _palettes.getShortcutIcon(0, 2));
    }

    [Theory]
    [InlineData("the later of two slots", 1, new[] { 0, 1, 2, 11, 2, 3, 2, 11 }, 0, "2.3=11")]
    [InlineData("unknown skills and slots", 1, new[] { 0, 1, 2, 99, 4, 0, 2, 11, 0, 255, 2, 11 }, 0, "")]
    [InlineData("an item that is not owned", 1, new[] { 1, 1, 1, 500 }, 0, "1.1=500")]
    [InlineData("another class", 2, new[] { 1, 1, 2, 11 }, 0, "0.0=13")]
    [InlineData("a list that is cut", 1, new[] { 1, 1, 2, 11, 1, 2, 2, 12 }, 12, "0.0=13")]
    public void TheListOfTheServerWinsForTheOwnClass(string what, byte job, int[] entries, int missing, string expected)
    {
        // This local entry tells the outcomes apart: it stays when the list is rejected and
        // disappears when the list is accepted, even if no entry of that list can be used.
        _palettes.setShortcutSkill(0, 0, Game.m_skillListAll[13]);
        byte[] bytes =
        [
            0, 1, job, 0, (byte)(entries.Length / 4),
            .. entries.Chunk(4).SelectMany(static e => (byte[])[(byte)e[0], (byte)e[1], (byte)e[2], 0, 0, (byte)(e[3] >> 8), (byte)e[3], .. new byte[9]]),
        ];
        _palettes.recvShortcutV2ListNotify(new BinaryAdapter(bytes, 0, bytes.Length - missing));
        Assert.True(expected == Filled, $"{what}: {Filled}");
    }

    [Fact]
    public void AnOldRecordOfTheCharacterIsAdoptedAndADamagedOneDeleted()
    {
        // After three leading numbers a palette takes 64 and a slot 8, so 64 + 16 is palette 1,
        // slot 2; type and id follow at 4 and 5.
        int[] own = [SHORTCUT_SAVE_MAGIC_NUMBER, SHORTCUT_SAVE_VERSION, Me, .. new int[1024]];
        (own[3 + 64 + 16 + 4], own[3 + 64 + 16 + 5]) = (SHORTCUT_TYPE_SKILL, 11);
        int[][] records = [[1, 2, 3], [SHORTCUT_SAVE_MAGIC_NUMBER, SHORTCUT_SAVE_VERSION, Me + 1], own];
        foreach ((int number, int[] record) in records.Index())
        {
            foreach ((int at, int value) in record.Index())
            {
                StoredSettings.SetInt($"{SHORTCUT_SAVE_NAME}_{number}_{at}", value);
            }
        }
        _palettes.loadShortcutOne();
        // The damaged record 0 is gone, while record 1 stays because it belongs to another
        // character.
        Assert.Equal(("1.2=11", false, true), (Filled, StoredSettings.Has($"{SHORTCUT_SAVE_NAME}_0_0"), StoredSettings.Has($"{SHORTCUT_SAVE_NAME}_1_0")));
    }

    [Theory]
    [InlineData(30, 0, false, 1)]
    [InlineData(100, 0, false, 1)] // 60 too few are better than 50 too many
    [InlineData(130, 0, false, 2)]
    [InlineData(400, 0, false, 2)] // the paid one fits, but is the last choice
    [InlineData(30, 5, false, 0)]
    [InlineData(30, 5, true, 1)]
    public void ThePotionFitsTheNeed(int need, int coolingLine, bool forShortcut, long expected)
    {
        // The limits of -1 have every bit set, so neither class nor sex rules a potion out.
        static ItemDataSet Potion(long id, int hp, int flags = 0) => new()
        {
            lItemId = id,
            nUseHealHp = hp,
            nFlag = flags,
            nUseFlagBit = GameDataSet.ITEM_USE_FLAG_BIT_EFFECT_TYPE_HEAL_HP,
            nUseBuffLine = 5,
            nUseLimitClassBit = -1,
            nUseLimitSexBit = -1,
        };
        Game.m_myStatus.m_nHP = 1;
        // The empty place in the list must be passed over.
        Game.m_itemList = [Potion(1, 40), null, Potion(2, 150), Potion(3, 400, GameDataSet.ITEM_FLAG_POINT)];
        Game.m_skillStatus = [new(coolingLine, 1000, 1000)];
        Assert.Equal(expected, Game.m_autoSkill.findHpHealItem(need, forShortcut));
    }
}
