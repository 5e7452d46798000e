/*
 * Keeps a row of stars in step with a count of charge stocks that it polls in Frame. The stars are
 * made on the first frame that finds the burst skill enabled, and m_currentBurstOnMarkNum then
 * splits the list: those below it shine, the rest are dim.
 */
namespace yxMobile;

/// <summary>A star for each stock of charge that can be held; those that are full shine. There are none without the burst skill.</summary>
/// <param name="member">Whose stocks; null for the player's own.</param>
public sealed class BurstMarkController(Flow row, MainScreenPartyStatus? member) : Behaviour
{
    /// <summary>More do not fit beside the gauge.</summary>
    private const int MostMarks = 10;
    private const int OwnSize = 18, MemberSize = 14;
    private const float FlareSize = 1.8f;

    private readonly List<Sprite> _marks = [];

    public int m_currentBurstOnMarkNum { get; private set; }

    public static BurstMarkController Create(Flow place, MainScreenPartyStatus? member)
    {
        Flow row = place.Row("BurstMarks", 0);
        return row.Node.Add(new BurstMarkController(row, member));
    }

    public void TurnOnBurstMark(int count)
    {
        // Lighting stops at the last star, so 12 stocks on 10 stars leave the count at 10. A count
        // of zero or less does nothing, which lets Frame pass plain differences.
        for (; count > 0 && m_currentBurstOnMarkNum < _marks.Count; count--)
        {
            Sprite mark = _marks[m_currentBurstOnMarkNum++];
            mark.Colour = Tones.Reward;
            mark.Node.LocalScale = new(FlareSize);
            ScaleTween.Begin(mark.Node, BurstGaugeAnimController.BURST_GAUGE_ANIM_TIME, Vector3.One).Curve = Times.EaseOut;
        }
    }

    public void TurnOffBurstMark(int count)
    {
        for (; count > 0 && m_currentBurstOnMarkNum > 0; count--)
        {
            _marks[--m_currentBurstOnMarkNum].Colour = Tones.Disabled;
        }
    }

    protected override void Frame()
    {
        // An empty list means not built yet. A maximum of 30000 gives 30000 / 10000 = 3 stars.
        if (_marks.Count == 0 && Game.isEnableBurstSkill())
        {
            InitBurstMark(Game.getElementalChargeMax() / BurstGaugeAnimController.Stock);
        }
        int stocks = member is null ? Game.getElementalChargeStockNum() : Game.getPartyMemberElementalChargeStockNum(IndexOf(Game, member.CharacterID));
        // At most one of the two calls acts: from 1 lit to 3 stocks the first gets 2 and the
        // second 0; from 3 to 1 the first gets -2 and the second 2.
        TurnOnBurstMark(stocks - m_currentBurstOnMarkNum);
        TurnOffBurstMark(m_currentBurstOnMarkNum - stocks);
    }

    private static int IndexOf(GameDataSet game, int characterId) =>
        game.getPartyMemberInfo(characterId) is { } status ? Array.LastIndexOf(game.m_partyMemberInfo!, status) : -1;

    private void InitBurstMark(int count)
    {
        for (int i = 0; i < Math.Min(count, MostMarks); i++)
        {
            Sprite mark = row.Icon($"Mark{i}", "burst_mark", member is null ? OwnSize : MemberSize);
            mark.Colour = Tones.Disabled;
            _marks.Add(mark);
        }
    }
}
