namespace yxMobile;

/// <summary>Which item gives back what is missing. The main game asks in every frame while there is none, so nothing here allocates.</summary>
public sealed partial class CAutoSkill
{
    /// <summary>Makes a paid item the last choice.</summary>
    private const int PaidPenalty = 10000, PaidRank = 1000;

    /// <param name="fromItemShortcut">An item that cools down will do when there is no other.</param>
    /// <returns>The id of the item that suits the need best; 0 for none.</returns>
    public long findHpHealItem(int needHealValue, bool fromItemShortcut) => findHealItem(healHP: true, needHealValue, fromItemShortcut)?.lItemId ?? 0;

    public long findMpHealItem(int needHealValue, bool fromItemShortcut) => findHealItem(healHP: false, needHealValue, fromItemShortcut)?.lItemId ?? 0;

    /// <summary>There are items for MP, but all of them cool down.</summary>
    [Spare]
    public static bool checkNoUseHealMPItemFromBuffLine() => !checkUseHealMPItem()
        && Array.Exists(Game.m_itemList ?? [], static item => item?.isEffectHealMP() == true && checkUseItem(item, checkBuffLine: false));

    /// <summary>Orders items by their level, paid ones after all others.</summary>
    [Spare]
    public static int getSortPointValue(ItemDataSet item) => item.nUseLimitLevel + (item.isPointItem() ? PaidRank : 0);

    private static bool checkUseItem(ItemDataSet? item, bool checkBuffLine)
    {
        PlayerDataSet me = Game.m_myStatus;
        return item is not null
            && item.checkUseLimit(me.GetLevel(), me.GetSexBit(), me.GetClassBit())
            && (!checkBuffLine || (Game.checkItemBuffLine(item) && Game.checkUseAccountItem(item) == 0))
            && !Game.checkUseItemTime();
    }

    private static bool checkUseHealMPItem() =>
        Array.Exists(Game.m_itemList ?? [], static item => item?.isEffectHealMP() == true && checkUseItem(item, checkBuffLine: true));

    private ItemDataSet? findHealItem(bool healHP, int needHealValue, bool fromItemShortcut) => !isUseActionSkillState(checkSilence: false)
        ? null
        : BestItem(healHP, needHealValue, checkBuffLine: true) ?? (fromItemShortcut ? BestItem(healHP, needHealValue, checkBuffLine: false) : null);

    /// <summary>Too much counts twice as badly as too little. Among equals each has the same chance.</summary>
    private ItemDataSet? BestItem(bool healHP, int need, bool checkBuffLine)
    {
        ItemDataSet? best = null;
        long bestScore = long.MaxValue;
        int equals = 0;
        foreach (ItemDataSet? item in Game.m_itemList ?? [])
        {
            if (item is null || !(healHP ? item.isEffectHealHP() : item.isEffectHealMP()) || !checkUseItem(item, checkBuffLine))
            {
                continue;
            }
            long amount = healHP ? item.nUseHealHp : item.nUseHealMp;
            long score = (amount < need ? need - amount : 2 * (amount - need)) + (item.isPointItem() ? PaidPenalty : 0);
            if (score < bestScore)
            {
                (best, bestScore, equals) = (item, score, 1);
            }
            else if (score == bestScore && getRand() % ++equals == 0)
            {
                best = item;
            }
        }
        return best;
    }
}
