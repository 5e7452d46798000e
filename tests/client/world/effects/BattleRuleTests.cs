/*
 * Checks the parts of the battle display that work on plain values: how a hit is classed, which
 * music an enemy brings, how a monster's name is coloured, how the table of effects is parsed and
 * how the effect pool recycles. Each test calls its function or class directly, so no client or
 * server has to be started.
 */
using gameMainParts;
using Wire;
using Xunit;
using static gameMainParts.AttackKeepAndEffect;
using static gameMainParts.NumberEffect.FontColor;

namespace ClientTests;

/// <summary>The rules of a fight's presentation that need no world.</summary>
public sealed class BattleRuleTests
{
    /// <summary>
    /// The second value is a set of bits, and the type decides how they count. A skill critical
    /// with 16 | 2 is blue and has the guard sign beside it, but a miss with 16 | 1 has none. The
    /// unknown type 77 gets 261, like a critical with the same bits.
    /// </summary>
    [Theory]
    [InlineData(DAMAGETYPE_NORMAL, 0, 257, WHITE, false)]
    [InlineData(DAMAGETYPE_CRITICAL, 1, 259, RED, false)]
    [InlineData(DAMAGETYPE_CRITICAL, 3, 261, WHITE, false)]
    [InlineData(DAMAGETYPE_MAGIC, 3, 260, WHITE, false)]
    [InlineData(DAMAGETYPE_SKILL_CRITICAL, 16 | 2, 263, BLUE, true)]
    [InlineData(DAMAGETYPE_MISS, 16 | 1, 258, WHITE, false)]
    [InlineData(DAMAGETYPE_COUNTERATTACK, 4, 262, WHITE, false)]
    [InlineData(DAMAGETYPE_COUNTERATTACK_CRITICAL, 16 | 1, 257, WHITE, false)]
    [InlineData(77, 3, 261, WHITE, false)]
    public void AHitGetsTheNumberOfItsKinds(int type, int type2, int number, NumberEffect.FontColor colour, bool guardBeside)
    {
        var blow = new Blow(type, type2);
        Assert.Equal((number, colour, guardBeside), (blow.NumberKind, blow.Colour, blow.HasGuardBit));
    }

    /// <summary>
    /// For code 0 the level gap decides: 2 above gives 3, 3 gives 4 and 5 gives 5. Code 23 gives
    /// the same music at no gap as code 0 does at five levels, in both variants, and code 10 gives
    /// null.
    /// </summary>
    [Theory]
    [InlineData(0, 2, false, 3)]
    [InlineData(0, 3, false, 4)]
    [InlineData(0, 5, false, 5)]
    [InlineData(0, 4, true, 17)]
    [InlineData(0, 5, true, 11)]
    [InlineData(3, 0, false, 10)]
    [InlineData(10, 9, false, null)]
    [InlineData(15, 0, true, 19)]
    [InlineData(23, 0, false, 5)]
    [InlineData(23, 0, true, 11)]
    public void TheEnemyChoosesTheMusic(int code, int levelsAbove, bool isVindara, int? music) =>
        Assert.Equal(music, BattleMusicOf(code, levelsAbove, isVindara));

    /// <summary>
    /// In lock state 6 a near monster changes from 18 to 20, and to 19 when it is also targeted.
    /// The unknown state 99 still gets a colour.
    /// </summary>
    [Theory]
    [InlineData(6, false, false, false, false, 18)]
    [InlineData(6, false, false, false, true, 20)]
    [InlineData(6, false, false, true, true, 19)]
    [InlineData(5, true, true, true, true, 17)]
    [InlineData(5, true, false, false, false, 14)]
    [InlineData(3, true, true, true, true, 13)]
    [InlineData(1, true, false, true, true, 23)]
    [InlineData(99, true, true, false, false, 22)]
    public void AMonstersNameTellsWhoseItIs(int lockState, bool hates, bool hatesUs, bool isTargeted, bool isNear, int colour) =>
        Assert.Equal(colour, NameColours.OfMonster(lockState, hates, hatesUs, isTargeted, isNear));

    /// <summary>
    /// Refused are a repeated id, a negative id, four models for one id and a count larger than the
    /// data. In the last row 1 + (int.MaxValue - 1) claims exactly int.MaxValue entries, the
    /// largest count that fits.
    /// </summary>
    [Theory]
    [InlineData(new[] { 5, 7 }, 1, 0, true)]
    [InlineData(new[] { 0 }, 0, 0, true)]
    [InlineData(new[] { 5, 5 }, 1, 0, false)]
    [InlineData(new[] { -1 }, 1, 0, false)]
    [InlineData(new[] { 5 }, 4, 0, false)]
    [InlineData(new[] { 5 }, 1, int.MaxValue - 1, false)]
    public void AMalformedTableOfEffectsIsRefused(int[] ids, int models, int claimsMore, bool accepted)
    {
        // The leading 0xEE lies outside the table: the offset of 1 skips it and the length leaves
        // it out. Ids 5 and 7 with one model each make 4 + 2 * (4 + 1 + 17) = 48 bytes.
        ByteWriter table = new ByteWriter().U8(0xEE).I32(ids.Length + claimsMore);
        foreach (int id in ids)
        {
            table.I32(id).U8(models).Bytes(new byte[17 * models]);
        }
        Assert.Equal(accepted, new AttackKeepAndEffect().recvVEffectDataFromByte(table.Written.ToArray(), table.Length - 1, ofs: 1));
    }

    [Fact]
    public void AFullPoolGivesAwayTheEffectThatWasRenewedLongestAgo()
    {
        var pool = new Effect3DList(3);
        Effect3D[] taken = [pool.alloc(3)!, pool.alloc(3)!, pool.alloc(3)!];
        // Makes the first effect the most recently renewed, so the full pool passes over it and
        // hands out the second, which moves to the end of the list. Shrinking to one then keeps
        // that last entry.
        taken[0].m_startTime = 100;

        Assert.Same(taken[1], pool.alloc(3));
        Assert.Equal([taken[0], taken[2], taken[1]], pool.m_dispList);
        pool.resize(1);
        Assert.Equal([taken[1]], pool.m_dispList);
    }
}
